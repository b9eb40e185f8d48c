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

/**
 * Returns the action that makes the next voyage's ship the active one. Not needed if the guest has an id (`principal`)
 * on a ship.
 */
function buildActiveShipUpdate({ principal, shipCode, details }: UserRecord): Action | false {
  if (principal || !details?.bookings?.length) return false;
  const booking = getNextBooking(splitCruiseBookings(details.bookings));
  const code = booking?.shipCode || shipCodeForName(booking?.shipName);
  if (!code || code === shipCode) return false;
  return updateActiveShip({ code, name: booking?.shipName || shipNameForCode(code) });
}

/**
 * Signs out the previous guest if a different guest signs in. This can happen because key card guests can open the
 * login page, and signed-in guests can open the password recovery.
 */
function signOutPreviousGuest({ account }: RootState, user: UserRecord, dependencies: EpicDependencies): Action[] {
  if (!isDifferentGuest(account.user, user)) return [];
  deleteCrewCookies();
  cancelGuestNotifications(dependencies);
  return [clearToken(), logoutComplete()];
}

/** Returns the action that opens the page from which the guest was redirected to the login. */
function buildReferrerRedirect({ router }: RootState): Action | false {
  const { referrer } = (router.location?.state ?? {}) as { referrer?: Partial<RouterLocation> };
  if (!referrer) return false;
  const { pathname = "/", search, hash, state } = referrer;
  return routerReplace({ pathname, search, hash, state });
}

/**
 * Converts the server's response to the actions that sign the guest in. Used for all kinds of login, and for the token
 * check after the stored state was reset.
 */
export const authSuccessProcessor =
  (
    _action: Action,
    state: RootState,
    dependencies: EpicDependencies,
    { enableBiometrics, fromPasswordReset, password, isOwnId }: SignInOptions = {},
  ) =>
  (user: UserRecord): Action[] => {
    // For a response without content, `user` is a number.
    if (typeof user !== "object") throw new TypeError("The response contains no guest");
    const signOutActions = signOutPreviousGuest(state, user, dependencies);
    if (user.roles?.includes(roleCrew)) {
      writeCrewCookies(user);
      return [...signOutActions, crewLoginSuccess(user), routerReplace("/crew")];
    }
    const actions = [
      ...signOutActions,
      loginSuccess(user, fromPasswordReset, isOwnId),
      buildActiveShipUpdate(user),
      // Dispatch the network state again so that all calls that it triggers also run for the new guest.
      updateNetworkState(selectNetworkState(state)),
      !!enableBiometrics && !!password && biometricsStorePassword(FORM_NAMES.LOGIN)(password),
      !!isOwnId && enrollmentActions.ownIdLogInSuccess(),
      buildReferrerRedirect(state),
    ];
    return actions.filter((action) => action !== false);
  };
