import type { Checkin, CheckinRecordBody } from "./record";

/** Which parts a save can change, each entry under the number of its guest. */
const buildComparableData = (
  guests: Checkin["guests"],
  contacts: CheckinRecordBody["emergencyContacts"] = [],
  passengers: CheckinRecordBody["checkinPassengers"],
) => ({
  guests,
  contacts: Object.fromEntries(contacts.map((contact) => [Number(contact.sequenceNumber), contact])),
  passengers,
});

const toComparableCheckin = ({ guests, record, passengers }: Checkin) =>
  buildComparableData(guests, record.emergencyContacts, passengers);

/** Servers write codes in capitals, and nothing in more than one way. */
const equalsIgnoringCase = (one: unknown, other: unknown) =>
  String(one ?? "").toLowerCase() === String(other ?? "").toLowerCase();

/** Whether all that `sent` changes `before` in stands in `now`. What the server has changed by itself doesn't count. */
function containsSentChanges(now: unknown, sent: unknown, before: unknown): boolean {
  if (typeof sent !== "object" || !sent) return equalsIgnoringCase(sent, before) || equalsIgnoringCase(sent, now);
  const [stored, known] = [now, before].map((value) => (value ?? {}) as Record<string, unknown>);
  return Object.entries(sent).every(
    // The number's second writing is the form's.
    ([name, value]) => name === "confirmDocumentNumber" || containsSentChanges(stored?.[name], value, known?.[name]),
  );
}

/** Whether the server has a record that was sent to it, although its answer got lost. */
export const areCheckinChangesSaved = (now: Checkin, before: Checkin, sent: CheckinRecordBody) =>
  containsSentChanges(
    toComparableCheckin(now),
    buildComparableData(sent.checkinGuests, sent.emergencyContacts, sent.checkinPassengers),
    toComparableCheckin(before),
  );
