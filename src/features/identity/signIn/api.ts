import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { redactCredentials } from "#core/redactCredentials";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { getCurrentApiRoot } from "#net/NetworkApi";
import { clearToken, loginFail, logout, logoutComplete, logoutSuccess, startLogin } from "#state/actions/account";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectAuthToken, selectIsSigningOut } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import type { UserRecord } from "#state/types/account";
import { processError } from "#ui/forms/processError";
import { biometricsSetEnabled } from "../actions";
import { deleteCrewCookies } from "../crew/crewCookies";
import {
  getTokenPath,
  replaceUnsendableLoginError,
  signInHeaders,
  signInPath,
  signInSuccessActions,
} from "../requests";
import { cancelGuestNotifications } from "./cancelGuestNotifications";

/** Logs the response to a failed login for the server operators. The log doesn't contain what the guest has entered. */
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

/** Signs in with an email address or a member number. */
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
  cancellingActions: signInSuccessActions,
  waitingIdentifier: WAITING_FOR.LOGIN,
  successActionCreator: (user: UserRecord, state, action, dependencies) =>
    dependencies.authSuccessProcessor(action, state, dependencies, action.values)(user),
  failureActionCreator: (failure, state, { values }) => {
    logLoginError(failure, state);
    const { email, username, password, failedReset } = values;
    if (failedReset) return formActions.stopSubmit(failedReset.form, { _error: failedReset.error });
    const error = replaceUnsendableLoginError(failure, "ZOVID-5001", email || username, password);
    // Only a login that is stored on the phone has a `username`. If that login is invalid, disable biometric login, so
    // that the form offers to store the next login.
    const isStoredLoginInvalid = !!username && isInvalidLoginError(error);
    return [
      loginFail(error, values.fromPasswordReset),
      isStoredLoginInvalid && biometricsSetEnabled(false, true),
      formActions.stopSubmit(FORM_NAMES.LOGIN, { _error: error }),
    ];
  },
});

const logoutEpic = createApiEpic({
  name: "logoutEpic",
  triggeringActions: [logout],
  type: "deleteJson",
  apiPath: (_action, state) => getTokenPath(selectAuthToken(state)),
  options: {
    // Ignore a second sign-out while one is running, but don't throttle sign-outs. `LogoutPage` sends one when it
    // opens, and waits for the result.
    filter: (_action, state) => !selectIsSigningOut(state),
    triggeredBy: "app",
    throttle: { time: 0 },
  },
  // Delete the cookies and notifications at the start, because the app may be closed before the response arrives.
  onStartEffect(_action, _state, { cancelAllLocalNotifications }) {
    deleteCrewCookies();
    cancelAllLocalNotifications();
  },
  successActionCreator: () => logoutSuccess(),
  failureActionCreator: () => clearToken(),
  onCompleteActionCreator: ({ payload }, _state, dependencies): Action[] => {
    cancelGuestNotifications(dependencies);
    const { target = "/landing", ...state } = payload ?? {};
    return [logoutComplete(), routerReplace(target, payload && state)];
  },
});

export const epics = [loginEpic, logoutEpic];
