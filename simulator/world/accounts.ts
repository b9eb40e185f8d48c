import { type Booking, getBookings, PEOPLE, type Person } from "./people";
import type { World } from "./World";

/** Account of a guest or crew member. */
export interface Account {
  /** Email address in lower case. */
  userName: string;
  password: string;
  firstName: string;
  lastName: string;
  countryCode: string;
  postalCode: string;
  birthDate?: string;
  /** Only set if the guest has changed the title. Defaults to the title of `person`. */
  title?: string;
  gender?: string;
  /** Missing for crew members and for guests without a booking. */
  person?: Person;
  bookings: Booking[];
  roles: string[];
  phoneNumber: string;
  address: { addressLine1: string; addressLine2: string; city: string; state: string };
  /** Answers to the security questions, which let the guest reset the password. */
  secrets: { code: string; answer: string }[];
}

const DEFAULT_PASSWORD = "Tide-7gull";

/** Correct answer to every security question of every guest. */
export const SECRET_ANSWER = "Harbor";

/** Code in the simulated emails for resetting a password. */
export const PASSWORD_RESET_CODE = "482913";

export const SECRET_QUESTIONS = [
  { questionId: "Q1", question: "What was the name of your first pet?" },
  { questionId: "Q2", question: "In which town did your parents meet?" },
  { questionId: "Q3", question: "What was the first ship you sailed on?" },
  { questionId: "Q4", question: "Who was your favorite teacher?" },
  { questionId: "Q5", question: "What was the street you grew up on?" },
  { questionId: "Q6", question: "Which port would you return to tomorrow?" },
];

export const GUEST_ROLE = "MOBILE_GUEST_LOGGED_IN";
export const KEY_CARD_ROLE = "KEYCARD_GUEST_LOGGED_IN";

const findPersonWithBookings = (firstName: string) => {
  const person = PEOPLE.find((guest) => guest.firstName === firstName);
  return person && { person, bookings: getBookings(person) };
};

const createAccount = (
  name: string,
  details: Pick<Account, "countryCode" | "postalCode" | "phoneNumber" | "address"> & Partial<Account>,
): Account => {
  const [firstName = "", lastName = ""] = name.split(" ");
  return {
    userName: `${firstName}.${lastName}@example.com`.toLowerCase(),
    password: DEFAULT_PASSWORD,
    firstName,
    lastName,
    roles: [GUEST_ROLE],
    bookings: [],
    secrets: [
      { code: "Q1", answer: SECRET_ANSWER },
      { code: "Q3", answer: SECRET_ANSWER },
    ],
    ...details,
  };
};

/** Creates the accounts that exist in a new world. */
export const createInitialAccounts = (): Account[] => [
  createAccount("Orvan Tessaly", {
    ...findPersonWithBookings("Orvan"),
    countryCode: "US",
    postalCode: "98101",
    phoneNumber: "2065550142",
    address: { addressLine1: "18 Lantern Quay", addressLine2: "Apt 4", city: "Seattle", state: "WA" },
  }),
  createAccount("Lisenne Corvane", {
    ...findPersonWithBookings("Lisenne"),
    countryCode: "US",
    postalCode: "97209",
    phoneNumber: "5035550117",
    address: { addressLine1: "402 Alder Row", addressLine2: "", city: "Portland", state: "OR" },
  }),
  createAccount("Jorrin Vandrel", {
    birthDate: "1980-03-05",
    countryCode: "US",
    postalCode: "94107",
    phoneNumber: "4155550163",
    address: { addressLine1: "7 Foghorn Lane", addressLine2: "", city: "San Francisco", state: "CA" },
  }),
  createAccount("Hesta Ollrin", {
    roles: ["CREW", "CREW_ADMIN"],
    countryCode: "US",
    postalCode: "98101",
    phoneNumber: "2065550100",
    address: { addressLine1: "Crew Deck A", addressLine2: "", city: "Seattle", state: "WA" },
  }),
  createAccount("Maris Tessaly", {
    ...findPersonWithBookings("Maris"),
    countryCode: "US",
    postalCode: "98101",
    phoneNumber: "2065550143",
    address: { addressLine1: "18 Lantern Quay", addressLine2: "Apt 4", city: "Seattle", state: "WA" },
  }),
];

export const findAccount = (world: World, userName: string) =>
  world.accounts.find((candidate) => candidate.userName === userName.trim().toLowerCase());

/** Finds an account by email address or by the guest's member number. */
export const findAccountByLogin = (world: World, login: string) =>
  findAccount(world, login) ?? world.accounts.find(({ person }) => person?.memberNumber === login.trim());

export const isCrew = ({ roles }: Account) => roles.includes("CREW");

/** First name of the main guest in each scenario. */
const MAIN_GUESTS: Record<World["scenario"], string> = {
  precruise: "Lisenne",
  onboard: "Orvan",
  ashore: "Orvan",
  nocruise: "Jorrin",
};

export const getLogins = (world: World) => {
  const getRank = ({ firstName }: Account) => (firstName === MAIN_GUESTS[world.scenario] ? 0 : 1);
  return [...world.accounts]
    .sort((a, b) => getRank(a) - getRank(b))
    .map((candidate) => ({
      login: candidate.userName,
      password: candidate.password,
      principal: candidate.person?.id,
      firstName: candidate.firstName,
      role: isCrew(candidate) ? "crew" : "guest",
    }));
};
