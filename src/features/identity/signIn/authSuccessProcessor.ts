import type { Action } from "@reduxjs/toolkit";
import { roleCrew } from "#core/constants";
import { FORM_NAMES } from "#core/formNames";
import { shipCodeForName, shipNameForCode } from "#core/shipNames";
import type { EpicDependencies, SignInOptions } from "#net/EpicDependencies";
import { clearToken, loginSuccess, logoutComplete } from "#state/actions/account";
import { crewLoginSuccess } from "#state/actions/crew";
import { updateNetworkState } from "#state/actions/network";
import { routerReplace } from "#state/actions/router";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState, RouterLocation } from "#state/RootState";
import { getNextBooking, splitCruiseBookings } from "#state/rules/bookings";
import { selectNetworkState } from "#state/selectors/app";
import type { UserRecord } from "#state/types/account";
import { biometricsStorePassword } from "../actions";
import { deleteCrewCookies, writeCrewCookies } from "../crew/crewCookies";
import { enrollmentActions } from "../passwordless/enrollment";
import { cancelGuestNotifications } from "./cancelGuestNotifications";
import { isDifferentGuest } from "./isDifferentGuest";

/** Without a guest of the ship the next voyage says which ship the app is about. */
function buildActiveShipUpdate({ principal, shipCode, details }: UserRecord): Action | false {
  if (principal || !details?.bookings?.length) return false;
  const booking = getNextBooking(splitCruiseBookings(details.bookings));
  const code = booking?.shipCode || shipCodeForName(booking?.shipName);
  if (!code || code === shipCode) return false;
  return updateActiveShip({ code, name: booking?.shipName || shipNameForCode(code) });
}

/**
 * Pages that sign in are open to who came by key card, and those for a forgotten password to everybody. The guest of
 * before leaves then, with all that belongs to that one.
 */
function signOutPreviousGuest({ account }: RootState, user: UserRecord, dependencies: EpicDependencies): Action[] {
  if (!isDifferentGuest(account.user, user)) return [];
  deleteCrewCookies();
  cancelGuestNotifications(dependencies);
  return [clearToken(), logoutComplete()];
}

/** Back to the page that had asked for the sign-in. */
function buildReferrerRedirect({ router }: RootState): Action | false {
  const { referrer } = (router.location?.state ?? {}) as { referrer?: Partial<RouterLocation> };
  if (!referrer) return false;
  const { pathname = "/", search, hash, state } = referrer;
  return routerReplace({ pathname, search, hash, state });
}

/** Turns the answer of any sign-in, or of a token's check after the state was emptied, into what signs the guest in. */
export const authSuccessProcessor =
  (
    _action: Action,
    state: RootState,
    dependencies: EpicDependencies,
    { enableBiometrics, fromPasswordReset, password, isOwnId }: SignInOptions = {},
  ) =>
  (user: UserRecord): Action[] => {
    // "No content" comes as a number.
    if (typeof user !== "object") throw new TypeError("The answer holds no guest");
    const signOutActions = signOutPreviousGuest(state, user, dependencies);
    if (user.roles?.includes(roleCrew)) {
      writeCrewCookies(user);
      return [...signOutActions, crewLoginSuccess(user), routerReplace("/crew")];
    }
    const actions = [
      ...signOutActions,
      loginSuccess(user, fromPasswordReset, isOwnId),
      buildActiveShipUpdate(user),
      // Whatever starts with the network starts again for the new guest.
      updateNetworkState(selectNetworkState(state)),
      !!enableBiometrics && !!password && biometricsStorePassword(FORM_NAMES.LOGIN)(password),
      !!isOwnId && enrollmentActions.ownIdLogInSuccess(),
      buildReferrerRedirect(state),
    ];
    return actions.filter((action) => action !== false);
  };
