import { DateTime } from "luxon";
import { useEffect, useReducer } from "react";
import { useDispatch, useSelector } from "react-redux";
import { portDayImage } from "#brand/images/dayImages";
import { anchorImageSrc, brandSiteUrl } from "#core/contentUrls";
import { formatDateRange } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { fetchPorts } from "#state/actions/ship";
import { getCruiseBookingInterval } from "#state/rules/bookings";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectBookingsByTime, selectNextBoardingPasses, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectPorts } from "#state/selectors/cruise";
import { selectFleetShipData } from "#state/selectors/fleet";
import type { CruiseBooking } from "#state/types/account";
import { useInterval } from "#ui/hooks/useInterval";
import { fetchBookingItinerary } from "../actions";
import { selectBookingItineraries } from "../selectors";
import { CruiseSummaryCarousel } from "./CruiseSummaryCarousel";
import { PreCruiseSummaryCard } from "./PreCruiseSummaryCard";
import { checkInDeadline, getDaysToSailing } from "./summaryCard";
import { useNextBoardingPasses } from "./useNextBoardingPasses";

/** Cards for the guest's future voyages, with countdown and check-in. */
export function PreCruiseSummaryCards() {
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const { PRE_NO_CRUISE_V2 } = useSelector(selectFeatureFlags);
  const { future } = useSelector(selectBookingsByTime);
  return isPreCruise && PRE_NO_CRUISE_V2 && future.length > 0 ? <SummaryCards bookings={future} /> : null;
}

function SummaryCards({ bookings }: { bookings: readonly CruiseBooking[] }) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  useInterval(rerender, TIME_CONSTANTS.ONE_MINUTE_MS);
  useFetchMissingBookingDetails(bookings);
  return (
    <CruiseSummaryCarousel>
      {bookings.map((booking) => (
        <SummaryCard key={booking.bookingNumber} booking={booking} />
      ))}
    </CruiseSummaryCarousel>
  );
}

/** Loads the data that the cards need, unless it is already stored. */
function useFetchMissingBookingDetails(bookings: readonly CruiseBooking[]) {
  const dispatch = useDispatch();
  const itineraries = useSelector(selectBookingItineraries);
  const ports = useSelector(selectPorts);
  useNextBoardingPasses(bookings[0]?.bookingNumber);

  useEffect(() => {
    for (const { bookingNumber } of bookings) {
      if (bookingNumber && !itineraries[bookingNumber]) dispatch(fetchBookingItinerary(bookingNumber));
    }
  }, [bookings, itineraries, dispatch]);
  useEffect(() => {
    const portCodes = Object.values(itineraries).flatMap(({ departPortCode, arrivePortCode }) => [
      departPortCode,
      arrivePortCode,
    ]);
    for (const code of new Set(portCodes)) if (code && !ports.some(({ id }) => id === code)) dispatch(fetchPorts(code));
  }, [itineraries, ports, dispatch]);
}

function formatBookingDates(booking: CruiseBooking) {
  try {
    const { start, end } = getCruiseBookingInterval(booking);
    return { dateRange: formatDateRange(start, end), deadline: checkInDeadline(booking.sailDate) };
  } catch {
    return { dateRange: "", deadline: "" };
  }
}

/**
 * Returns a function that opens the guest's account on the brand's website. The guest is signed in there automatically.
 */
const getWebAccountLinkHandler = (login: "myacc" | "olci") => () => {
  openInAppBrowserUrl(brandSiteUrl(`/en/us/my-account/log-in/sso-log-in?login=${login}`), "_blank");
};

function SummaryCard({ booking }: { booking: CruiseBooking }) {
  const { bookingNumber, sailDate, shipCode, voyageName } = booking;
  const itinerary = useSelector(selectBookingItineraries)[bookingNumber];
  const port = useSelector(selectPorts).find(({ id }) => id === itinerary?.departPortCode);
  const ship = useSelector(selectFleetShipData)[shipCode];
  const isCheckedIn = useSelector(selectNextBoardingPasses).some(
    (pass) => pass.bookingNumber?.toUpperCase() === bookingNumber.toUpperCase(),
  );
  const { dateRange, deadline } = formatBookingDates(booking);
  const portImageUrl = port?.data.imageUrl && brandSiteUrl(port.data.imageUrl);
  return (
    <PreCruiseSummaryCard
      image={portImageUrl || anchorImageSrc({ src: ship?.image }) || portDayImage}
      countdownDays={getDaysToSailing(sailDate, DateTime.now())}
      dateRange={dateRange}
      cruiseTitle={voyageName}
      departurePort={itinerary?.depart ?? undefined}
      arrivalPort={itinerary?.arrive ?? undefined}
      checkInDeadline={deadline}
      isCheckedIn={isCheckedIn}
      onManageCruise={getWebAccountLinkHandler("myacc")}
      onCheckIn={getWebAccountLinkHandler("olci")}
    />
  );
}
