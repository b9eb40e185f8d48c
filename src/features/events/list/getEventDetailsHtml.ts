import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { Reservation } from "#state/rules/schedule";
import { getEventName } from "./EventListItem";

/**
 * Returns the editors' description of an event as HTML. If there is none, returns a sentence with the event's location.
 */
export function getEventDetailsHtml(event: Reservation) {
  const { description, location, deck } = event;
  if (description || !location) return description;
  const message = deck ? appMessages.defaultEventDesc : appMessages.defaultEventDescShort;
  return intl.formatMessage(message, { location, deck, title: getEventName(event) });
}
