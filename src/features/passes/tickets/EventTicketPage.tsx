import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { joinNames } from "#core/text";
import { formatTime } from "#core/time";
import { selectXDiningEventsWithDetails } from "./selectors";
import { TicketCard } from "./TicketCard";
import { TicketScreen } from "./TicketScreen";
import { formatDateWithWeekday } from "./ticketTexts";

/** Page with the party's tickets for a show. */
export function EventTicketPage() {
  const { formatMessage } = useIntl();
  const { eventID } = useParams();
  const event = useSelector(selectXDiningEventsWithDetails).find(({ id }) => String(id) === eventID);
  const header = {
    date: event?.startTime.isValid ? formatDateWithWeekday(event.startTime) : "",
    title: htmlToPlainText(event?.title),
    location: event?.location ?? "",
  };
  return (
    <TicketScreen header={header} item={formatMessage(appMessages.events)}>
      {event?.guests.map(({ userID, firstName, lastName, cabin, onBoardCC }, index, { length }) => (
        <TicketCard
          key={userID}
          barcodeValue={onBoardCC}
          ticketHeaderProps={header}
          ticketNumber={index + 1}
          fields={[
            { label: formatMessage(appMessages.guestName), value: joinNames({ firstName, lastName }) },
            {
              label: formatMessage(appMessages.ticket),
              value: formatMessage(appMessages.countTicket, { index: index + 1, total: length }),
            },
            event.inventoryIds && { label: formatMessage(appMessages.seating), value: event.inventoryIds.join(", ") },
            { label: formatMessage(appMessages.roomNumber), value: cabin },
            { label: formatMessage(appMessages.eventTime), value: formatTime(event.startTime) },
            event.endTime?.isValid && {
              label: formatMessage(appMessages.eventEnd),
              value: formatTime(event.endTime),
            },
            {
              label: formatMessage(appMessages.pleaseNote),
              value: formatMessage(appMessages.arriveEarly),
              span: true,
            },
          ]}
        />
      ))}
    </TicketScreen>
  );
}
