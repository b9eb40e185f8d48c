import { type Account, findAccount, GUEST_ROLE, KEY_CARD_ROLE } from "./accounts";
import { findPersonById, getBirthDate, getBookings, type Person } from "./people";
import { getUtcTime, type World } from "./World";

const HOUR_MS = 3_600_000;
export const SESSION_LIFETIME_HOURS = 30 * 24;

export interface Session {
  token: string;
  account: Account;
  created: number;
  /** Time when the guest last entered the password. */
  passwordGiven: number;
}

const passwordTimesByToken = new Map<string, number>();

/**
 * Tokens of guests who have signed out. The user name and the sign-in time are in the token itself, so guests stay
 * signed in when the simulator restarts.
 */
const endedTokens = new Set<string>();

export function openSession(world: World, account: Account): Session {
  const created = getUtcTime(world);
  const holder = account.roles.includes(KEY_CARD_ROLE) ? account.person?.id : account.userName;
  const token = Buffer.from(JSON.stringify([holder, created, Math.random()])).toString("base64url");
  return { token, account, created, passwordGiven: created };
}

/** Returns a token's session, or undefined if the token is invalid or expired, or the guest has signed out. */
export function findSession(world: World, token: string | undefined): Session | undefined {
  if (!token || endedTokens.has(token)) return undefined;
  try {
    const [holder, created] = JSON.parse(Buffer.from(token, "base64url").toString());
    const person = findPersonById(holder);
    const account = person ? createKeyCardAccount(world, person) : findAccount(world, holder);
    if (!account || getUtcTime(world) >= created + SESSION_LIFETIME_HOURS * HOUR_MS) return undefined;
    return { token, account, created, passwordGiven: passwordTimesByToken.get(token) ?? created };
  } catch {
    return undefined;
  }
}

export function renewSession(world: World, session: Session): Session {
  passwordTimesByToken.set(session.token, getUtcTime(world));
  return { ...session, passwordGiven: getUtcTime(world) };
}

export const endSession = (token: string) => endedTokens.add(token);

/** Creates a temporary account for a guest who signs in with a key card. */
export const createKeyCardAccount = (world: World, person: Person): Account => ({
  userName: "",
  password: "",
  firstName: person.firstName,
  lastName: person.lastName,
  countryCode: "US",
  postalCode: "",
  birthDate: getBirthDate(world, person),
  person,
  bookings: getBookings(person),
  roles: [KEY_CARD_ROLE],
  phoneNumber: "",
  address: { addressLine1: "", addressLine2: "", city: "", state: "" },
  secrets: [],
});

export const isRegistered = ({ roles }: Account) => roles.includes(GUEST_ROLE);
