import type { RequestTarget } from "../http/requestUrl";
import type { Account } from "./accounts";
import { SHIP } from "./brand";
import { getBirthDate } from "./people";
import { isRegistered, SESSION_LIFETIME_HOURS, type Session } from "./sessions";
import { findSailingOn, toBookingSummary } from "./voyages";
import { getShipDay, getUtcTime, type World } from "./World";

const toIsoTimeAfter = (moment: number, hours: number) => new Date(moment + hours * 3_600_000).toISOString();

/** Returns the tokens for the brand's website, except for guests who have signed in with a key card. */
const createSiteTokens = (world: World, { token, account, passwordGiven }: Session) =>
  isRegistered(account) && {
    myCruiseToken: `site-${token}`,
    myCruiseTokenExpiration: toIsoTimeAfter(passwordGiven, 1),
    registeredGuestToken: `guest-${token}`,
    registeredGuestTokenExpiration: toIsoTimeAfter(getUtcTime(world), 12),
    ssoRefreshToken: `refresh-${token}`,
    ssoRefreshTokenExpiration: toIsoTimeAfter(passwordGiven, 7 * 24),
  };

/**
 * Returns the account's guest if the guest is on the current voyage. On embarkation day, only the ship's server knows
 * the guest.
 */
function findSailingGuest(world: World, account: Account, root: RequestTarget["root"]) {
  const sailing = findSailingOn(world, getShipDay(world));
  const isOnCurrentSailing = account.bookings.some((booking) => booking.sailing === sailing);
  return isOnCurrentSailing && (root === "ship" || sailing === "current") ? account.person : undefined;
}

/** Returns the signed-in user's record, which is the response to every sign-in, token check and token refresh. */
export function buildUserRecord(world: World, session: Session, root: RequestTarget["root"]) {
  const { token, account, created } = session;
  const guest = findSailingGuest(world, account, root);
  const { person } = account;
  return {
    token,
    created: new Date(created).toISOString(),
    expires: toIsoTimeAfter(created, SESSION_LIFETIME_HOURS),
    principal: guest?.id,
    shipCode: guest && SHIP.code,
    roles: account.roles,
    tollardId: person?.memberNumber,
    morrickId: person && `M${person.id}`,
    ...createSiteTokens(world, session),
    details: {
      userName: account.userName,
      firstName: account.firstName,
      lastName: account.lastName,
      birthDate: account.birthDate ?? (person && getBirthDate(world, person)),
      countryCode: account.countryCode,
      postalCode: account.postalCode,
      tollardId: person?.memberNumber,
      loyaltyLevel: person?.loyaltyLevel,
      bookings: account.bookings.map((booking) => toBookingSummary(world, booking)),
    },
  };
}
