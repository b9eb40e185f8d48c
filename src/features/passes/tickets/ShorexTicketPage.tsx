import { useLayoutEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { durationText } from "#core/durations";
import { joinNames } from "#core/text";
import { getShorexTicket } from "#state/actions/excursions";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { ShorexTicketTerms } from "./ShorexTicketTerms";
import { selectShorexTicket } from "./selectors";
import { TicketCard } from "./TicketCard";
import { TicketScreen } from "./TicketScreen";
import { formatTicketDate, formatTicketTime } from "./ticketTexts";

const LOADING_ACTION_TYPES = [getShorexTicket.type];

/** Page with the party's tickets for an excursion. */
export function ShorexTicketPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { shorexID } = useParams();
  const ticket = useSelector(selectShorexTicket).find(({ idTourDprt }) => String(idTourDprt) === shorexID);
  const isFetchingTickets = useIsWaitingFor(LOADING_ACTION_TYPES);
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  useLayoutEffect(() => {
    dispatch(getShorexTicket());
  }, [dispatch]);

  const formatTimeOrLeisure = (text?: string) => formatTicketTime(text) || formatMessage(appMessages.atYourLeisure);
  const header = {
    date: formatTicketDate(ticket?.departDateString),
    title: ticket?.tourName ?? "",
    location: ticket?.portName ?? "",
  };
  return (
    <>
      <TicketScreen header={header} item={formatMessage(appMessages.shoreExcursion)} isLoading={isFetchingTickets}>
        {ticket?.guests?.map(({ cabin, resBoardCC, ...guest }, index) => (
          <TicketCard
            key={resBoardCC ?? index}
            barcodeValue={resBoardCC}
            setIsDrawerOpen={setIsDrawerOpen}
            ticketHeaderProps={header}
            ticketNumber={index + 1}
            fields={[
              { label: formatMessage(appMessages.guestName), value: joinNames(guest) },
              {
                label: formatMessage(appMessages.ticket),
                value: formatMessage(appMessages.countTicket, { index: index + 1, total: ticket.countGuests }),
              },
              { label: formatMessage(appMessages.ship), value: ticket.shipName },
              { label: formatMessage(appMessages.roomNumber), value: cabin },
              // An excursion without a meeting time may still have a fixed departure time.
              !!ticket.meetingTimeString && {
                label: formatMessage(appMessages.meetingTime),
                value: formatTimeOrLeisure(ticket.meetingTimeString),
              },
              {
                label: formatMessage(appMessages.flightDepartureTime),
                value: formatTimeOrLeisure(ticket.departTimeString),
              },
              { label: formatMessage(appMessages.meetingPoint), value: ticket.meetingPoint, span: !ticket.duration },
              !!ticket.duration && {
                label: formatMessage(appMessages.duration),
                value: durationText(ticket.duration * 60, formatMessage, durationMessages),
              },
              !!ticket.notes && { label: formatMessage(appMessages.pleaseNote), value: ticket.notes, span: true },
            ]}
          />
        ))}
      </TicketScreen>
      <DrawerModal
        open={isDrawerOpen}
        position="bottom"
        title={formatMessage(appMessages.termsAndConditions)}
        message={<ShorexTicketTerms />}
        onButtonPress={() => setIsDrawerOpen(false)}
      />
    </>
  );
}
