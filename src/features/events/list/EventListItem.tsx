import { Fragment } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { durationMinutesText } from "#core/durations";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { joinNames, toTitleCase } from "#core/text";
import { formatTime, parseDateUtc } from "#core/time";
import { formatGuestNames } from "#state/rules/plannerItems";
import { parseGuestItemId, type Reservation } from "#state/rules/schedule";
import { selectActiveParty } from "#state/selectors/bookings";
import type { EventActionButtonProps } from "#ui/buttons/EventActionButton";
import { LabelValue } from "#ui/text/LabelValue";
import { Body2 } from "#ui/text/Typography";
import { detectEventChanges } from "./detectEventChanges";
import { EventRowTile } from "./EventRowTile";
import type { EventTag } from "./EventTags";

const { DINING, DINING_EVENT, EVENT, GIFT, SHOREX, SPA, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;

export const getEventName = ({ title, name, displayName }: Reservation) =>
  htmlToPlainText(title ?? name ?? displayName);

interface Props {
  /** One of the ship's events, or an entry of the guest's schedule. */
  event: Reservation;
  button?: EventActionButtonProps;
  tags?: readonly EventTag[];
  /** Path of the page that opens when the guest taps the row. */
  link?: string;
  /**
   * Called when the guest taps the change alert, which appears if the ship has changed the event since the guest saved
   * it.
   */
  onAlert?: () => void;
}

/** Row for an event or a schedule entry in a day's list. */
export function EventListItem({ event, button, tags, link, onAlert }: Props) {
  const { formatMessage } = useIntl();
  const hasEventChanged = onAlert && event.type === EVENT && detectEventChanges(event).length > 0;
  return (
    <EventRowTile
      time={useEventTimeLabel(event)}
      name={getEventName(event)}
      component="h2"
      link={link}
      tags={tags}
      content={<EventDetails event={event} />}
      eventButton={button}
      alertMsg={hasEventChanged ? formatMessage(appMessages.eventChangeAlert) : undefined}
      alertHandler={onAlert}
    />
  );
}

function useEventTimeLabel(event: Reservation) {
  const { formatMessage } = useIntl();
  const { type, name = "", timeDprt, time, meetingTime, deliveryLocation } = event;
  if (type === SHOREX && !timeDprt?.isValid) return formatMessage(appMessages.atYourLeisure);
  if (type === GIFT) return formatMessage(/package/i.test(name) ? appMessages.barPackage : appMessages.gift);
  if (type === DINING && !time && deliveryLocation) return formatMessage(appMessages.diningPackage);
  const parsedMeetingTime = meetingTime ? parseDateUtc(meetingTime, "HH:mm") : undefined;
  const shown = event.startTime ?? time ?? parsedMeetingTime ?? timeDprt ?? event.serviceDateTime;
  return shown?.isValid ? formatTime(shown) : "";
}

function EventDetails({ event }: { event: Reservation }) {
  const { formatMessage } = useIntl();
  const party = useSelector(selectActiveParty);
  const renderLines = (...lines: (string | false | null | undefined)[]) => {
    const shown = lines.filter(Boolean);
    return (
      shown.length > 0 && (
        <Body2>
          {shown.map((line, index) => (
            <Fragment key={line as string}>
              {index > 0 && <br />}
              {line}
            </Fragment>
          ))}
        </Body2>
      )
    );
  };
  switch (event.type) {
    case SHOREX: {
      const confirmed = formatGuestNames(event.bookedUsers, party);
      const waitlisted = formatGuestNames(event.waitingUsers, party);
      return renderLines(
        confirmed && formatMessage(appMessages.confirmedUsers, { users: confirmed }),
        waitlisted && formatMessage(appMessages.waitlistedUsers, { users: waitlisted }),
      );
    }
    case GIFT: {
      const guestIds = event.guestItemId?.map((entry) => parseGuestItemId(entry).guestId);
      const recipient = party.find(({ userID }) => guestIds?.includes(userID));
      return (
        <>
          {recipient && (
            <LabelValue
              label={formatMessage(appMessages.recipient)}
              value={formatGuestNames([recipient.userID], party)}
            />
          )}
          {event.deliveryLocation && (
            <LabelValue
              label={formatMessage(appMessages.deliveryLocation)}
              value={event.deliveryLocation.toLowerCase()}
              style={{ textTransform: "capitalize" }}
            />
          )}
          <LabelValue label={formatMessage(appMessages.quantity)} value={1} />
        </>
      );
    }
    case SPA: {
      const duration = durationMinutesText(event.duration, formatMessage, durationMessages);
      const names = formatGuestNames(event.bookedUsers, party);
      return (
        <>
          {names && <LabelValue label={formatMessage(appMessages.guest)} value={names} />}
          {duration && <LabelValue label={formatMessage(appMessages.duration)} value={duration} />}
        </>
      );
    }
    case DINING_EVENT: {
      const { hostName = "", guestNames = [] } = event;
      const invited = guestNames.filter((guest) => guest !== hostName).map((guest) => toTitleCase(guest));
      return renderLines(
        formatMessage(appMessages.hostedBy, { hostName: toTitleCase(hostName) }),
        formatMessage(appMessages.bookedFor, { guestNames: invited.join(", ") }),
      );
    }
    case DINING:
    case XDINING:
      return renderLines(
        !!event.totalGuests &&
          formatMessage(appMessages.diningReservationGuestCount, { guestCount: event.totalGuests }),
      );
    case XDINING_EVENT: {
      const names = event.guests?.map((guest) => (typeof guest === "string" ? guest : toTitleCase(joinNames(guest))));
      const confirmed = toTitleCase(formatMessage(appMessages.confirmed));
      return renderLines(
        event.meetingPoint ?? event.location ?? event.info?.location,
        `${confirmed}: ${names?.join(", ")}`,
      );
    }
    default: {
      const deck = event.deck && formatMessage(appMessages.deck, { deckNumber: event.deck });
      return renderLines([event.location, deck].filter(Boolean).join(", "));
    }
  }
}
