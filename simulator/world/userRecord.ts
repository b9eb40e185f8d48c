import type { Address } from "../frame/address";
import type { Account } from "./accounts";
import { SHIP } from "./brand";
import { birthDate } from "./people";
import { isRegistered, SESSION_HOURS, type Session } from "./sessions";
import { listedBooking, sailingOn } from "./voyages";
import { shipDay, type World, worldTime } from "./World";

const hoursLater = (moment: number, hours: number) => new Date(moment + hours * 3_600_000).toISOString();

/** Tokens for the brand's web site; who came with a key card has none. */
const siteTokens = (world: World, { token, account, passwordGiven }: Session) =>
  isRegistered(account) && {
    myCruiseToken: `site-${token}`,
    myCruiseTokenExpiration: hoursLater(passwordGiven, 1),
    registeredGuestToken: `guest-${token}`,
    registeredGuestTokenExpiration: hoursLater(worldTime(world), 12),
    ssoRefreshToken: `refresh-${token}`,
    ssoRefreshTokenExpiration: hoursLater(passwordGiven, 7 * 24),
  };

/**
 * Whose sailing is under way is matched to a guest of the ship. Off the ship that holds only for those who came from
 * it: somebody who embarks today is matched by the booking link.
 */
function sailingGuest(world: World, account: Account, root: Address["root"]) {
  const sailing = sailingOn(world, shipDay(world));
  const sails = account.bookings.some((booking) => booking.sailing === sailing);
  return sails && (root === "ship" || sailing === "current") ? account.person : undefined;
}

/** The answer of every sign-in, token check and sync. */
export function userRecord(world: World, session: Session, root: Address["root"]) {
  const { token, account, created } = session;
  const guest = sailingGuest(world, account, root);
  const { person } = account;
  return {
    token,
    created: new Date(created).toISOString(),
    expires: hoursLater(created, SESSION_HOURS),
    principal: guest?.id,
    shipCode: guest && SHIP.code,
    roles: account.roles,
    tollardId: person?.memberNumber,
    morrickId: person && `M${person.id}`,
    ...siteTokens(world, session),
    details: {
      userName: account.userName,
      firstName: account.firstName,
      lastName: account.lastName,
      birthDate: account.birthDate ?? (person && birthDate(world, person)),
      countryCode: account.countryCode,
      postalCode: account.postalCode,
      tollardId: person?.memberNumber,
      loyaltyLevel: person?.loyaltyLevel,
      bookings: account.bookings.map((booking) => listedBooking(world, booking)),
    },
  };
}
