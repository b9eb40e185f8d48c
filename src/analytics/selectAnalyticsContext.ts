import type { CruisePhase, FeatureState } from "#core/states";
import { parseDateUtc } from "#core/time";
import {
  selectBoardingPass,
  selectBookingVoyage,
  selectParty,
  selectPrecruiseParty,
  selectTollardId,
} from "#state/selectors/account";
import { selectCruisePhase, selectNextBooking } from "#state/selectors/bookings";
import { selectCheckin } from "#state/selectors/checkin";
import { createSelector } from "#state/selectors/createSelector";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { type ItineraryDay, selectUserItinerary } from "#state/selectors/itinerary";
import { selectShipCode, selectShipName } from "#state/selectors/ship";
import type { BoardingPass, BookingVoyageGuest, CruiseBooking, PartyMember } from "#state/types/account";
import type { CheckinRecord } from "#state/types/checkin";

type NullableString = string | null;

/** Data about the guest, the voyage and the booking, for analytics reports. */
export interface AnalyticsContext {
  tollardID: NullableString;
  authState: FeatureState;
  userState: CruisePhase;
  cruise: {
    voyageId: NullableString;
    voyageName: NullableString;
    shipName: NullableString;
    shipCode: NullableString;
    sailDate: NullableString;
    disembarkationDate: NullableString;
    bookingNumber: NullableString;
    itineraryName: NullableString;
    destination: NullableString;
    embarkPort: NullableString;
    disembarkPort: NullableString;
    duration?: NullableString;
    perPersonPrice?: null;
  };
  stateroom: Record<
    "stateroomNumber" | "stateroomCategory" | "stateroomDeck" | "stateroomType" | "stateroomSubType",
    NullableString
  >;
  booking: {
    fareType: NullableString;
    numberOfPassengers: string;
    numberOfAdults: string;
    numberOfChildren: string;
    numberOfInfants: string;
    price: number | null;
    shipDeck: NullableString;
    shipSection: null;
    stateroomSubType: NullableString;
    stateroomType: NullableString;
    bookingNumber: NullableString;
  };
}

/** Booking, with additional fields that some servers send. */
type Booking = CruiseBooking & {
  fareType?: string;
  price?: number;
  itineraryName?: string;
  destinationName?: string;
  embarkPortName?: string;
  disembarkPortName?: string;
};

const getFirstNonEmpty = (...values: unknown[]) => (values.find(Boolean) as string | undefined) ?? null;

/** Converts e.g. "20260310" to "2026-03-10". Other strings stay the same. */
function toIsoDateString(text: NullableString) {
  if (!text || !/^\d{8}$/.test(text)) return text;
  return parseDateUtc(text).toISODate() ?? text;
}

const getPortName = (day?: ItineraryDay) => (day && !day.atSea ? day.portDescription || day.dayDescription : null);

function formatCruiseDuration(booking: Booking, pass?: BoardingPass, checkin?: CheckinRecord) {
  const daysBetweenDates = parseDateUtc(booking.disembarkationDate).diff(parseDateUtc(booking.sailDate), "days").days;
  const days = [
    Number.parseInt(pass?.numberCruiseNights ?? "", 10),
    Number.parseInt(`${checkin?.tripDays}`, 10),
    Math.round(daysBetweenDates),
  ].find((count) => count > 0);
  return days ? `${days} ${days === 1 ? "day" : "days"}` : null;
}

interface CruiseSources {
  booking: Booking | null;
  pass?: BoardingPass;
  checkin: CheckinRecord;
  voyages: readonly BookingVoyageGuest[];
  itinerary: readonly ItineraryDay[];
  shipCode: NullableString;
  shipName: NullableString;
}

/** Cruise data of a guest without a booking. */
const NO_CRUISE = {
  voyageId: null,
  voyageName: null,
  shipName: null,
  shipCode: null,
  sailDate: null,
  disembarkationDate: null,
  bookingNumber: null,
  itineraryName: null,
  destination: null,
  embarkPort: null,
  disembarkPort: null,
};

function buildCruiseContext({ booking, pass, checkin, voyages, itinerary, shipCode, shipName }: CruiseSources) {
  if (!booking) return NO_CRUISE;
  const voyage = voyages.find(
    ({ bookingNumber, voyageId }) => bookingNumber === booking.bookingNumber && voyageId === booking.voyageId,
  );
  const ports = itinerary.filter(({ atSea, portDescription }) => !atSea && portDescription);
  return {
    voyageId: getFirstNonEmpty(booking.voyageId, checkin.sailingId, pass?.voyageNumber),
    voyageName: getFirstNonEmpty(booking.voyageName, checkin.itineraryName, pass?.voyageName, voyage?.voyageName),
    // The ship's name from the check-in may end with a hyphen.
    shipName: getFirstNonEmpty(booking.shipName, checkin.shipName?.replace(/-$/, ""), pass?.shipName, shipName),
    shipCode: getFirstNonEmpty(booking.shipCode, checkin.shipCode, shipCode),
    sailDate: toIsoDateString(getFirstNonEmpty(booking.sailDate, checkin.sailDate, pass?.sailDateTime?.split("T")[0])),
    disembarkationDate: toIsoDateString(getFirstNonEmpty(booking.disembarkationDate, checkin.disembarkDate)),
    bookingNumber: getFirstNonEmpty(booking.bookingNumber),
    itineraryName: getFirstNonEmpty(
      booking.itineraryName,
      checkin.itineraryName,
      voyage?.itineraryName,
      booking.voyageName,
    ),
    destination: getFirstNonEmpty(
      booking.destinationName,
      checkin.destinationName,
      voyage?.destinationName,
      voyage?.destination,
      // The voyage starts at the first port and ends at the last one. If there are others, use the first of them.
      ports.length > 2 && ports[1]?.portDescription,
    ),
    embarkPort: getFirstNonEmpty(
      booking.embarkPortName,
      checkin.fromPortName,
      pass?.embarkPort,
      getPortName(itinerary[0]),
      voyage?.embarkPortName,
    ),
    disembarkPort: getFirstNonEmpty(
      booking.disembarkPortName,
      checkin.toPortName,
      pass?.disembarkPort,
      getPortName(itinerary.at(-1)),
      voyage?.disembarkPortName,
    ),
    duration: formatCruiseDuration(booking, pass, checkin),
    perPersonPrice: null,
  };
}

const buildStateroomContext = (pass?: BoardingPass) => ({
  stateroomNumber: getFirstNonEmpty(pass?.stateroomNumber),
  stateroomCategory: getFirstNonEmpty(pass?.stateroomCategory),
  stateroomDeck: getFirstNonEmpty(pass?.stateroomDeck),
  stateroomType: getFirstNonEmpty(pass?.stateroomCategory),
  stateroomSubType: getFirstNonEmpty(pass?.stateroomCategory),
});

const isChild = ({ ageCode }: PartyMember) => /^(c|ch|child)$/i.test(ageCode ?? "");
const isInfant = ({ ageCode }: PartyMember) => /^(i|inf|infant)$/i.test(ageCode ?? "");

function buildBookingContext(booking: Booking | null, guests: readonly PartyMember[], pass?: BoardingPass) {
  const party = booking ? guests : [];
  const children = party.filter(isChild).length;
  const infants = party.filter(isInfant).length;
  const { stateroomDeck, stateroomType, stateroomSubType } = buildStateroomContext(booking ? pass : undefined);
  return {
    fareType: booking && (booking.fareType || "cruise only"),
    numberOfPassengers: `${party.length}`,
    numberOfAdults: `${party.length - children - infants}`,
    numberOfChildren: `${children}`,
    numberOfInfants: `${infants}`,
    price: booking?.price || null,
    shipDeck: stateroomDeck,
    shipSection: null,
    stateroomSubType,
    stateroomType,
    bookingNumber: getFirstNonEmpty(booking?.bookingNumber),
  };
}

export const selectAnalyticsContext = createSelector(
  [
    selectTollardId,
    selectUserFeatureState,
    selectNextBooking,
    selectBoardingPass,
    selectShipCode,
    selectShipName,
    selectParty,
    selectPrecruiseParty,
    selectBookingVoyage,
    selectUserItinerary,
    selectCheckin,
    selectCruisePhase,
  ],
  (
    tollardID,
    authState,
    booking,
    passes,
    shipCode,
    shipName,
    party,
    precruiseParty,
    voyages,
    itinerary,
    checkin,
    userState,
  ): AnalyticsContext => {
    const [pass] = passes;
    return {
      tollardID,
      authState,
      userState,
      cruise: buildCruiseContext({ booking, pass, checkin, voyages, itinerary, shipCode, shipName }),
      stateroom: buildStateroomContext(pass),
      booking: buildBookingContext(booking, party.length > 0 ? party : precruiseParty, pass),
    };
  },
);
