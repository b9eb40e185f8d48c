import { roleMobileGuestLoggedIn } from "#core/constants";
import type { RootState } from "#state/RootState";
import { selectRoles, toTokenWithExpiration } from "#state/selectors/account";
import { createSelector } from "#state/selectors/createSelector";
import { getPreviousPathAt } from "#state/selectors/router";

export const selectSsoRefreshToken = createSelector(
  [
    (state: RootState) => state.account.user.ssoRefreshToken,
    (state: RootState) => state.account.user.ssoRefreshTokenExpiration,
  ],
  toTokenWithExpiration,
);
export const selectRegisteredGuestTokenRefreshRequired = (state: RootState) =>
  selectRoles(state).includes(roleMobileGuestLoggedIn) && !!state.account.user.registeredGuestTokenRefreshRequired;

export const selectBiometrics = (state: RootState) => state.device.biometrics;
export const selectCreditCardReroute = (state: RootState) => state.app.vovodivs.reroute;
export const selectLabels = (state: RootState) => state.app.labels;
export const selectMissingBookingResults = (state: RootState) => state.app.missingBookings.results;
/** Returns the path of the page before the current one. */
export const selectPathBeforePrevious = (state: RootState) => getPreviousPathAt(state, 1);
