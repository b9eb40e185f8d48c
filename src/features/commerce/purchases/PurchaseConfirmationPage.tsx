import { useDispatch } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { joinNames } from "#core/text";
import { formatTime, parseIsoUtc } from "#core/time";
import { routerPush } from "#state/actions/router";
import type { ConfirmedPurchase } from "#state/types/purchases";
import { PageContainer } from "#ui/layout/PageContainer";
import { BookingConfirmation } from "#ui/purchase/BookingConfirmation";
import { CartBookingConfirmation } from "./CartBookingConfirmation";

const FULL_DATE_FORMAT = "MMMM d, yyyy";

/** Confirmation page for a purchase or reservation, which is passed as location state (`ConfirmedPurchase`). */
export function PurchaseConfirmationPage() {
  const purchase = useLocation().state as ConfirmedPurchase | null;
  if (!purchase) return <Navigate to="/" replace />;
  return (
    <PageContainer>
      <PurchaseConfirmation purchase={purchase} />
    </PageContainer>
  );
}

function PurchaseConfirmation({ purchase: { type, payload } }: { purchase: ConfirmedPurchase }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();

  const buildLinkAction = (path: string, label = appMessages.bookMore) => ({
    label: formatMessage(label),
    onClick: () => dispatch(routerPush(path)),
  });
  const getHeadings = (name = "") => ({
    title: formatMessage(appMessages.excursionBookingConfirmed),
    subtitle: formatMessage(appMessages.bookingConfirmationSubtitle, { excursion: name, adverb: "confirmed" }),
  });
  const formatDateAndTime = (isoText?: string) => {
    const start = parseIsoUtc(isoText);
    return start.isValid ? { date: start.toFormat(FULL_DATE_FORMAT), time: formatTime(start) } : {};
  };
  switch (type) {
    case "shorex": {
      const { response, excursion, confirmedGuests, totalPrice } = payload;
      const { dateDprt, uiTextTime } = excursion.departure;
      return (
        <BookingConfirmation
          key={response?.confirmationList?.[0]?.confirmationId}
          {...getHeadings(excursion.nameExcursion)}
          details={{
            title: excursion.nameExcursion,
            date: parseIsoUtc(dateDprt).toFormat(FULL_DATE_FORMAT),
            time: typeof uiTextTime === "string" ? uiTextTime : formatMessage(uiTextTime),
            guests: confirmedGuests.map(({ name }) => name),
            totalPrice,
          }}
          ticketInfo={formatMessage(appMessages.shorexDigitalTicketPrecruise)}
          action={buildLinkAction("/shorex")}
        />
      );
    }
    case "spa": {
      const { response, treatment, prospectiveTreatment, confirmedGuests, totalPrice } = payload;
      const { serviceDate, serviceTime } = prospectiveTreatment;
      return (
        <BookingConfirmation
          key={response?.confirmationList?.[0]?.confirmationId}
          {...getHeadings(treatment.name)}
          details={{
            title: treatment.name,
            ...formatDateAndTime(`${serviceDate}T${serviceTime}`),
            guests: [joinNames(confirmedGuests[0])],
            totalPrice,
          }}
          action={buildLinkAction("/spa")}
        />
      );
    }
    case "dining": {
      const { response, restaurant, prospectiveRestaurant, confirmedGuests, totalPrice, quantity = 1 } = payload;
      const name = joinNames(confirmedGuests[0]);
      return (
        <BookingConfirmation
          key={response?.confirmationList?.[0]?.confirmationId}
          {...getHeadings(restaurant.name)}
          details={{
            title: restaurant.name,
            ...formatDateAndTime(prospectiveRestaurant.serviceDate),
            guests: [quantity > 1 ? `${name} +${quantity - 1}` : name],
            totalPrice,
          }}
          action={buildLinkAction("/diningAndDrinks")}
        />
      );
    }
    case "event": {
      const { response, startTime, endTime, location, title, guestInfo } = payload;
      const guests = guestInfo.map(joinNames);
      const start = formatDateAndTime(startTime);
      return (
        <BookingConfirmation
          key={response.bookingId}
          {...getHeadings(title)}
          title={formatMessage(appMessages.reservationConfirmed)}
          details={{
            title,
            ...start,
            // Some events have no end time.
            time: [start.time, formatDateAndTime(endTime).time].filter(Boolean).join(" - "),
            location,
            guests,
            // The server sends null for an event without reserved seats.
            seats: response.tableNumbers ?? [],
          }}
          ticketInfo={formatMessage(appMessages.eventTicketInfo)}
          viewMoreContent={`${formatMessage(appMessages.guests)}: ${guests.join(", ")}`}
          action={buildLinkAction("/account/wallet", appMessages.viewWallet)}
        />
      );
    }
    case "cart":
      return (
        <CartBookingConfirmation
          details={payload.cartDetails}
          action={buildLinkAction("/itinerary", appMessages.goToMyItinerary)}
        />
      );
    default:
      return null;
  }
}
