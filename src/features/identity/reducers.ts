import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { removeNulls } from "#core/removeNulls";
import { formActions } from "#forms/formActions";
import {
  clearToken,
  editContactInfoSuccess,
  getPartySuccess,
  getPrecruisePartySuccess,
  linkBookingSuccess,
  loginSuccess,
  logoutSuccess,
  tokenVerifySuccess,
  updateUserData,
} from "#state/actions/account";
import {
  crewLoginSuccess,
  crewPopulateUserSchedule,
  getAdditionalCrewPartySuccess,
  getCrewPartySuccess,
} from "#state/actions/crew";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { SliceReducers } from "#state/SliceReducers";
import type { AccountUser, UserRecord } from "#state/types/account";
import {
  biometricsSetAvailable,
  biometricsSetEnabled,
  clearCurrentQuestion,
  crewLoadUsersSuccess,
  getContactInfoSuccess,
  invalidAuthTokenDetected,
  myCruiseConnected,
  populateSecurityQuestions,
  refreshMyCruiseTokenSuccess,
  registeredGuestTokenRefreshClearRequired,
  registeredGuestTokenRefreshRequired,
  registeredGuestTokenRefreshSuccess,
  rescheduleRegisteredGuestTokenRefresh,
  saveFidelioId,
  saveForgotPasswordEmail,
  updateCurrentQuestion,
  updateSecretQuestions,
} from "./actions";
import { guestExcursions } from "./crew/guestExcursions";
import { toCrewUserOptions } from "./crew/toCrewUserOptions";
import { ownidReducer } from "./passwordless/enrollment";

/**
 * Merges a user record from the server into the stored user. Missing or null tokens and roles don't replace the stored
 * ones. Bookings are left out, because they have their own slice. The ship stays the same, because the stored voyage
 * belongs to it. Only the booking sync changes the ship, with `updateUserData`.
 */
function mergeUserRecord(stored: AccountUser, { details, ...record }: UserRecord): AccountUser {
  const shipCode = stored.shipCode ?? record.shipCode;
  const token = record.token ?? stored.token;
  const user = { ...stored, ...record, token, shipCode, roles: record.roles ?? stored.roles };
  if (!details) return user;
  const { bookings, ...storedDetails } = details;
  return { ...user, details: removeNulls(storedDetails) };
}

const clearTokenRefreshRequired = ({ registeredGuestTokenRefreshRequired: _, ...user }: AccountUser): AccountUser =>
  user;

export const userReducer = createReducer(initialState.account.user, (builder) =>
  builder
    // A new token means a new sign-in, so remove the flag that was set for the previous token. The account pages set
    // the flag again if the guest has no account tokens. The first matcher below stores the new token.
    .addCase(loginSuccess, (user, { user: { token } }) =>
      token === user.token ? user : clearTokenRefreshRequired(user),
    )
    .addCase(getPartySuccess, (user, { party }) => ({ ...user, party }))
    .addCase(getPrecruisePartySuccess, (user, { payload }) => ({ ...user, partyPrecruise: payload }))
    .addCase(invalidAuthTokenDetected, (user) => ({ ...user, invalidAuthTokenDetected: true }))
    .addCase(linkBookingSuccess, (user, { response }) => ({ ...user, principal: response.principal ?? user.principal }))
    .addCase(myCruiseConnected, (user, { connected }) => ({ ...user, myCruiseConnection: connected }))
    .addCase(registeredGuestTokenRefreshRequired, (user) => ({ ...user, registeredGuestTokenRefreshRequired: true }))
    .addCase(registeredGuestTokenRefreshClearRequired, clearTokenRefreshRequired)
    .addCase(rescheduleRegisteredGuestTokenRefresh, clearTokenRefreshRequired)
    .addCase(registeredGuestTokenRefreshSuccess, (user, { payload }) =>
      clearTokenRefreshRequired(mergeUserRecord(user, payload)),
    )
    .addCase(updateUserData, (stored, { user }) => ({
      ...mergeUserRecord(stored, user),
      shipCode: user.shipCode ?? stored.shipCode,
    }))
    .addMatcher(
      isAnyOf(loginSuccess, crewLoginSuccess, tokenVerifySuccess, refreshMyCruiseTokenSuccess),
      (stored, { user }) => mergeUserRecord(stored, user),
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

const biometrics = createReducer(initialState.device.biometrics, (builder) =>
  builder
    .addCase(biometricsSetAvailable, (state, { available }) => ({ ...state, available }))
    .addCase(biometricsSetEnabled, (state, { enabled, isStoredLoginRejected }) => ({
      ...state,
      enabled,
      isStoredLoginRejected,
    })),
);

/** Data for the registration form. `fidelioId` comes from a scanned key card and is only valid for one registration. */
const registration = createReducer(initialState.app.registration, (builder) =>
  builder
    .addCase(updateSecretQuestions, (state, { questions }) => ({ ...state, secretQuestions: questions }))
    .addCase(saveFidelioId, (state, { fidelioId }) => ({ ...state, fidelioId }))
    // This also runs when another form is removed, but no other form is open during a registration.
    .addMatcher(isAnyOf(loginSuccess, formActions.destroy), (state) => {
      state.fidelioId = null;
    }),
);

/** Limits the index to the last question. Returns -1 if there are no questions. */
const clampQuestionIndex = (questions: RootState["app"]["forgotPassword"]["userSecurityQuestions"], index: number) =>
  Math.min(questions.length - 1, index);

const forgotPassword = createReducer(initialState.app.forgotPassword, (builder) =>
  builder
    .addCase(populateSecurityQuestions, (state, { questions }) => ({
      ...state,
      userSecurityQuestions: questions,
      currentQuestion: clampQuestionIndex(questions, 0),
    }))
    .addCase(saveForgotPasswordEmail, (state, { email }) => ({ ...state, email }))
    .addCase(updateCurrentQuestion, (state) => {
      state.currentQuestion = clampQuestionIndex(state.userSecurityQuestions, state.currentQuestion + 1);
    })
    .addCase(clearCurrentQuestion, (state) => {
      state.currentQuestion = clampQuestionIndex(state.userSecurityQuestions, 0);
    }),
);

const crewUsers = createReducer(initialState.crew.users, (builder) =>
  builder.addCase(crewLoadUsersSuccess, (_, action) => toCrewUserOptions(action.users)),
);

const selectedUsers = createReducer(initialState.crew.selectedUsers, (builder) =>
  builder
    .addCase(crewLoginSuccess, () => initialState.crew.selectedUsers)
    .addCase(getCrewPartySuccess, (_, { party, principal }) => ({
      primaryUser: party,
      additionalUsers: [],
      principal,
    }))
    .addCase(getAdditionalCrewPartySuccess, (state, { party }) => ({
      ...state,
      additionalUsers: [...state.additionalUsers, ...party],
    })),
);

const userSchedule = createReducer(initialState.crew.userSchedule, (builder) =>
  builder
    .addCase(crewLoginSuccess, () => initialState.crew.userSchedule)
    .addCase(getCrewPartySuccess, () => initialState.crew.userSchedule)
    .addCase(crewPopulateUserSchedule, (_, { schedule }) => ({
      guestExcursions: guestExcursions(schedule),
      loaded: true,
    })),
);

export const reducers = {
  account: { ownid: ownidReducer, user: userReducer },
  app: { forgotPassword, registration },
  crew: { users: crewUsers, selectedUsers, userSchedule },
  device: { biometrics },
} satisfies SliceReducers;
