import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link, Navigate } from "react-router";
import { attachProductsToLastPageView } from "#analytics/dataLayer";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerPush } from "#state/actions/router";
import { departureTimeText } from "#state/rules/departures";
import { selectShorexPendingReservation } from "#state/selectors/app";
import type { ShorexPendingReservation } from "#state/types/excursions";
import { PageContainer } from "#ui/layout/PageContainer";
import { BookingConfirmation } from "#ui/purchase/BookingConfirmation";
import { shorexPendingClear } from "../actions";
import { type DatedExcursion, selectIsPendingShorexBooked } from "../selectors";
import { useRouteExcursion } from "../useRouteExcursion";

/**
 * Page that says whether an excursion is booked or still has to be confirmed by the ship. Guests who haven't just
 * booked an excursion are redirected to the catalogue.
 */
export function ShorexBookingConfirmation() {
  const reservation = useSelector(selectShorexPendingReservation);
  const excursion = useRouteExcursion();
  if (typeof reservation?.pending !== "boolean" || !excursion) return <Navigate to="/shorex" replace />;
  return (
    <PageContainer>
      <ExcursionConfirmation reservation={reservation} excursion={excursion} />
    </PageContainer>
  );
}

interface Props {
  reservation: ShorexPendingReservation;
  excursion: DatedExcursion;
}

function ExcursionConfirmation({ reservation, excursion }: Props) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useDispatch();
  const { departure, nameExcursion = "" } = excursion;
  const { guestNames = [], totalPrice } = reservation;
  // On the ship's network, the app doesn't check the tickets of pending bookings. Instead, a booking counts as
  // confirmed when it appears in the schedule.
  const isBookingInSchedule = useSelector(selectIsPendingShorexBooked);
  const pending = reservation.pending && !isBookingInSchedule;

  const productRef = useRef({
    productId: String(departure.idTourDprt || "") || null,
    productName: nameExcursion,
    productType: "shorex",
    productPrice: totalPrice ?? null,
    numberOfGuest: guestNames.length || null,
  });
  useEffect(() => {
    attachProductsToLastPageView(productRef.current);
    return () => {
      dispatch(shorexPendingClear());
    };
  }, [dispatch]);

  const walletLink = (
    <Link key="wallet" to="/account/wallet" style={{ color: "inherit" }}>
      {formatMessage(appMessages.here)}
    </Link>
  );
  return (
    <BookingConfirmation
      title={formatMessage(pending ? appMessages.excursionPending : appMessages.excursionBookingConfirmed)}
      subtitle={formatMessage(appMessages.bookingConfirmationSubtitle, {
        excursion: nameExcursion,
        adverb: pending ? "pending" : "confirmed",
      })}
      details={{
        title: nameExcursion,
        date: departure.dateDprt.toFormat("MMMM d, yyyy"),
        time: departureTimeText(intl)(departure),
        location: departure.meetingPoint,
        pending,
        guests: guestNames,
        totalPrice,
      }}
      ticketInfo={formatMessage(appMessages.shorexDigitalTicketOnCruise, { walletLink })}
      action={{ label: formatMessage(appMessages.bookMore), onClick: () => dispatch(routerPush("/shorex")) }}
    />
  );
}
