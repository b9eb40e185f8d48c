import { appMessages } from "#brand/messages/appMessages";
import { asDateTime } from "#core/time";
import type { Reservation } from "#state/rules/schedule";

/** What the ship has changed about an event since the guest saved it. */
export function detectEventChanges({ event, ...saved }: Reservation) {
  if (!event) return [];
  if (event.active === false) return [appMessages.eventCancelledOrMoved];
  const isChanged = (...names: ("title" | "description" | "location" | "deck")[]) =>
    names.some((name) => (saved[name] ?? "") !== (event[name] ?? ""));
  const isAtAnotherTime = !Object.is(+asDateTime(saved.startTime), +asDateTime(event.startTime));
  return [
    isChanged("title") && appMessages.eventNameChanged,
    isChanged("description") && appMessages.eventDescriptionChanged,
    isChanged("location", "deck") && appMessages.eventLocationChanged,
    isAtAnotherTime && appMessages.eventTimeChanged,
  ].filter((message) => !!message);
}
