import { buildCheckinRecordBody, type Checkin, type CheckinRecordBody } from "./record";

/** Returns only the data that a save can change. The contacts become an object, with the guests' numbers as keys. */
const toComparableData = ({ checkinGuests, emergencyContacts, checkinPassengers }: CheckinRecordBody) => ({
  guests: checkinGuests,
  contacts: Object.fromEntries(emergencyContacts.map((contact) => [Number(contact.sequenceNumber), contact])),
  passengers: checkinPassengers,
});

/** Servers return codes in capitals, and an empty value as "", null or nothing at all. */
const equalsIgnoringCase = (one: unknown, other: unknown) =>
  String(one ?? "").toLowerCase() === String(other ?? "").toLowerCase();

/** Whether `now` has every value that `sent` changes in `before`. Changes that the server made by itself don't count. */
function containsSentChanges(now: unknown, sent: unknown, before: unknown): boolean {
  if (typeof sent !== "object" || !sent) return equalsIgnoringCase(sent, before) || equalsIgnoringCase(sent, now);
  const currentFields = now as Record<string, unknown> | null | undefined;
  const previousFields = before as Record<string, unknown> | null | undefined;
  return Object.entries(sent).every(
    // Only the form has `confirmDocumentNumber`, the repeated document number.
    ([name, value]) =>
      name === "confirmDocumentNumber" || containsSentChanges(currentFields?.[name], value, previousFields?.[name]),
  );
}

/** Whether the server has saved the record `sent`, although its response was lost. */
export const areCheckinChangesSaved = (now: Checkin, before: Checkin, sent: CheckinRecordBody) =>
  containsSentChanges(
    toComparableData(buildCheckinRecordBody(now)),
    toComparableData(sent),
    toComparableData(buildCheckinRecordBody(before)),
  );
