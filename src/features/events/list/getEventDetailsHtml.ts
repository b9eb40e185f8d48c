import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { Reservation } from "#state/rules/schedule";
import { getEventName } from "./EventListItem";

/** Returns an event's description as HTML or, if there is none, a sentence with its location. */
export function getEventDetailsHtml(event: Reservation) {
  const { description, location, deck } = event;
  if (description || !location) return description;
  const message = deck ? appMessages.defaultEventDesc : appMessages.defaultEventDescShort;
  return intl.formatMessage(message, { location, deck, title: getEventName(event) });
}
