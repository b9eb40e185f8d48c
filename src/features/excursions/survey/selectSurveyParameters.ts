import { environmentName } from "#core/environmentName";
import { FLEET_CODE } from "#core/settings";
import type { RootState } from "#state/RootState";
import { selectCurrentUser, selectTollardId, selectUserDetails } from "#state/selectors/account";
import { selectBookingsByTime } from "#state/selectors/bookings";
import { selectUserItinerary } from "#state/selectors/itinerary";
import { selectShipCode, selectShipName } from "#state/selectors/ship";
import type { DatedExcursion } from "../selectors";

/**
 * Returns the guest, voyage and excursion details for the survey service, or undefined if the guest or the booking is
 * unknown.
 */
export function selectSurveyParameters(state: RootState, { departure, ...excursion }: DatedExcursion) {
  const guest = selectCurrentUser(state);
  const details = selectUserDetails(state);
  const [booking] = selectBookingsByTime(state).current;
  if (!guest || !details || !booking) return undefined;
  const itinerary = selectUserItinerary(state);
  const lastDay = itinerary.length > 1 ? itinerary.at(-1) : undefined;
  const { voyageId, voyageName } = booking;
  return {
    age: guest.age,
    birthDate: guest.birthDate,
    cabinId: guest.cabin,
    firstName: guest.firstName,
    lastName: guest.lastName,
    guestEmail: guest.email,
    loyaltyLevel: guest.loyaltyLevel,
    guestCountry: details.countryCode,
    tollardId: selectTollardId(state),

    excursionName: excursion.nameExcursion,
    tourCode: excursion.nbrTour,
    adultPrice: departure.adultPrice,
    ExcursionDate: departure.dateDprt.toFormat("M/d/yyyy"),
    tourDepartureTime: departure.timeDprt?.toFormat("HH:mm"),

    brand: FLEET_CODE,
    environment: environmentName(),
    embarkationPort: itinerary[0]?.portDescription,
    disembarkationPort: lastDay?.portDescription,
    disembarkationDate: guest.estimatedDisembarkationDate,
    fmsItinerary: voyageName,
    itinerary: voyageName,
    voyageId,
    voyageName,
    shipCode: booking.shipCode || selectShipCode(state),
    shipName: booking.shipName || selectShipName(state),
    morrickVoyageId: guest.morrickId?.slice(9),
  };
}
