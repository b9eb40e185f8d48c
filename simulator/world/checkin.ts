import { badRequest, HttpError, notFound } from "../http/refusal";
import { SHIP } from "./brand";
import { requireAcceptedCard } from "./cards";
import { addDays } from "./days";
import { type Booking, getAge, type Person } from "./people";
import { createId } from "./schedule";
import { getSailingDates, VOYAGES } from "./voyages";
import { getShipTime, memoizePerWorld, type World } from "./World";

type Fields = Record<string, unknown>;

/** What guests may change of their own record; the rest is the operator's. */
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
  immigrationDocInfos: { documentType?: string; issueCountryCode?: string; birthCountryCode?: string }[];
  guestFlightDetails: { directionCode: string; flightSegmentDetail: Fields }[];
}

interface Passenger {
  idCheckin: number;
  bookingNumber: string;
  paxSequence: string;
  product: string;
  placeOfBirth: string;
}

interface Payer extends Fields {
  idCheckinPayer: number;
  idCheckin: number;
}

interface Checkin {
  /** Counts the saves: who saves an older record would undo somebody's change. */
  version: number;
  guests: GuestDetails[];
  passportConfirmed: boolean[];
  emergencyContacts: { sequenceNumber: number; [field: string]: unknown }[];
  passengers: Passenger[];
  payers: Payer[];
  covered: { idCheckinCovered: number; idCheckinPayer: number; guestId: string; [field: string]: unknown }[];
}

type CheckinStep = "information" | "document" | "flights" | "contact" | "card" | "coveredByFirst";

const ALL_STEPS: CheckinStep[] = ["information", "document", "flights", "contact", "card"];

/** How far each guest of a party has come. Who isn't listed has done it all. */
const COMPLETED_STEPS: Record<string, CheckinStep[][]> = {
  QPC402: [
    ALL_STEPS,
    ["information", "document", "contact", "card"],
    ["information", "flights", "contact", "coveredByFirst"],
    ["document", "coveredByFirst"],
  ],
  QPX777: [[], []],
};

const countryNames = new Intl.DisplayNames("en", { type: "region" });

/** By two letters, which forms send in small ones. */
const toCountry = (code = "") => {
  const upper = code.toUpperCase();
  return { code: upper, name: /^[A-Z]{2}$/.test(upper) ? countryNames.of(upper) : "" };
};

const createFlight = (
  direction: string,
  number: string,
  way: [string, string],
  day: string,
  times: [string, string],
) => ({
  directionCode: direction,
  flightSegmentDetail: {
    carrierCode: "AS",
    flightNumber: number,
    departCityCode: way[0],
    arriveCityCode: way[1],
    departureDate: `${day}T00:00:00.000Z`,
    arrivalDate: `${day}T00:00:00.000Z`,
    departureTime: times[0],
    arrivalTime: times[1],
    flightClass: " ",
  },
});

function createInitialGuestDetails(
  world: World,
  { sailing, party }: Booking,
  person: Person,
  done: CheckinStep[],
): GuestDetails {
  const guestAccount = world.accounts.find((account) => account.person && party.includes(account.person));
  const { first, last } = getSailingDates(world, sailing);
  const hasInformation = done.includes("information");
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
    immigrationDocInfos: done.includes("document")
      ? [
          {
            documentType: "P",
            documentNumber: `5${person.memberNumber.slice(1)}`,
            issueCountryCode: "US",
            issueCountryName: toCountry("US").name,
            issueDate: `${addDays(world.today, -1500)}T00:00:00.000Z`,
            expirationDate: `${addDays(world.today, 2150)}T00:00:00.000Z`,
            birthCountryCode: "US",
          } as GuestDetails["immigrationDocInfos"][number],
        ]
      : [],
    guestFlightDetails: done.includes("flights")
      ? [
          createFlight("O", "2071", ["PDX", "SEA"], first, ["0805", "0900"]),
          createFlight("T", "2388", ["SEA", "PDX"], last, ["1240", "1338"]),
        ]
      : [],
  };
}

const buildGuestId = (passenger: Passenger | undefined) =>
  passenger ? `${passenger.bookingNumber}0${passenger.paxSequence}${passenger.product}` : "";

const CARD_ON_FILE = {
  creditCardType: "VISA",
  creditCardLastFour: "4417",
  creditCardExpireMonth: "09",
  creditCardExpireYear: "2031",
};

const createPayer = (passenger: Passenger | undefined, person: Person | undefined, details: Fields): Payer => ({
  idCheckinPayer: Number(createId()),
  idCheckin: passenger?.idCheckin ?? 0,
  codeCo: "QMR",
  guestId: buildGuestId(passenger),
  firstName: person?.firstName,
  lastName: person?.lastName,
  ...details,
});

/** The check-in's oldest table is wider than its keys. */
const createCoverage = (passenger: Passenger | undefined, person: Person | undefined, payer: Payer | undefined) => ({
  idCheckinCovered: Number(createId()),
  idCheckinPayer: payer?.idCheckinPayer ?? 0,
  guestId: buildGuestId(passenger).padEnd(20),
  firstName: person?.firstName,
  lastName: person?.lastName,
  codeCo: "QMR",
});

function createInitialCheckin(world: World, booking: Booking): Checkin {
  const { party, bookingNumber, sailing } = booking;
  const completedStepsByGuest = party.map((_, index) => COMPLETED_STEPS[bookingNumber]?.[index] ?? ALL_STEPS);
  const findGuestIndexesByStep = (step: CheckinStep) =>
    party.map((_, index) => index).filter((index) => completedStepsByGuest[index]?.includes(step));
  const passengers = party.map((_, index) => ({
    idCheckin: Number(createId()),
    bookingNumber,
    paxSequence: String(index + 1),
    product: VOYAGES[sailing].voyageId,
    placeOfBirth: "",
  }));
  const payers = findGuestIndexesByStep("card").map((index) =>
    createPayer(passengers[index], party[index], CARD_ON_FILE),
  );
  return {
    version: 1,
    guests: party.map((person, index) =>
      createInitialGuestDetails(world, booking, person, completedStepsByGuest[index] ?? []),
    ),
    passportConfirmed: party.map((_, index) => index === 0),
    emergencyContacts: findGuestIndexesByStep("contact").map((index) => ({
      sequenceNumber: index + 1,
      lastName: "Ilse Marrowby",
      contactPhones: [{ typeCode: "D", typeDescription: "Daytime", value: null, number: "5035550188" }],
      email: "ilse.marrowby@example.com",
      address: { countryCode: "US" },
    })),
    passengers,
    payers,
    covered: findGuestIndexesByStep("coveredByFirst").map((index) =>
      createCoverage(passengers[index], party[index], payers[0]),
    ),
  };
}

const getCheckinsByBooking = memoizePerWorld(() => new Map<Booking, Checkin>());

function getCheckin(world: World, booking: Booking): Checkin {
  const found = getCheckinsByBooking(world).get(booking) ?? createInitialCheckin(world, booking);
  getCheckinsByBooking(world).set(booking, found);
  return found;
}

/** The record as the app gets it and, with one guest's changes, sends it back. */
export function getCheckinRecord(world: World, booking: Booking) {
  const { bookingNumber, sailing, party } = booking;
  const { version, guests, passportConfirmed, emergencyContacts, passengers, payers, covered } = getCheckin(
    world,
    booking,
  );
  const { first, last } = getSailingDates(world, sailing);
  const { voyageId, voyageName } = VOYAGES[sailing];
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
      checkinGuests: guests.map((answers, index) => {
        const person = party[index] as Person;
        return {
          ...answers,
          seqNumber: String(index + 1),
          firstName: person.firstName,
          lastName: person.lastName,
          pastGuestNumber: person.memberNumber,
          gender: { description: person.gender === "F" ? "Female" : "Male" },
          birthDate: { birthdateOnFile: true },
          age: getAge(world, person),
          passportConfirmed: passportConfirmed[index],
          transportations: answers.guestFlightDetails.map(({ directionCode }) => ({ directionCode, type: "AIR" })),
        };
      }),
      emergencyContacts,
    },
    onboardAccounts: { checkinPassengers: passengers, checkinPayers: payers, coveredPassengers: covered },
  };
}

interface SubmittedCheckin {
  synchronizationID?: unknown;
  checkinGuests?: (Partial<GuestDetails> & { seqNumber: unknown })[];
  emergencyContacts?: Checkin["emergencyContacts"];
  checkinPassengers?: Passenger[];
}

/** Codes in capitals, and the name of the country that the forms don't send. */
const normalizeDocument = (document: GuestDetails["immigrationDocInfos"][number]) => ({
  ...document,
  documentType: document.documentType?.toUpperCase(),
  issueCountryCode: toCountry(document.issueCountryCode).code,
  issueCountryName: toCountry(document.issueCountryCode).name,
  birthCountryCode: toCountry(document.birthCountryCode).code,
});

export function saveCheckin(world: World, booking: Booking, sent: SubmittedCheckin) {
  const checkin = getCheckin(world, booking);
  if (sent.synchronizationID !== String(checkin.version)) {
    throw new HttpError(409, "OLCI-4009", "Exception occurred trying to update check-in data");
  }
  if (sent.checkinGuests?.length !== checkin.guests.length) throw badRequest("That isn't the whole party");
  checkin.guests = checkin.guests.map((known, index) => {
    const guest = sent.checkinGuests?.find(({ seqNumber }) => Number(seqNumber) === index + 1);
    if (!guest) throw badRequest(`Guest ${index + 1} is missing`);
    // Only the guest who was edited comes with documents.
    const documents = guest.immigrationDocInfos?.map(normalizeDocument);
    if (documents && JSON.stringify(documents) !== JSON.stringify(known.immigrationDocInfos)) {
      checkin.passportConfirmed[index] = false;
    }
    return {
      middleName: guest.middleName ?? known.middleName,
      eref: guest.eref ?? known.eref,
      nationality: toCountry((guest.nationality ?? known.nationality).code),
      countryOfResidence: toCountry((guest.countryOfResidence ?? known.countryOfResidence).code),
      addresses: (guest.addresses ?? known.addresses).map((address) => ({
        ...address,
        addressType: "H",
        countryCode: toCountry(address.countryCode).code,
      })),
      immigrationDocInfos: documents ?? known.immigrationDocInfos,
      guestFlightDetails: guest.guestFlightDetails ?? known.guestFlightDetails,
    };
  });
  checkin.emergencyContacts = sent.emergencyContacts ?? checkin.emergencyContacts;
  checkin.passengers = checkin.passengers.map((passenger, index) => ({
    ...passenger,
    placeOfBirth: sent.checkinPassengers?.[index]?.placeOfBirth ?? passenger.placeOfBirth,
  }));
  checkin.version += 1;
}

interface SubmittedPayer {
  checkinPayer?: Fields;
  cash?: unknown;
  masterCardSessionId?: unknown;
}

/** A guest of the party, by what the app sends of him or her. */
function findGuest({ passengers }: Checkin, { party }: Booking, isMeant: (passenger: Passenger) => boolean) {
  const index = passengers.findIndex(isMeant);
  if (index < 0) throw notFound("Guest");
  return [passengers[index], party[index]] as const;
}

/** Prepaid cash has no card: its fields stay empty. */
export function addPayer(
  world: World,
  booking: Booking,
  { checkinPayer = {}, cash, masterCardSessionId }: SubmittedPayer,
) {
  const checkin = getCheckin(world, booking);
  const [passenger, person] = findGuest(checkin, booking, ({ idCheckin }) => idCheckin === checkinPayer.idCheckin);
  const { creditCardName, address1, address2, nameCity, codeZip, codeCountry, codeState } = checkinPayer;
  const card = cash ? undefined : requireAcceptedCard(world, masterCardSessionId);
  checkin.payers.push(
    createPayer(passenger, person, {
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
  if (!checkin.payers.some(({ idCheckinPayer }) => String(idCheckinPayer) === id)) throw notFound("Payer");
  checkin.payers = checkin.payers.filter(({ idCheckinPayer }) => String(idCheckinPayer) !== id);
  checkin.covered = checkin.covered.filter(({ idCheckinPayer }) => String(idCheckinPayer) !== id);
}

export function addCoverage(world: World, booking: Booking, paxSequence: unknown, payerId: unknown) {
  const checkin = getCheckin(world, booking);
  const [passenger, person] = findGuest(checkin, booking, (guest) => guest.paxSequence === String(paxSequence));
  const payer = checkin.payers.find(({ idCheckinPayer }) => idCheckinPayer === payerId);
  if (!payer) throw notFound("Payer");
  checkin.covered.push(createCoverage(passenger, person, payer));
}

export function removeCoverage(world: World, booking: Booking, id: string | undefined) {
  const checkin = getCheckin(world, booking);
  const remainingCoverages = checkin.covered.filter(({ idCheckinCovered }) => String(idCheckinCovered) !== id);
  if (remainingCoverages.length === checkin.covered.length) throw notFound("Coverage");
  checkin.covered = remainingCoverages;
}

/** Who gets a boarding pass. A flight isn't asked for: many come by car. */
export function hasCheckedIn(world: World, booking: Booking, index: number) {
  const { guests, emergencyContacts, passengers, payers, covered } = getCheckin(world, booking);
  const { middleName, eref, addresses, immigrationDocInfos } = guests[index] as GuestDetails;
  const passenger = passengers[index];
  return (
    !!(middleName && eref && addresses[0]?.phones?.[0]?.number && immigrationDocInfos.length) &&
    emergencyContacts.some(({ sequenceNumber }) => Number(sequenceNumber) === index + 1) &&
    (payers.some(({ idCheckin }) => idCheckin === passenger?.idCheckin) ||
      covered.some(({ guestId }) => guestId.trim() === buildGuestId(passenger)))
  );
}
