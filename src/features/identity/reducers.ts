import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import {
  clearToken,
  editContactInfoSuccess,
  getContactInfoSuccess,
  getPartySuccess,
  getPrecruisePartySuccess,
  invalidAuthTokenDetected,
  linkBookingSuccess,
  loginSuccess,
  logout,
  logoutSuccess,
  myCruiseConnected,
  refreshMyCruiseTokenSuccess,
  registeredGuestTokenRefreshClearRequired,
  registeredGuestTokenRefreshRequired,
  registeredGuestTokenRefreshSuccess,
  rescheduleRegisteredGuestTokenRefresh,
  tokenVerifySuccess,
  updateUserData,
} from "#state/actions/account";
import { biometricsSetAvailable, biometricsSetEnabled } from "#state/actions/biometrics";
import { crewLoginSuccess } from "#state/actions/crew";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { initialState } from "#state/initialState";
import type { Slices } from "#state/Slices";
import type { AccountUser, UserRecord } from "#state/shapes/account";
import { crewReducers } from "./crew";
import { ownidReducer } from "./passwordless/enrollment";
import { forgotPasswordReducer } from "./passwordRecovery";
import { registrationReducer } from "./registration";

/** What an answer lacks stays. The bookings have a slice of their own. */
function mergeRecord(stored: AccountUser, { details, ...record }: UserRecord): AccountUser {
  if (!details) return { ...stored, ...record };
  const { bookings, ...storedDetails } = details;
  return { ...stored, ...record, details: storedDetails };
}

const withoutRefreshRequired = ({ registeredGuestTokenRefreshRequired: _, ...user }: AccountUser): AccountUser => user;

export const userReducer = createReducer(initialState.account.user, (builder) =>
  builder
    // The mark may be of the time before: the account area sets it for whoever has no tokens of an account.
    .addCase(loginSuccess, withoutRefreshRequired)
    .addCase(getPartySuccess, (user, { party }) => ({ ...user, party }))
    .addCase(getPrecruisePartySuccess, (user, { payload }) => ({ ...user, partyPrecruise: payload }))
    .addCase(invalidAuthTokenDetected, (user) => ({ ...user, invalidAuthTokenDetected: true }))
    .addCase(linkBookingSuccess, (user, { response }) => ({ ...user, principal: response.principal }))
    .addCase(myCruiseConnected, (user, { connected }) => ({ ...user, myCruiseConnection: connected }))
    .addCase(registeredGuestTokenRefreshRequired, (user) => ({ ...user, registeredGuestTokenRefreshRequired: true }))
    .addCase(registeredGuestTokenRefreshClearRequired, withoutRefreshRequired)
    .addCase(rescheduleRegisteredGuestTokenRefresh, withoutRefreshRequired)
    .addCase(registeredGuestTokenRefreshSuccess, (user, { payload }) =>
      withoutRefreshRequired(mergeRecord(user, payload)),
    )
    .addMatcher(
      isAnyOf(loginSuccess, crewLoginSuccess, tokenVerifySuccess, refreshMyCruiseTokenSuccess, updateUserData),
      (stored, { user }) => mergeRecord(stored, user),
    )
    .addMatcher(isAnyOf(logoutSuccess, clearToken), () => initialState.account.user)
    .addMatcher(
      isAnyOf(getContactInfoSuccess, editContactInfoSuccess),
      (user, { contactInfo: { userInformation, emailAddress } }) => ({
        ...user,
        contactInfo: { ...userInformation, emailAddress },
      }),
    ),
);

/** Apart from `app.waiting`, which a start empties: the guest may sign out before it has ended. */
const isSigningOut = createReducer(initialState.account.isSigningOut, (builder) =>
  builder
    .addCase(startWaitingFor, (state, { name }) => state || name === logout.type)
    .addCase(doneWaitingFor, (state, { name }) => state && name !== logout.type),
);

const biometrics = createReducer(initialState.device.biometrics, (builder) =>
  builder
    .addCase(biometricsSetAvailable, (state, { available }) => ({ ...state, available }))
    .addCase(biometricsSetEnabled, (state, { enabled }) => ({ ...state, enabled })),
);

export const reducers = {
  account: { isSigningOut, ownid: ownidReducer, user: userReducer },
  app: { forgotPassword: forgotPasswordReducer, registration: registrationReducer },
  crew: crewReducers,
  device: { biometrics },
} satisfies Slices;
