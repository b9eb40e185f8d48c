import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { Reservation } from "#state/rules/schedule";
import { getEventName } from "./EventListItem";

/** What the editors say of an event, else where it is; shows have no deck. HTML. */
export function getEventDetailsHtml(event: Reservation) {
  const { description, location, deck } = event;
  if (description || !location) return description;
  const message = deck ? appMessages.defaultEventDesc : appMessages.defaultEventDescShort;
  return intl.formatMessage(message, { location, deck, title: getEventName(event) });
}
