/*
 * Builds the boarding passes of a booking, one for each person in its party. The route first gets
 * the booking through the access check, then combines it with the voyage, the sailing dates and
 * each person's details, and fills the rest with fixed values. Nothing is stored, so the check-in
 * status is read afresh on every request.
 */
import type { Service } from "../http/Service";
import { FLEET_CODE, getShortShipName, SHIP } from "../world/brand";
import { hasCheckedIn } from "../world/checkin";
import { toDateTime } from "../world/days";
import type { Booking } from "../world/people";
import { getSailingDates, VOYAGES } from "../world/voyages";
import type { World } from "../world/World";
import { requireOwnBooking } from "./access";

/** Codes that the check-in service uses for the loyalty levels. */
const LOYALTY_LEVEL_CODES: Record<string, string> = {
  CLUB: "CM",
  SILVER: "SM",
  GOLD: "GM",
  PLATINUM: "PM",
  DIAMOND: "DM",
};

/**
 * Serves as both the embarkation and the disembarkation port, so the passes describe a round trip.
 */
const PIER = { port: "SEATTLE, WA", pier: "NORTH HARBOR TERMINAL, PIER 9", code: "SEA" };

/**
 * The deck is the cabin number without its last three characters, so 8123 gives deck 8 and 10123
 * gives deck 10. Sequence numbers follow the order of the party and start at 1. A loyalty level
 * without an entry in LOYALTY_LEVEL_CODES leaves tollardLevel undefined.
 */
function createBoardingPasses(world: World, booking: Booking) {
  const { bookingNumber, sailing, party } = booking;
  // Boarding and departure fall on the first day, disembarkation on the last.
  const { first, last } = getSailingDates(world, sailing);
  const { voyageId, voyageName } = VOYAGES[sailing];
  return party.map((person, index) => ({
    bookingNumber,
    checkinComplete: hasCheckedIn(world, booking, person),
    title: person.title,
    firstName: person.firstName,
    middleName: "",
    lastName: person.lastName,
    tollardId: person.memberNumber,
    tollardLevel: LOYALTY_LEVEL_CODES[person.loyaltyLevel],
    morrickId: `M${person.id}`,
    paxSequenceNumber: String(index + 1),
    shipName: getShortShipName(SHIP.name),
    voyageName,
    voyageNumber: voyageId,
    numberCruiseNights: "7",
    numberFormalNights: "1",
    stateroomNumber: person.cabin,
    stateroomCategory: "Balcony suite",
    stateroomDeck: person.cabin.slice(0, -3),

    priorityBoarding: ["PLATINUM", "DIAMOND"].includes(person.loyaltyLevel),
    orlindeBeachClub: false,
    cruiseReady: true,
    embarkPort: PIER.port,
    embarkPier: PIER.pier,
    embarkPortCode: PIER.code,
    // LKQ's servers return the ship's departure time here.
    embarkDateTime: toDateTime(first, FLEET_CODE === "LKQ" ? "16:00" : "12:30"),
    embarkTimeString: "1230",
    boardingTime: "12:30 PM",
    sailDateTime: toDateTime(first, "16:00"),
    disembarkPort: PIER.port,
    disembarkPier: PIER.pier,
    disembarkPortCode: PIER.code,
    disembarkDateTime: toDateTime(last, "08:00"),
    diningConfirmed: true,
    diningDescription: "Any time between 5:30 and 9 PM",
    preCruiseTransferIncluded: sailing === "next",
    preCruiseTransferDescription: "Bus from Hotel Old Depot to the pier, 10:45 AM",
    postCruiseTransferIncluded: false,
    postCruiseTransferDescription: "",
    agencyInfo: "Corner Street Travel, (206) 555-0143",
    cruiseExtras: "Internet for the whole voyage",
    charter: false,
    cruiseTour: sailing === "next",
  }));
}

/**
 * The country code in the path isn't read. A guest outside the party gets a 403 before any pass is
 * built, while crew may fetch anyone's.
 */
export const boardingPassService: Service = {
  signedIn: {
    "GET /checkin/v1.0.0/boardingPass/companyCode/QMR/booking/:bookingID/country/:countryCode": (call) =>
      createBoardingPasses(call.world, requireOwnBooking(call, call.params.bookingID)),
  },
};
