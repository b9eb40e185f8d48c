import { appMessages } from "#brand/messages/appMessages";
import { asDateTime } from "#core/time";
import type { Reservation } from "#state/rules/schedule";

/** Returns a message for each change that the ship has made to an event since the guest saved it. */
export function detectEventChanges({ event, ...saved }: Reservation) {
  if (!event) return [];
  if (event.active === false) return [appMessages.eventCancelledOrMoved];
  const hasAnyFieldChanged = (...names: ("title" | "description" | "location" | "deck")[]) =>
    names.some((name) => (saved[name] ?? "") !== (event[name] ?? ""));
  const hasTimeChanged = !Object.is(+asDateTime(saved.startTime), +asDateTime(event.startTime));
  return [
    hasAnyFieldChanged("title") && appMessages.eventNameChanged,
    hasAnyFieldChanged("description") && appMessages.eventDescriptionChanged,
    hasAnyFieldChanged("location", "deck") && appMessages.eventLocationChanged,
    hasTimeChanged && appMessages.eventTimeChanged,
  ].filter((message) => !!message);
}
