import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import {
  getParty,
  refreshMyCruiseTokenAction,
  refreshToken,
  tokenVerifySuccess,
  verifyMyCruiseConnectionAction,
  verifyTokenAndRefetchUserData,
} from "#state/actions/account";
import { appResume, appStart, updateFeatureState } from "#state/actions/app";
import { startScheduleRefresh } from "#state/actions/events";
import { updateNetworkState } from "#state/actions/network";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import {
  authTypeFull,
  selectAuthToken,
  selectAuthType,
  selectHasNewPrincipal,
  selectIsSigningOut,
  selectTollardId,
  selectUserDetails,
} from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import type { UserRecord } from "#state/types/account";
import {
  invalidAuthTokenDetected,
  myCruiseConnected,
  refreshMyCruiseTokenSuccess,
  refreshRegisteredGuestTokenAction,
  registeredGuestTokenRefreshSuccess,
  syncUserDataAction,
  syncUserDataFailure,
  syncUserDataSuccess,
  tokenVerifyFailure,
  verifyToken,
} from "./actions";
import { getTokenPath, registrationPath, signInSuccessActions, verifyEmailPath } from "./requests";

/** Response statuses that indicate an invalid token. */
const REJECTED_TOKEN_STATUSES: (number | undefined)[] = [401, 403, 404];

/**
 * Actions that store newer tokens. They cancel a running token request, because its response contains the old tokens, or
 * says that they are invalid.
 */
const newTokenActions = [...signInSuccessActions, registeredGuestTokenRefreshSuccess, refreshMyCruiseTokenSuccess];

const verifyTokenEpic = createApiEpic({
  name: "verifyTokenEpic",
  triggeringActions: [appStart, appResume, updateNetworkState, updateFeatureState, verifyToken],
  apiPath: (_action, state) => getTokenPath(selectAuthToken(state)),
  apiOptions: { withNulls: true },
  options: {
    filter: (_action, state) => {
      const network = selectNetworkState(state);
      const isConnected = network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD;
      // Don't check the token during a sign-out, because it may already be invalid.
      return isConnected && !!selectAuthToken(state) && !selectIsSigningOut(state);
    },
    // A sign-in dispatches several of the triggering actions, but one request is enough.
    throttle: { time: TIME_CONSTANTS.ONE_SECOND_MS },
  },
  cancellingActions: newTokenActions,
  waitingIdentifier: verifyToken.type,
  successActionCreator: (user: UserRecord, state) => [
    tokenVerifySuccess(user),
    getParty(),
    // The schedule can only be loaded with the guest's id on the ship, which may not have been known until now.
    selectHasNewPrincipal(state, user) && startScheduleRefresh(),
  ],
  failureActionCreator: (error) => [
    tokenVerifyFailure(error),
    REJECTED_TOKEN_STATUSES.includes(error.status) && invalidAuthTokenDetected(),
  ],
});

/** Signs the guest in again with the saved token after the stored state was reset. */
const verifyTokenResetStateEpic = createApiEpic({
  name: "verifyTokenResetStateEpic",
  triggeringActions: [verifyTokenAndRefetchUserData],
  apiPath: ({ token }) => getTokenPath(token),
  apiOptions: { withNulls: true },
  options: {
    filter: ({ token }) => !!token,
    // If the app starts offline, wait for a connection. If the guest signs out before that, the request is never sent.
    delayWhen: ({ token }, state) => {
      const network = selectNetworkState(state);
      return (network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD) && selectAuthToken(state) === token;
    },
  },
  successActionCreator: (user: UserRecord, state, action, dependencies) =>
    dependencies.authSuccessProcessor(action, state, dependencies)(user),
});

/**
 * Checks whether the ship has a new id (`principal`) for the guest. If so, updates the user, the party and the
 * schedule.
 */
const refreshTokenEpic = createApiEpic({
  name: "refreshTokenEpic",
  triggeringActions: [refreshToken],
  type: "putJson",
  apiPath: (_action, state) => fillPath("/authentication/v2.0.0/refresh/:token", { token: selectAuthToken(state) }),
  apiOptions: { withNulls: true },
  options: {
    filter: (_action, state) => selectNetworkState(state) === NETWORK_STATES.SHIP && !!selectAuthToken(state),
    triggeredBy: "app",
  },
  cancellingActions: newTokenActions,
  successActionCreator: (user: UserRecord, _state, { principal }) =>
    user.principal === principal
      ? []
      : [tokenVerifySuccess(user), getParty(), !!user.principal && startScheduleRefresh()],
});

/**
 * Makes the server create new tokens for the account. The token check that follows loads them.
 * `refreshUserCruiseBookings` sends the same request to load the bookings.
 */
const syncUserData = createApiEpic({
  name: "syncUserData",
  triggeringActions: [syncUserDataAction, updateNetworkState],
  type: "putJson",
  apiPath: (_action, state) =>
    fillPath(`${registrationPath}/syncUserData/tollardId/:id`, { id: selectTollardId(state) }),
  apiOptions: { headers: mobileHeaders },
  options: {
    filter: (_action, state) =>
      selectNetworkState(state) !== NETWORK_STATES.PENDING &&
      selectAuthType(state) === authTypeFull &&
      !!selectTollardId(state) &&
      !selectIsSigningOut(state),
    triggeredBy: "app",
  },
  cancellingActions: newTokenActions,
  successActionCreator: (response: unknown) => [syncUserDataSuccess(response), verifyToken()],
  failureActionCreator: (error) => [syncUserDataFailure({ error }), error.status === 401 && invalidAuthTokenDetected()],
});

/** Request that returns new tokens, both for the account pages and for the brand's website. */
const tokenRefreshRequest = {
  type: "postJson",
  apiPath: fillPath("/authentication/v2.0.0/companyCode/:companyCode/myCruiseRefresh", { companyCode: FLEET_CODE }),
  apiOptions: ({ payload }: { payload: { password: string } }, state: RootState) => ({
    headers: mobileJsonHeaders,
    body: { key: selectUserDetails(state).userName, secret: payload.password, priorToken: selectAuthToken(state) },
    withNulls: true,
  }),
} as const;

/** Renews the tokens with the password that the guest has entered in `TokenRefreshDialog`. */
const refreshRegisteredGuestToken = createApiEpic({
  ...tokenRefreshRequest,
  name: "refreshRegisteredGuestToken",
  triggeringActions: [refreshRegisteredGuestTokenAction],
  successActionCreator: (user: UserRecord, state, _action, { getIntl }) => [
    registeredGuestTokenRefreshSuccess(user),
    openSuccessToastMessage(getIntl(state).formatMessage(appMessages.tokenRefreshSuccess)),
  ],
  failureActionCreator: (error) => formActions.stopSubmit(FORM_NAMES.SECURITY_PASSWORD, { _error: error }),
});

/** Renews the tokens with the password that the guest has entered in the dialog of `withMyCruiseVerification`. */
const refreshMyCruiseToken = createApiEpic({
  ...tokenRefreshRequest,
  name: "refreshMyCruiseToken",
  triggeringActions: [refreshMyCruiseTokenAction],
  successActionCreator: (user: UserRecord) => refreshMyCruiseTokenSuccess(user),
  failureActionCreator: (_error, state, _action, { getIntl }) =>
    openErrorToastMessage(getIntl(state).formatMessage(appMessages.unableToVerifyAccount)),
});

/** Checks whether the guest's account can be reached. Any successful response counts, whatever its content. */
const verifyMyCruiseConnection = createApiEpic({
  name: "verifyMyCruiseConnection",
  triggeringActions: [verifyMyCruiseConnectionAction],
  apiPath: verifyEmailPath,
  apiOptions: (_action, state) => ({
    headers: mobileHeaders,
    searchParams: { email: selectUserDetails(state).userName ?? "" },
  }),
  // Right after a sign-out, a page that is still open may trigger this check. Skip it, because there is no user name to
  // send.
  options: { acceptsNoContent: true, filter: (_action, state) => !!selectUserDetails(state).userName },
  successActionCreator: () => myCruiseConnected(true),
  failureActionCreator: () => myCruiseConnected(false),
});

export const calls = [
  verifyTokenEpic,
  verifyTokenResetStateEpic,
  refreshTokenEpic,
  syncUserData,
  refreshRegisteredGuestToken,
  refreshMyCruiseToken,
  verifyMyCruiseConnection,
];
