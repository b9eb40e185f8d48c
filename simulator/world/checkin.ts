/*
 * Builds, serves and updates the online check-in record of a booking. The record is created on
 * first access, with the steps that the party has already completed filled in, and is then kept
 * per world so that later calls see the same ids and changes. `saveCheckin` replaces guest details
 * and emergency contacts under a version check, whereas payment methods and coverages have their
 * own functions, which leave the version alone. `hasCheckedIn` derives its answer from the same
 * record each time, so removing a card can undo a finished check-in.
 */
import { badRequest, HttpError, notFound } from "../http/HttpError";
import { SHIP } from "./brand";
import { requireAcceptedCard } from "./cards";
import { addDays } from "./days";
import { type Booking, getAge, type Person } from "./people";
import { createId } from "./schedule";
import { getSailingDates, VOYAGES } from "./voyages";
import { getShipTime, memoizePerWorld, type World } from "./World";

type Fields = Record<string, unknown>;

/**
 * The index signature lets fields that aren't listed here, such as the document number, survive
 * normalizing and saving.
 */
interface TravelDocument {
  documentType?: string;
  issueCountryCode?: string;
  birthCountryCode?: string;
  [field: string]: unknown;
}

/** Data that guests can change during check-in. The operator manages all other data. */
interface GuestDetails {
  middleName: string;
  eref: string;
  nationality: { code: string; name?: string };
  countryOfResidence: { code: string; name?: string };
  addresses: {
    countryCode?: string;
    phones?: { number: string; [field: string]: unknown }[];
    [field: string]: unknown;
  }[];
  immigrationDocInfos: TravelDocument[];
  guestFlightDetails: { directionCode: string; flightSegmentDetail: Fields }[];
}

interface Passenger {
  idCheckin: number;
  bookingNumber: string;
  /**
   * One-based position in the party as a string, so the first guest has "1". It links the guest to
   * emergency contacts and to the `seqNumber` in the app's data.
   */
  paxSequence: string;
  product: string;
  placeOfBirth: string;
}

interface CheckinGuest {
  person: Person;
  details: GuestDetails;
  /** The guest's entry in the onboard accounts. */
  passenger: Passenger;
  /**
   * Initially true only for the first guest. Saving can clear it but never set it.
   */
  isPassportConfirmed: boolean;
}

interface Payer extends Fields {
  idCheckinPayer: number;
  idCheckin: number;
}

/** Guest whose purchases are charged to another guest's card. */
interface Coverage extends Fields {
  /**
   * The coverage's own id, which `removeCoverage` expects. It doesn't identify the guest;
   * `guestId` does.
   */
  idCheckinCovered: number;
  /**
   * Refers to the payer with the same id. Removing that payer also removes the coverage.
   */
  idCheckinPayer: number;
  guestId: string;
}

interface Checkin {
  /**
   * Number of times the record has been saved. The server rejects outdated records, because saving them would undo
   * another guest's changes.
   */
  version: number;
  /** In the order of the booking's `party`. */
  guests: CheckinGuest[];
  /**
   * `sequenceNumber` is the number of the guest whose contact this is, equal to the guest's
   * `paxSequence`.
   */
  emergencyContacts: { sequenceNumber: number; [field: string]: unknown }[];
  payers: Payer[];
  coverages: Coverage[];
}

/**
 * Steps only determine the initial data. Later, completion is judged by the stored data itself.
 * "coveredByFirst" is the alternative to "card": the guest's purchases go to the first payer in
 * the party.
 */
type CheckinStep = "information" | "document" | "flights" | "contact" | "card" | "coveredByFirst";

const ALL_STEPS: CheckinStep[] = ["information", "document", "flights", "contact", "card"];

/** Completed steps of each guest in a party, by booking number. Guests who aren't listed have completed all steps. */
const COMPLETED_STEPS: Record<string, CheckinStep[][]> = {
  QPC402: [
    ALL_STEPS,
    ["information", "document", "contact", "card"],
    ["information", "flights", "contact", "coveredByFirst"],
    ["document", "coveredByFirst"],
  ],
  QPX777: [[], []],
};

/**
 * The fallback applies to bookings that aren't listed and to guests beyond the end of a listed
 * party. An empty list, as for QPX777, isn't replaced, so those guests start with nothing
 * completed.
 */
const getCompletedSteps = (bookingNumber: string, guestIndex: number) =>
  COMPLETED_STEPS[bookingNumber]?.[guestIndex] ?? ALL_STEPS;

const countryNames = new Intl.DisplayNames("en", { type: "region" });

/** Returns a country by its two-letter code. The app's forms send the code in lower case. */
const toCountry = (code = "") => {
  // `Intl.DisplayNames` throws a RangeError for malformed region codes, so only two-letter codes
  // are looked up. "us" becomes "US" with the name "United States", while a missing code gives an
  // empty code and name.
  const upper = code.toUpperCase();
  return { code: upper, name: /^[A-Z]{2}$/.test(upper) ? countryNames.of(upper) : "" };
};

/**
 * One date serves for departure and arrival, so a flight can't pass midnight. Times have four
 * digits without a colon, e.g. "0805".
 */
interface FlightTimes {
  date: string;
  departure: string;
  arrival: string;
}

const createFlight = (
  directionCode: string,
  flightNumber: string,
  { from, to }: { from: string; to: string },
  { date, departure, arrival }: FlightTimes,
) => ({
  directionCode,
  flightSegmentDetail: {
    carrierCode: "AS",
    flightNumber,
    departCityCode: from,
    arriveCityCode: to,
    departureDate: `${date}T00:00:00.000Z`,
    arrivalDate: `${date}T00:00:00.000Z`,
    departureTime: departure,
    arrivalTime: arrival,
    flightClass: " ",
  },
});

function createInitialGuestDetails(
  world: World,
  { sailing, party }: Booking,
  person: Person,
  completedSteps: CheckinStep[],
): GuestDetails {
  // Finds the first account that belongs to anyone in the party, not necessarily to this guest.
  // Its address is used for the whole party. Without such an account, every guest starts without
  // an address and therefore without a phone number.
  const guestAccount = world.accounts.find((account) => account.person && party.includes(account.person));
  // The flight to the port is on the first day of the sailing and the flight home on the last.
  const { first, last } = getSailingDates(world, sailing);
  const hasInformation = completedSteps.includes("information");
  return {
    middleName: hasInformation ? "NMN" : "",
    eref: hasInformation ? `${person.firstName}.${person.lastName}@example.com`.toLowerCase() : "",
    nationality: toCountry("US"),
    countryOfResidence: toCountry("US"),
    addresses: guestAccount
      ? [
          {
            addressType: "H",
            street1: guestAccount.address.addressLine1,
            street2: guestAccount.address.addressLine2,
            city: guestAccount.address.city,
            stateCode: guestAccount.address.state,
            zipCode: guestAccount.postalCode,
            countryCode: guestAccount.countryCode,
            phones: [{ typeCode: "H", typeDescription: "HOME", number: `1${guestAccount.phoneNumber}` }],
          },
        ]
      : [],
    immigrationDocInfos: completedSteps.includes("document")
      ? [
          {
            documentType: "P",
            documentNumber: `5${person.memberNumber.slice(1)}`,
            issueCountryCode: "US",
            issueCountryName: toCountry("US").name,
            issueDate: `${addDays(world.today, -1500)}T00:00:00.000Z`,
            expirationDate: `${addDays(world.today, 2150)}T00:00:00.000Z`,
            birthCountryCode: "US",
          },
        ]
      : [],
    guestFlightDetails: completedSteps.includes("flights")
      ? [
          createFlight("O", "2071", { from: "PDX", to: "SEA" }, { date: first, departure: "0805", arrival: "0900" }),
          createFlight("T", "2388", { from: "SEA", to: "PDX" }, { date: last, departure: "1240", arrival: "1338" }),
        ]
      : [],
  };
}

/**
 * The second guest of QPC402 gets "QPC40202" followed by the product. `hasCheckedIn` rebuilds this
 * id to find a guest's coverage, so both uses must keep the same format.
 */
const buildGuestId = ({ bookingNumber, paxSequence, product }: Passenger) =>
  `${bookingNumber}0${paxSequence}${product}`;

const CARD_ON_FILE = {
  creditCardType: "VISA",
  creditCardLastFour: "4417",
  creditCardExpireMonth: "09",
  creditCardExpireYear: "2031",
};

/**
 * `details` is spread last and would replace generated fields of the same name, including the ids.
 * Callers must therefore pass only card fields and the like.
 */
const createPayer = ({ passenger, person }: CheckinGuest, details: Fields): Payer => ({
  idCheckinPayer: Number(createId()),
  idCheckin: passenger.idCheckin,
  codeCo: "QMR",
  guestId: buildGuestId(passenger),
  firstName: person.firstName,
  lastName: person.lastName,
  ...details,
});

const createCoverage = ({ passenger, person }: CheckinGuest, payer: Payer): Coverage => ({
  idCheckinCovered: Number(createId()),
  idCheckinPayer: payer.idCheckinPayer,
  // The server pads this id with spaces, but not the payers' ids.
  guestId: buildGuestId(passenger).padEnd(20),
  firstName: person.firstName,
  lastName: person.lastName,
  codeCo: "QMR",
});

/**
 * Guests, payers and coverages are created in this order because each needs ids from the one
 * before: a payer refers to a guest's `idCheckin`, and a coverage to an `idCheckinPayer`.
 */
function createInitialCheckin(world: World, booking: Booking): Checkin {
  const { party, bookingNumber, sailing } = booking;
  const guests = party.map((person, index) => ({
    person,
    details: createInitialGuestDetails(world, booking, person, getCompletedSteps(bookingNumber, index)),
    passenger: {
      idCheckin: Number(createId()),
      bookingNumber,
      paxSequence: String(index + 1),
      product: VOYAGES[sailing].voyageId,
      placeOfBirth: "",
    },
    isPassportConfirmed: index === 0,
  }));
  // Guests are matched with their steps by position, so `guests` must still be in party order
  // here.
  const getGuestsWithStep = (step: CheckinStep) =>
    guests.filter((_, index) => getCompletedSteps(bookingNumber, index).includes(step));
  const payers = getGuestsWithStep("card").map((guest) => createPayer(guest, CARD_ON_FILE));
  // In QPC402, guests 1 and 2 have cards, so guests 3 and 4 are charged to the card of guest 1. If
  // nobody has a card, no coverages are created.
  const [firstPayer] = payers;
  return {
    version: 1,
    guests,
    emergencyContacts: getGuestsWithStep("contact").map(({ passenger }) => ({
      sequenceNumber: Number(passenger.paxSequence),
      lastName: "Ilse Marrowby",
      contactPhones: [{ typeCode: "D", typeDescription: "Daytime", value: null, number: "5035550188" }],
      email: "ilse.marrowby@example.com",
      address: { countryCode: "US" },
    })),
    payers,
    coverages: firstPayer ? getGuestsWithStep("coveredByFirst").map((guest) => createCoverage(guest, firstPayer)) : [],
  };
}

/**
 * The key is the booking object itself, not its number. A copy of a booking would get a separate
 * record.
 */
const getCheckinsByBooking = memoizePerWorld(() => new Map<Booking, Checkin>());

function getCheckin(world: World, booking: Booking): Checkin {
  // The new record has to be stored, because creating it again would generate other ids and lose
  // all changes. Callers get the stored object, so what they assign to it is kept without a
  // further call.
  const found = getCheckinsByBooking(world).get(booking) ?? createInitialCheckin(world, booking);
  getCheckinsByBooking(world).set(booking, found);
  return found;
}

/** Returns the check-in record. To save changes, the app sends the same record back with one guest's changes. */
export function getCheckinRecord(world: World, booking: Booking) {
  const { bookingNumber, sailing, party } = booking;
  const { version, guests, emergencyContacts, payers, coverages } = getCheckin(world, booking);
  const { first, last } = getSailingDates(world, sailing);
  const { voyageId, voyageName } = VOYAGES[sailing];
  // The version goes out as a string and must come back as one. Account data is kept apart from
  // the guests' details, and the two lists have the same order.
  return {
    checkin: {
      bookingNumber,
      synchronizationID: String(version),
      sailingId: voyageId,
      webItineraryId: "L7SEASEA",
      tripDays: 7,
      itineraryName: voyageName,
      shipName: SHIP.name,
      fromPortName: "Seattle, Washington",
      toPortName: "Seattle, Washington",
      sailDate: `${first}T00:00:00.000Z`,
      disembarkDate: `${last}T00:00:00.000Z`,
      stateroomNumber: party[0]?.cabin,
      stateroomType: "Balcony suite",
      allowEU: "N",
      travelInitiativeType: "L",
      cruiseDocuments: [],
      checkinGuests: guests.map(({ person, details, passenger, isPassportConfirmed }) => ({
        ...details,
        seqNumber: passenger.paxSequence,
        firstName: person.firstName,
        lastName: person.lastName,
        pastGuestNumber: person.memberNumber,
        gender: { description: person.gender === "F" ? "Female" : "Male" },
        birthDate: { birthdateOnFile: true },
        age: getAge(world, person),
        passportConfirmed: isPassportConfirmed,
        transportations: details.guestFlightDetails.map(({ directionCode }) => ({ directionCode, type: "AIR" })),
      })),
      emergencyContacts,
    },
    onboardAccounts: {
      checkinPassengers: guests.map(({ passenger }) => passenger),
      checkinPayers: payers,
      coveredPassengers: coverages,
    },
  };
}

/**
 * Everything is optional because the data comes from a request. `saveCheckin` insists on the
 * version and on all guests; the rest keeps its stored value if it's missing.
 */
interface SubmittedCheckin {
  synchronizationID?: unknown;
  checkinGuests?: (Partial<GuestDetails> & { seqNumber: unknown })[];
  emergencyContacts?: Checkin["emergencyContacts"];
  checkinPassengers?: Passenger[];
}

/** Converts codes to upper case and adds the country's name, which the app doesn't send. */
const normalizeDocument = (document: TravelDocument) => ({
  ...document,
  documentType: document.documentType?.toUpperCase(),
  issueCountryCode: toCountry(document.issueCountryCode).code,
  issueCountryName: toCountry(document.issueCountryCode).name,
  birthCountryCode: toCountry(document.birthCountryCode).code,
});

/** Merges the details from the app into the stored ones. */
function mergeGuestDetails(known: GuestDetails, sent: Partial<GuestDetails>): GuestDetails {
  // Only null or missing fields fall back to the stored value. An empty string is a real change:
  // sending "" as `middleName` clears it, and the guest no longer counts as checked in. Lists are
  // replaced as a whole, not merged by entry.
  return {
    middleName: sent.middleName ?? known.middleName,
    eref: sent.eref ?? known.eref,
    nationality: toCountry((sent.nationality ?? known.nationality).code),
    countryOfResidence: toCountry((sent.countryOfResidence ?? known.countryOfResidence).code),
    addresses: (sent.addresses ?? known.addresses).map((address) => ({
      ...address,
      addressType: "H",
      countryCode: toCountry(address.countryCode).code,
    })),
    // The app sends documents only for the guest who was edited.
    immigrationDocInfos: sent.immigrationDocInfos?.map(normalizeDocument) ?? known.immigrationDocInfos,
    guestFlightDetails: sent.guestFlightDetails ?? known.guestFlightDetails,
  };
}

/**
 * Comparing the JSON text also compares the order of documents and of their fields, so the same
 * values in a different order count as a change.
 */
const haveSameDocuments = (before: GuestDetails, after: GuestDetails) =>
  JSON.stringify(before.immigrationDocInfos) === JSON.stringify(after.immigrationDocInfos);

export function saveCheckin(world: World, booking: Booking, sent: SubmittedCheckin) {
  const checkin = getCheckin(world, booking);
  // If two guests both load version "1", the first save raises it to 2 and the second fails with a
  // 409 until that guest reloads. The comparison is strict, so the number 1 is rejected too.
  if (sent.synchronizationID !== String(checkin.version)) {
    throw new HttpError(409, "OLCI-4009", "Exception occurred trying to update check-in data");
  }
  if (sent.checkinGuests?.length !== checkin.guests.length) throw badRequest("That isn't the whole party");
  // The new list is assigned only after all guests have been merged. If one of them is missing,
  // the error leaves the stored record as it was.
  checkin.guests = checkin.guests.map((guest, index) => {
    // Guests are matched by `seqNumber`, which may be a string or a number, so their order in the
    // request doesn't matter.
    const sentDetails = sent.checkinGuests?.find(({ seqNumber }) => Number(seqNumber) === index + 1);
    if (!sentDetails) throw badRequest(`Guest ${index + 1} is missing`);
    const details = mergeGuestDetails(guest.details, sentDetails);
    // Unlike the guests' details, the passengers are matched by their position in the request.
    const placeOfBirth = sent.checkinPassengers?.[index]?.placeOfBirth ?? guest.passenger.placeOfBirth;
    // The confirmation applies to particular documents, so it's dropped as soon as they differ
    // from the stored ones.
    return {
      ...guest,
      details,
      passenger: { ...guest.passenger, placeOfBirth },
      isPassportConfirmed: guest.isPassportConfirmed && haveSameDocuments(guest.details, details),
    };
  });
  checkin.emergencyContacts = sent.emergencyContacts ?? checkin.emergencyContacts;
  // Raised only after everything has been stored, so a rejected save doesn't make other guests'
  // copies outdated.
  checkin.version += 1;
}

interface SubmittedPayer {
  checkinPayer?: Fields;
  cash?: unknown;
  masterCardSessionId?: unknown;
}

function findGuest({ guests }: Checkin, isMatch: (guest: CheckinGuest) => boolean) {
  const guest = guests.find(isMatch);
  if (!guest) throw notFound("Guest");
  return guest;
}

/** Adds a card or prepaid cash as a guest's payment method. For cash, the card fields stay empty. */
export function addPayer(
  world: World,
  booking: Booking,
  { checkinPayer = {}, cash, masterCardSessionId }: SubmittedPayer,
) {
  const checkin = getCheckin(world, booking);
  // The comparison is strict, so the id must be a number. Without `checkinPayer`, no guest matches
  // and the request fails with "not found".
  const guest = findGuest(checkin, ({ passenger }) => passenger.idCheckin === checkinPayer.idCheckin);
  // Picks single fields rather than passing on the whole object, whose `idCheckin` and names would
  // otherwise replace those that `createPayer` sets.
  const { creditCardName, address1, address2, nameCity, codeZip, codeCountry, codeState } = checkinPayer;
  // The card session is looked up only if no cash is given. A payer without a card has null in all
  // card columns.
  const card = cash ? undefined : requireAcceptedCard(world, masterCardSessionId);
  // Month "9" is stored as "09", and both "31" and "2031" as a year become "2031". The payer is
  // added to any that the guest already has.
  checkin.payers.push(
    createPayer(guest, {
      ...(card && { creditCardName, address1, address2, nameCity, codeZip, codeCountry, codeState }),
      creditCardType: card?.brand ?? null,
      creditCardLastFour: card?.number.slice(-4) ?? null,
      creditCardExpireMonth: card?.month.padStart(2, "0") ?? null,
      creditCardExpireYear: card ? `20${card.year.slice(-2)}` : null,
      dateLastUpdated: getShipTime(world),
    }),
  );
}

export function removePayer(world: World, booking: Booking, id: string | undefined) {
  const checkin = getCheckin(world, booking);
  // Ids are compared as strings because `id` arrives as text. An undefined `id` matches no payer.
  if (!checkin.payers.some(({ idCheckinPayer }) => String(idCheckinPayer) === id)) throw notFound("Payer");
  checkin.payers = checkin.payers.filter(({ idCheckinPayer }) => String(idCheckinPayer) !== id);
  // Coverages must go together with their payer. Otherwise, `hasCheckedIn` would still treat those
  // guests as covered although there is no payment method left.
  checkin.coverages = checkin.coverages.filter(({ idCheckinPayer }) => String(idCheckinPayer) !== id);
}

export function addCoverage(world: World, booking: Booking, paxSequence: unknown, payerId: unknown) {
  const checkin = getCheckin(world, booking);
  // The guest's number may be a string or a number, but the payer's id below has to be a number.
  const guest = findGuest(checkin, ({ passenger }) => passenger.paxSequence === String(paxSequence));
  const payer = checkin.payers.find(({ idCheckinPayer }) => idCheckinPayer === payerId);
  if (!payer) throw notFound("Payer");
  checkin.coverages.push(createCoverage(guest, payer));
}

export function removeCoverage(world: World, booking: Booking, id: string | undefined) {
  const checkin = getCheckin(world, booking);
  const remainingCoverages = checkin.coverages.filter(({ idCheckinCovered }) => String(idCheckinCovered) !== id);
  // An unchanged length means that no coverage had this id.
  if (remainingCoverages.length === checkin.coverages.length) throw notFound("Coverage");
  checkin.coverages = remainingCoverages;
}

/**
 * Whether a guest has completed the steps that are required for a boarding pass. Flight details aren't required,
 * because many guests arrive by car.
 */
export function hasCheckedIn(world: World, booking: Booking, person: Person) {
  const checkin = getCheckin(world, booking);
  // Compares person objects by identity, so `person` must come from the booking's own party.
  // Anybody else leads to a "not found" error rather than to false.
  const { details, passenger } = findGuest(checkin, (guest) => guest.person === person);
  const { middleName, eref, addresses, immigrationDocInfos } = details;
  // Only the first phone number of the first address counts.
  const hasInformation = !!(middleName && eref && addresses[0]?.phones?.[0]?.number);
  const hasDocument = immigrationDocInfos.length > 0;
  const hasEmergencyContact = checkin.emergencyContacts.some(
    ({ sequenceNumber }) => String(sequenceNumber) === passenger.paxSequence,
  );
  const isPayer = checkin.payers.some(({ idCheckin }) => idCheckin === passenger.idCheckin);
  // Coverages store the id padded to 20 characters, so it has to be trimmed before the comparison.
  const isCovered = checkin.coverages.some(({ guestId }) => guestId.trim() === buildGuestId(passenger));
  // A guest needs either a payment method or a coverage, not both. Guest 3 of QPC402 starts with a
  // coverage but no document, so the result is false until a document is saved.
  return hasInformation && hasDocument && hasEmergencyContact && (isPayer || isCovered);
}
