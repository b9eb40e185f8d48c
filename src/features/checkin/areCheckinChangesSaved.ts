import { buildCheckinRecordBody, type Checkin, type CheckinRecordBody } from "./record";

/**
 * Returns only the data that a save can change. Contacts are keyed by the guest's number so that their order doesn't
 * matter.
 */
const toComparableData = ({ checkinGuests, emergencyContacts, checkinPassengers }: CheckinRecordBody) => ({
  guests: checkinGuests,
  contacts: Object.fromEntries(emergencyContacts.map((contact) => [Number(contact.sequenceNumber), contact])),
  passengers: checkinPassengers,
});

/**
 * Compares two values as strings. Ignores case, because the server may return codes in upper case. Null and undefined
 * count as empty strings.
 */
const equalsIgnoringCase = (one: unknown, other: unknown) =>
  String(one ?? "").toLowerCase() === String(other ?? "").toLowerCase();

/**
 * Whether the server's current data (`now`) contains all changes that a save (`sent`) made to the previous data
 * (`before`). Ignores all other differences.
 */
function containsSentChanges(now: unknown, sent: unknown, before: unknown): boolean {
  if (typeof sent !== "object" || !sent) return equalsIgnoringCase(sent, before) || equalsIgnoringCase(sent, now);
  const currentFields = now as Record<string, unknown> | null | undefined;
  const previousFields = before as Record<string, unknown> | null | undefined;
  return Object.entries(sent).every(
    // Skip `confirmDocumentNumber`, the repeated document number from the form, because the server doesn't return it.
    ([name, value]) =>
      name === "confirmDocumentNumber" || containsSentChanges(currentFields?.[name], value, previousFields?.[name]),
  );
}

/** Whether the server has saved the record `sent`. Used when the response to the save was lost. */
export const areCheckinChangesSaved = (now: Checkin, before: Checkin, sent: CheckinRecordBody) =>
  containsSentChanges(
    toComparableData(buildCheckinRecordBody(now)),
    toComparableData(sent),
    toComparableData(buildCheckinRecordBody(before)),
  );
