import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { cardImages } from "#brand/images/cardImages";
import { bpOverlayed, ticketTile } from "#brand/images/walletImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { parseIsoUtc } from "#core/time";
import { getBoardingPassAction } from "#state/actions/account";
import { getDisembarkationDay } from "#state/rules/bookings";
import { selectNextBoardingPasses, selectNextBookingDisembark } from "#state/selectors/bookings";
import { selectShipDate } from "#state/selectors/ship";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { PageColumn } from "#ui/layout/PageColumn";
import { Spinner } from "#ui/loading/LoadingOverlay";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { selectShorexTicket, selectXDiningEventsWithDetails } from "../tickets/selectors";
import { WalletTile } from "./WalletTile";
import { listWalletTickets, type WalletTicket } from "./walletTickets";

const LOADING_ACTION_TYPES = [getBoardingPassAction.type];

/**
 * List of the guest's passes. Before the voyage, the list contains the boarding passes. During the voyage, it contains
 * the upcoming tickets and, except on the last day, the cruise pass. On the sail date, it contains all of these. Stored
 * passes are shown right away, even without a connection.
 */
export function Wallet() {
  const { formatMessage } = useIntl();
  const booking = useSelector(selectNextBookingDisembark);
  const today = useSelector(selectShipDate);
  const excursions = useSelector(selectShorexTicket);
  const events = useSelector(selectXDiningEventsWithDetails);
  const sailDay = parseIsoUtc(booking?.sailDate).toISODate();
  const endDay = booking && getDisembarkationDay(booking).toISODate();
  const isSailDateKnown = !!today && !!sailDay;
  const hasCruiseBegun = isSailDateKnown && !!endDay && sailDay <= today;
  const tickets = hasCruiseBegun && endDay >= today ? listWalletTickets(excursions, events, today) : [];
  return (
    <PageColumn>
      <H1 margin="0">{formatMessage(appMessages.myWallet)}</H1>
      <Body1>{formatMessage(appMessages.accessYourWallet)}</Body1>
      {isSailDateKnown && sailDay >= today && <BoardingPassTile />}
      {hasCruiseBegun && endDay !== today && <CruisePassTile />}
      {tickets.map((ticket) => (
        <TicketTile key={ticket.destination} ticket={ticket} />
      ))}
    </PageColumn>
  );
}

function TicketTile({ ticket }: { ticket: WalletTicket }) {
  const { formatMessage } = useIntl();
  const count = formatMessage(appMessages.tickets, { number: ticket.ticketCount });
  return (
    <WalletTile
      to={ticket.destination}
      background={ticketTile}
      label={formatMessage(appMessages.viewItem, { item: count })}
      when={ticket.bodyContent}
      title={ticket.title}
      details={[ticket.location, count]}
    />
  );
}

const CenteredSpinner = styled(Spinner)({ margin: "0 auto" });

function BoardingPassTile() {
  const { formatMessage } = useIntl();
  const { length } = useSelector(selectNextBoardingPasses);
  const isFetchingPasses = useIsWaitingFor(LOADING_ACTION_TYPES);
  if (!length && isFetchingPasses) return <CenteredSpinner />;
  if (!length) return <SanitizedHtml component={Body2} html={formatMessage(appMessages.noBoardingPass)} />;
  const title = formatMessage(appMessages.boardingPass);
  return (
    <WalletTile
      to="/account/boardingPass"
      background={bpOverlayed}
      label={formatMessage(appMessages.viewItem, { item: title })}
      title={title}
      details={[formatMessage(appMessages.passes, { number: length })]}
    />
  );
}

function CruisePassTile() {
  const { formatMessage } = useIntl();
  const { trackLinkClick } = useAdobeAnalytics();
  const title = formatMessage(appMessages.cruisePass);
  const to = "/account/keycard";
  return (
    <WalletTile
      to={to}
      background={cardImages["bg-qmr"]}
      label={formatMessage(appMessages.viewItem, { item: title })}
      title={title}
      onClick={() =>
        trackLinkClick(title, to, getAnalyticsPageInfo("/account/wallet").name, {
          source: "wallet",
          context: "helmpass",
        })
      }
    />
  );
}
