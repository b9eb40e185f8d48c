/*
 * Holds the simulated guests and their bookings in memory, with functions to look them up and to
 * work out their ages and birth dates. Bookings refer to shared arrays of Person objects, so the
 * same object can be reached through several bookings and through PEOPLE. An age or a birth date
 * is worked out from the world's date when it is asked for, which keeps guests with a numeric age
 * equally old however late the simulator runs.
 */
import { addDays } from "./days";
import type { SailingName } from "./voyages";
import type { World } from "./World";

/** Guest of a past, current or future voyage. */
export interface Person {
  /** Guest id, which is the same in all services. */
  id: string;
  /**
   * The first letter ends the key card code, so guests in the same cabin need different initials.
   * In cabin 7042 the codes are QP7042O, QP7042M and QP7042P.
   */
  firstName: string;
  lastName: string;
  title: string;
  gender: "M" | "F";
  /** Age in years, or the date of birth. */
  born: number | string;
  memberNumber: string;
  loyaltyLevel: string;
  cabin: string;
  weight: number;
  /** Id of the guest who pays for this guest's purchases. */
  routedAccount?: string;
  /**
   * Missing means no discount: getPartyMembers then reports 0.
   */
  shorexDiscountPercentage?: number;
}

/**
 * The order matters. The schedule takes the first two ids of QPT401 as the guests for its personal
 * entries, such as the spa treatment and the waitlisted excursion.
 */
const TESSALY_FAMILY: Person[] = [
  {
    id: "70018401",
    firstName: "Orvan",
    lastName: "Tessaly",
    title: "Mr",
    gender: "M",
    born: 44,
    memberNumber: "410077201",
    loyaltyLevel: "GOLD",
    cabin: "7042",
    weight: 182,
    shorexDiscountPercentage: 10,
  },
  {
    id: "70018402",
    firstName: "Maris",
    lastName: "Tessaly",
    title: "Mrs",
    gender: "F",
    born: 42,
    memberNumber: "410077202",
    loyaltyLevel: "SILVER",
    cabin: "7042",
    weight: 141,
  },
  {
    id: "70018403",
    firstName: "Pell",
    lastName: "Tessaly",
    title: "Mr",
    gender: "M",
    born: 11,
    memberNumber: "410077203",
    loyaltyLevel: "CLUB",
    cabin: "7042",
    weight: 79,
  },
  {
    id: "70018404",
    firstName: "Wenna",
    lastName: "Tessaly",
    title: "Mrs",
    gender: "F",
    born: "1954-11-09",
    memberNumber: "410077204",
    loyaltyLevel: "PLATINUM",
    cabin: "7044",
    weight: 150,
    routedAccount: "70018401",
  },
];

/**
 * Two bookings share this array, so a change to a guest here shows in both the "next" and the
 * "past" voyage.
 */
const CORVANE_FAMILY: Person[] = [
  {
    id: "70018501",
    firstName: "Lisenne",
    lastName: "Corvane",
    title: "Ms",
    gender: "F",
    born: 46,
    memberNumber: "410088501",
    loyaltyLevel: "GOLD",
    cabin: "8116",
    weight: 138,
  },
  {
    id: "70018502",
    firstName: "Adrel",
    lastName: "Corvane",
    title: "Mr",
    gender: "M",
    born: 48,
    memberNumber: "410088502",
    loyaltyLevel: "SILVER",
    cabin: "8116",
    weight: 190,
  },
  {
    id: "70018503",
    firstName: "Tamrin",
    lastName: "Corvane",
    title: "Ms",
    gender: "F",
    born: 15,
    memberNumber: "410088503",
    loyaltyLevel: "CLUB",
    cabin: "8118",
    weight: 121,
  },
  {
    id: "70018504",
    firstName: "Odessa",
    lastName: "Corvane",
    title: "Mrs",
    gender: "F",
    born: 73,
    memberNumber: "410088504",
    loyaltyLevel: "DIAMOND",
    cabin: "8118",
    weight: 144,
    routedAccount: "70018501",
  },
];

/** Twins for testing a search by booking number and date of birth that finds two guests. */
const VANDREL_TWINS: Person[] = [
  {
    id: "70018601",
    firstName: "Jorrin",
    lastName: "Vandrel",
    title: "Mr",
    gender: "M",
    born: "1980-03-05",
    memberNumber: "410099601",
    loyaltyLevel: "CLUB",
    cabin: "6051",
    weight: 171,
  },
  {
    id: "70018602",
    firstName: "Sella",
    lastName: "Vandrel",
    title: "Ms",
    gender: "F",
    born: "1980-03-05",
    memberNumber: "410099602",
    loyaltyLevel: "CLUB",
    cabin: "6051",
    weight: 133,
  },
];

export interface Booking {
  /**
   * Must be in upper case, because findBooking converts only the number that it is given.
   */
  bookingNumber: string;
  sailing: SailingName;
  /** The first guest made the booking. */
  party: Person[];
}

/**
 * Lookups return the first match, so the order decides which booking a guest gets by default. The
 * schedule finds its families by the numbers QPT401 and QPC402.
 */
export const BOOKINGS: Booking[] = [
  { bookingNumber: "QPT401", sailing: "current", party: TESSALY_FAMILY },
  { bookingNumber: "QPC402", sailing: "next", party: CORVANE_FAMILY },
  { bookingNumber: "QPC311", sailing: "past", party: CORVANE_FAMILY },
  { bookingNumber: "QPX777", sailing: "next", party: VANDREL_TWINS },
];

/**
 * Built once when the module loads. The Corvane family is in it twice, as it has two bookings, so
 * count distinct ids to get the number of guests.
 */
export const PEOPLE = BOOKINGS.flatMap(({ party }) => party);

export const findBooking = (bookingNumber: string) =>
  BOOKINGS.find((booking) => booking.bookingNumber === bookingNumber.trim().toUpperCase());

export const findPersonById = (id: string | undefined) => PEOPLE.find((person) => person.id === id);

/**
 * Compares object identity, not ids. A copy of a guest, such as a record from getPartyMembers,
 * finds no bookings.
 */
export const getBookings = (person: Person) => BOOKINGS.filter(({ party }) => party.includes(person));

/**
 * The 100 extra days put the last birthday safely in the past, so the date agrees with the age.
 * For 44 it is 16071 + 100 = 16171 days before today, which is 44 years and about three months.
 */
export const getBirthDate = (world: World, { born }: Person) =>
  typeof born === "string" ? born : addDays(world.today, -Math.round(born * 365.25) - 100);

export const getAge = (world: World, { born }: Pick<Person, "born">) => {
  if (typeof born === "number") return born;
  // Both dates must be YYYY-MM-DD, because the year and the rest are cut out by position.
  const years = Number(world.today.slice(0, 4)) - Number(born.slice(0, 4));
  // Takes a year off until the birthday is reached. Month and day compare correctly as text since
  // they are zero-padded: for a birthday on 11-09, "06-15" is smaller and gives one year less,
  // while "11-09" itself gives the full age.
  return world.today.slice(5) < born.slice(5) ? years - 1 : years;
};

/** Whether a guest pays the adult price and may book alone. */
export const isAdult = (world: World, person?: Pick<Person, "born">) => !!person && getAge(world, person) >= 18;

/** Returns the number in the barcode of a guest's key card. */
export const getKeyCardCode = ({ cabin, firstName }: Person) => `QP${cabin}${firstName.charAt(0)}`;
