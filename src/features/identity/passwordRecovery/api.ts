import { isAnyOf } from "@reduxjs/toolkit";
import { filter, map, mergeMap } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { loginFail, loginSuccess, startLogin } from "#state/actions/account";
import { guestLeftPage, routerPush } from "#state/actions/router";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  chooseResetOption,
  clearCurrentQuestion,
  populateSecurityQuestions,
  resetNewPassword,
  saveForgotPasswordEmail,
  sendAnswer,
  submitForgotPasswordEmail,
  updateCurrentQuestion,
  verifyForgotPasswordEmail,
} from "../actions";
import { mayHaveSucceeded, rememberFailure } from "../mayHaveSucceeded";
import { registrationPath, signInSuccessActions, verifyEmailPath } from "../requests";
import { RESET_OPTIONS } from "./resetOptions";
import { selectForgotPasswordEmail } from "./selectors";

const accountPath = `${registrationPath}/mycruise`;

/**
 * Actions that cancel a request when the guest leaves the page. Otherwise, a late response would navigate away from the
 * next page.
 */
const guestLeftPageActions = [guestLeftPage];

const openResetOptions = (email: string) => [
  saveForgotPasswordEmail(email),
  routerPush("/forgotPassword/resetOptions"),
];

/**
 * Triggers the request that checks whether the email address has an account. LKQ's servers don't support this check, so
 * LKQ's guests go straight to the reset options.
 */
const forgotPasswordEmailEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(submitForgotPasswordEmail.match),
    mergeMap(({ payload }) =>
      FLEET_CODE === "LKQ" ? openResetOptions(payload) : [verifyForgotPasswordEmail(payload)],
    ),
  );

/** Checks whether the email address has an account. If not, the form shows an error. */
const verifyEmailEpic = createApiEpic({
  name: "verifyEmailEpic",
  triggeringActions: [verifyForgotPasswordEmail],
  apiPath: verifyEmailPath,
  apiOptions: ({ payload }) => ({ headers: mobileHeaders, searchParams: { email: payload } }),
  cancellingActions: guestLeftPageActions,
  options: { triggeredBy: "guest" },
  waitingIdentifier: WAITING_FOR.GET_EMAIL,
  successActionCreator: ({ verified }: { verified?: boolean }, _state, { payload }) =>
    verified
      ? openResetOptions(payload)
      : formActions.stopSubmit(FORM_NAMES.GET_EMAIL, { _error: appMessages.unverifiedEmailEntered }),
  failureActionCreator: (error) => formActions.stopSubmit(FORM_NAMES.GET_EMAIL, { _error: error }),
});

type SecurityQuestions = RootState["app"]["forgotPassword"]["userSecurityQuestions"];

interface ResetOptionResponse {
  data?: { emailOption?: unknown; securityOption?: { securityQuestions?: SecurityQuestions } };
}

/** Requests an email with instructions, or the security questions that the guest chose during registration. */
const choosePasswordResetOption = createApiEpic({
  name: "choosePasswordResetOption",
  triggeringActions: [chooseResetOption],
  type: "postJson",
  apiPath: `${accountPath}/resetPasswordOption`,
  apiOptions: ({ valueIndex }, state) => {
    const useEmail = Number(valueIndex) === RESET_OPTIONS.EMAIL;
    const body = { email: selectForgotPasswordEmail(state), useEmail, useSecurityQuestion: !useEmail };
    return { headers: mobileJsonHeaders, body };
  },
  cancellingActions: guestLeftPageActions,
  waitingIdentifier: WAITING_FOR.SEND_RESET_PREFERENCES,
  successActionCreator: ({ data }: ResetOptionResponse) =>
    data?.emailOption
      ? routerPush("/forgotPassword/requestReceived")
      : [
          clearCurrentQuestion(),
          populateSecurityQuestions(data?.securityOption?.securityQuestions ?? []),
          routerPush("/forgotPassword/questions"),
        ],
  failureActionCreator: (error) => formActions.stopSubmit(FORM_NAMES.PASSWORD_RESET_OPTIONS, { _error: error }),
});

/**
 * Sends the answer to a security question. If the answer is wrong, the next question is shown. If the server hasn't
 * responded, the question and the typed answer stay.
 */
const sendSecurityAnswer = createApiEpic({
  name: "sendSecurityAnswer",
  triggeringActions: [sendAnswer],
  type: "postJson",
  apiPath: `${accountPath}/verifySecurityQuestion`,
  apiOptions: ({ answer, code, email }) => ({ headers: mobileJsonHeaders, body: { answer, code, email } }),
  cancellingActions: guestLeftPageActions,
  waitingIdentifier: WAITING_FOR.SEND_SECURITY_ANSWER,
  successActionCreator: ({ data }: { data?: unknown }) => routerPush("/forgotPassword/reset", { data }),
  failureActionCreator: (error) => [
    !!error.status && updateCurrentQuestion(),
    !!error.status && formActions.clearFields(FORM_NAMES.SECURITY_QUESTIONS, ["answer"], { keepSubmitErrors: true }),
    formActions.stopSubmit(FORM_NAMES.SECURITY_QUESTIONS, { _error: error }),
  ],
});

/** Sets a new password, and then signs the guest in with it. */
const resetPassword = createApiEpic({
  name: "resetPassword",
  triggeringActions: [resetNewPassword],
  type: "postJson",
  apiPath: `${accountPath}/resetPassword`,
  apiOptions: ({ resetPasswordInfo: { email, resetCode, newPassword } }) => ({
    headers: mobileJsonHeaders,
    body: { email, resetCode, newPassword },
  }),
  cancellingActions: signInSuccessActions,
  waitingIdentifier: WAITING_FOR.RESET_PASSWORD,
  successActionCreator: (_reply, _state, { resetPasswordInfo: { email, newPassword } }) => [
    startLogin({ email, password: newPassword, fromPasswordReset: true }),
    clearCurrentQuestion(),
  ],
  failureActionCreator: (error, state, action) => {
    const { email, form, newPassword, resetCode } = action.resetPasswordInfo;
    const request = `password of ${email} by ${resetCode}`;
    rememberFailure(request, error);
    // The server may have set the password, although the response was lost. Find out by signing in with it. If that
    // fails, too, the form shows the error of the reset.
    return mayHaveSucceeded(request)
      ? startLogin({ email, password: newPassword, fromPasswordReset: true, failedReset: { form, error } })
      : toSubmitErrorAction(action, state, form, error);
  },
});

/**
 * Opens the next page after the sign-in with a new password: a success message, or the login page with the error. If the
 * guest has left the password recovery, shows a toast instead.
 */
const passwordResetLoginRedirectEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(loginSuccess, loginFail)),
    filter(({ fromPasswordReset }) => fromPasswordReset === true),
    map((action) => {
      const isSignedIn = loginSuccess.match(action);
      if (!/^\/forgotPassword\b/i.test(state$.value.router.location?.pathname ?? "")) {
        return isSignedIn
          ? openSuccessToastMessage(appMessages.signedYouIn.defaultMessage)
          : openErrorToastMessage(appMessages.genericLoginError.defaultMessage);
      }
      return isSignedIn
        ? routerPush("/forgotPassword/success")
        : routerPush("/login", { emailAddress: selectForgotPasswordEmail(state$.value), error: action.error });
    }),
  );

export const epics = [
  forgotPasswordEmailEpic,
  verifyEmailEpic,
  choosePasswordResetOption,
  sendSecurityAnswer,
  resetPassword,
  passwordResetLoginRedirectEpic,
];
