import type { Checkin, RecordBody } from "./record";

/** Which parts a save can change, each entry under the number of its guest. */
const partsOf = (
  guests: Checkin["guests"],
  contacts: RecordBody["emergencyContacts"] = [],
  passengers: RecordBody["checkinPassengers"],
) => ({
  guests,
  contacts: Object.fromEntries(contacts.map((contact) => [Number(contact.sequenceNumber), contact])),
  passengers,
});

const storedParts = ({ guests, record, passengers }: Checkin) => partsOf(guests, record.emergencyContacts, passengers);

/** Servers write codes in capitals, and nothing in more than one way. */
const isSame = (one: unknown, other: unknown) => String(one ?? "").toLowerCase() === String(other ?? "").toLowerCase();

/** Whether all that `sent` changes `before` in stands in `now`. What the server has changed by itself doesn't count. */
function holds(now: unknown, sent: unknown, before: unknown): boolean {
  if (typeof sent !== "object" || !sent) return isSame(sent, before) || isSame(sent, now);
  const [stored, known] = [now, before].map((value) => (value ?? {}) as Record<string, unknown>);
  return Object.entries(sent).every(
    // The number's second writing is the form's.
    ([name, value]) => name === "confirmDocumentNumber" || holds(stored?.[name], value, known?.[name]),
  );
}

/** Whether the server has a record that was sent to it, although its answer got lost. */
export const isSaved = (now: Checkin, before: Checkin, sent: RecordBody) =>
  holds(
    storedParts(now),
    partsOf(sent.checkinGuests, sent.emergencyContacts, sent.checkinPassengers),
    storedParts(before),
  );
