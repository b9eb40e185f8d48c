import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { redactCredentials } from "#core/redactCredentials";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { getCurrentApiRoot } from "#net/NetworkApi";
import {
  clearToken,
  getParty,
  loginFail,
  logout,
  logoutComplete,
  logoutSuccess,
  refreshMyCruiseTokenAction,
  refreshToken,
  startLogin,
  tokenVerifySuccess,
  verifyMyCruiseConnectionAction,
  verifyTokenAndRefetchUserData,
} from "#state/actions/account";
import { appResume, appStart, updateFeatureState } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import {
  authTypeFull,
  selectAuthToken,
  selectAuthType,
  selectIsSigningOut,
  selectTollardId,
  selectUserDetails,
} from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import type { UserRecord } from "#state/types/account";
import { processError } from "#ui/forms/processError";
import {
  biometricsSetEnabled,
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
import { deleteCrewCookies } from "./crew/crewCookies";
import {
  getTokenPath,
  registrationPath,
  replaceUnsendableLoginError,
  signInHeaders,
  signInPath,
  signInSuccessActions,
  verifyEmailPath,
} from "./requests";
import { cancelGuestNotifications } from "./signIn/cancelGuestNotifications";

/** For those who look after the servers. What the guest typed went out in headers and isn't in it. */
function logLoginError(error: ApiError, state: RootState) {
  const { status, statusText, data, url, headers } = error;
  const { mdcKey, secondaryStatusCode, message, optionalData } = data ?? {};
  const details = {
    platform: "app",
    network: selectNetworkState(state),
    apiRoot: getCurrentApiRoot() ?? "unknown",
    response: { status, statusText, body: { mdcKey, secondaryStatusCode, message, optionalData }, url, headers },
  };
  console.error("Login error details:", redactCredentials(details));
}

const isInvalidLoginError = (error: ApiError) => {
  const { error: text } = processError(error, { formName: FORM_NAMES.LOGIN }) ?? {};
  return typeof text === "object" && text.id === appMessages.invalidLogin.id;
};

/** By e-mail address, or by member number. */
const loginEpic = createApiEpic({
  name: "loginEpic",
  triggeringActions: [startLogin],
  type: "postJson",
  apiPath: signInPath,
  apiOptions: ({ values }) => ({
    headers: {
      ...signInHeaders,
      key: values.email?.trim() || (values.username ?? ""),
      passphrase: values.password ?? "",
    },
    withNulls: true,
  }),
  waitingIdentifier: WAITING_FOR.LOGIN,
  successActionCreator: (user: UserRecord, state, action, dependencies) =>
    dependencies.authSuccessProcessor(action, state, dependencies, action.values)(user),
  failureActionCreator: (failure, state, { values }) => {
    logLoginError(failure, state);
    const { email, username, password, failedReset } = values;
    if (failedReset) return formActions.stopSubmit(failedReset.form, { _error: failedReset.error });
    const error = replaceUnsendableLoginError(failure, "ZOVID-5001", email || username, password);
    return [
      loginFail(error, values.fromPasswordReset),
      // The phone keeps a login that is of no use any more: the form offers to keep the one that the guest types.
      !!username && isInvalidLoginError(error) && biometricsSetEnabled(false),
      formActions.stopSubmit(FORM_NAMES.LOGIN, { _error: error }),
    ];
  },
});

/** Statuses with which the server says that the token is worth nothing any more. */
const REJECTED_TOKEN_STATUSES: (number | undefined)[] = [401, 403, 404];

const verifyTokenEpic = createApiEpic({
  name: "verifyTokenEpic",
  triggeringActions: [appStart, appResume, updateNetworkState, updateFeatureState, verifyToken],
  apiPath: (_action, state) => getTokenPath(selectAuthToken(state)),
  apiOptions: { withNulls: true },
  options: {
    filter: (_action, state) => {
      const network = selectNetworkState(state);
      const isConnected = network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD;
      // A guest who is signing out needn't hear that the token is worth nothing any more.
      return isConnected && !!selectAuthToken(state) && !selectIsSigningOut(state);
    },
    // One sign-in sets off several of the triggers.
    throttle: { time: TIME_CONSTANTS.ONE_SECOND_MS },
  },
  cancellingActions: signInSuccessActions,
  waitingIdentifier: verifyToken.type,
  successActionCreator: (user: UserRecord) => [tokenVerifySuccess(user), getParty()],
  failureActionCreator: (error) => [
    tokenVerifyFailure(error),
    REJECTED_TOKEN_STATUSES.includes(error.status) && invalidAuthTokenDetected(),
  ],
});

/** Signs the guest in again from the token that was kept when the state was emptied. */
const verifyTokenResetStateEpic = createApiEpic({
  name: "verifyTokenResetStateEpic",
  triggeringActions: [verifyTokenAndRefetchUserData],
  apiPath: ({ token }) => getTokenPath(token),
  apiOptions: { withNulls: true },
  options: {
    filter: ({ token }) => !!token,
    // A start without a connection asks once there is one, unless the guest has signed out by then.
    delayWhen: ({ token }, state) => {
      const network = selectNetworkState(state);
      return (network === NETWORK_STATES.SHIP || network === NETWORK_STATES.CLOUD) && selectAuthToken(state) === token;
    },
  },
  successActionCreator: (user: UserRecord, state, action, dependencies) =>
    dependencies.authSuccessProcessor(action, state, dependencies)(user),
});

/** The ship may know the guest under another id by now. */
const refreshTokenEpic = createApiEpic({
  name: "refreshTokenEpic",
  triggeringActions: [refreshToken],
  type: "putJson",
  apiPath: (_action, state) => fillPath("/authentication/v2.0.0/refresh/:token", { token: selectAuthToken(state) }),
  apiOptions: { withNulls: true },
  options: {
    filter: (_action, state) => selectNetworkState(state) === NETWORK_STATES.SHIP && !!selectAuthToken(state),
  },
  cancellingActions: signInSuccessActions,
  successActionCreator: (user: UserRecord, _state, { principal }) =>
    user.principal === principal ? [] : [tokenVerifySuccess(user), getParty()],
});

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
  },
  successActionCreator: (response: unknown) => [syncUserDataSuccess(response), verifyToken()],
  failureActionCreator: (error) => [syncUserDataFailure({ error }), error.status === 401 && invalidAuthTokenDetected()],
});

/** The same request gives new tokens for the account pages and for the brand's web site. */
const tokenRefreshRequest = {
  type: "postJson",
  apiPath: fillPath("/authentication/v2.0.0/companyCode/:companyCode/myCruiseRefresh", { companyCode: FLEET_CODE }),
  apiOptions: ({ payload }: { payload: { password: string } }, state: RootState) => ({
    headers: mobileJsonHeaders,
    body: { key: selectUserDetails(state).userName, secret: payload.password, priorToken: selectAuthToken(state) },
    withNulls: true,
  }),
} as const;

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

const refreshMyCruiseToken = createApiEpic({
  ...tokenRefreshRequest,
  name: "refreshMyCruiseToken",
  triggeringActions: [refreshMyCruiseTokenAction],
  successActionCreator: (user: UserRecord) => refreshMyCruiseTokenSuccess(user),
  failureActionCreator: (_error, state, _action, { getIntl }) =>
    openErrorToastMessage(getIntl(state).formatMessage(appMessages.unableToVerifyAccount)),
});

/** Any good answer counts, whatever it says. */
const verifyMyCruiseConnection = createApiEpic({
  name: "verifyMyCruiseConnection",
  triggeringActions: [verifyMyCruiseConnectionAction],
  apiPath: verifyEmailPath,
  apiOptions: (_action, state) => ({
    headers: mobileHeaders,
    searchParams: { email: selectUserDetails(state).userName ?? "" },
  }),
  // A page that is still open just after the sign-out asks for nobody.
  options: { acceptsNoContent: true, filter: (_action, state) => !!selectUserDetails(state).userName },
  successActionCreator: () => myCruiseConnected(true),
  failureActionCreator: () => myCruiseConnected(false),
});

const logoutEpic = createApiEpic({
  name: "logoutEpic",
  triggeringActions: [logout],
  type: "deleteJson",
  apiPath: (_action, state) => getTokenPath(selectAuthToken(state)),
  options: {
    // One at a time, but none is left out: its page waits for the end.
    filter: (_action, state) => !selectIsSigningOut(state),
    throttle: { time: 0 },
  },
  // Not only at the end: the phone may be put away before.
  onStartEffect: deleteCrewCookies,
  successActionCreator: () => logoutSuccess(),
  failureActionCreator: () => clearToken(),
  onCompleteActionCreator: ({ payload }, _state, dependencies): Action[] => {
    cancelGuestNotifications(dependencies);
    const { target = "/landing", ...state } = payload ?? {};
    return [logoutComplete(), routerReplace(target, payload && state)];
  },
});

export const calls = [
  loginEpic,
  verifyTokenEpic,
  verifyTokenResetStateEpic,
  refreshTokenEpic,
  syncUserData,
  refreshRegisteredGuestToken,
  refreshMyCruiseToken,
  verifyMyCruiseConnection,
  logoutEpic,
];
