import type { Action } from "@reduxjs/toolkit";
import { filter, map } from "rxjs";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { toTitleCase } from "#core/text";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { loginFail, registerUserError, registerUserSuccess } from "#state/actions/account";
import { locationChanged } from "#state/actions/app";
import { guestLeftPage, routerPush } from "#state/actions/router";
import { refreshShip } from "#state/actions/ship";
import { openInfoToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import type { UserRecord } from "#state/types/account";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  getJsonError,
  getSecretQuestionsAction,
  keyCardScan,
  registerUserAction,
  registerUserMultiAuthAction,
  saveFidelioId,
  updateSecretQuestions,
} from "../actions";
import { mayHaveSucceeded, rememberFailure } from "../mayHaveSucceeded";
import { openCardOfferOrPage } from "../openCardOfferOrPage";
import { registrationPath, signInSuccessActions } from "../requests";
import { toAnalyticsError } from "../toAnalyticsError";
import { buildRegistrationBody } from "./buildRegistrationBody";
import { selectSecretQuestionOptions } from "./selectors";
import { shouldKeepRegistrationForm } from "./shouldKeepRegistrationForm";

const FORM_NAME = FORM_NAMES.REGISTRATION;

type RegisterUserAction = ReturnType<typeof registerUserAction | typeof registerUserMultiAuthAction>;

/**
 * Whether the guest is still on the registration pages, or on a page that they link to. If not, a late response must not
 * navigate away from the current page.
 */
const isStillRegistering = ({ router }: RootState) => shouldKeepRegistrationForm(router.location?.pathname ?? "");

function signInNewGuest(
  user: UserRecord,
  state: RootState,
  action: RegisterUserAction,
  dependencies: EpicDependencies,
): Action[] {
  const isOwnId = registerUserMultiAuthAction.match(action) && !!action.values.ownIdData;
  const name = toTitleCase(user.details?.firstName);
  return [
    ...dependencies.authSuccessProcessor(action, state, dependencies, { isOwnId })(user),
    formActions.destroy(FORM_NAME),
    registerUserSuccess(isOwnId),
    ...(isStillRegistering(state)
      ? openCardOfferOrPage(state, "/")
      : [openSuccessToastMessage(intl.formatMessage(appMessages.successfulRegistration, { name }))]),
  ];
}

const ACCOUNT_EXISTS = "ZOVID-2013";
/** Error codes for a registration that created the account, but couldn't sign the guest in. */
const REGISTERED_WITHOUT_SIGN_IN_CODES: unknown[] = ["ZOVID-5151", "ZOVID-5001", "ZOVID-5014"];

function registerUserFailure(error: ApiError, state: RootState, action: RegisterUserAction) {
  const { form: submittedForm, values } = action;
  const { secondaryStatusCode } = error.data ?? (error as ApiError["data"]) ?? {};
  const emailAddress = String(values.username ?? "")
    .trim()
    .toLowerCase();
  // An earlier attempt may have created the account, although its response was lost.
  const request = `account of ${emailAddress}`;
  rememberFailure(request, error);
  const isAccountAlreadyCreated = mayHaveSucceeded(request) && secondaryStatusCode === ACCOUNT_EXISTS;
  if (isAccountAlreadyCreated || REGISTERED_WITHOUT_SIGN_IN_CODES.includes(secondaryStatusCode)) {
    return [
      formActions.destroy(FORM_NAME),
      loginFail(error, false),
      isStillRegistering(state)
        ? routerPush("/login", { emailAddress, error: appMessages.loginToComplete })
        : openInfoToastMessage(appMessages.loginToComplete.defaultMessage),
    ];
  }
  if (values.ownIdData) logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_USER_REGISTER_FAILURE, toAnalyticsError(error));
  return [
    // Both steps show the form's error, so the guest may have gone back to the first one.
    isStillRegistering(state)
      ? formActions.stopSubmit(submittedForm, { _error: error })
      : toSubmitErrorAction(action, state, submittedForm, error),
    registerUserError(error),
  ];
}

/** Options that both kinds of registration share. */
const registrationRequest = {
  type: "postJson",
  cancellingActions: signInSuccessActions,
  successActionCreator: signInNewGuest,
  failureActionCreator: registerUserFailure,
} as const;

/** Registers a guest with a password. */
const registerUser = createApiEpic({
  ...registrationRequest,
  name: "registerUser",
  triggeringActions: [registerUserAction],
  apiPath: registrationPath,
  apiOptions: ({ values }, { app }) => ({
    headers: mobileJsonHeaders,
    body: buildRegistrationBody(values, app.registration),
  }),
  waitingIdentifier: WAITING_FOR.REGISTER_USER,
});

/** Registers a guest with a password or a passkey. */
const registerUserMultiAuth = createApiEpic({
  ...registrationRequest,
  name: "registerUserMultiAuth",
  triggeringActions: [registerUserMultiAuthAction],
  apiPath: `${registrationPath}/multiAuth`,
  apiOptions: ({ values }, { app }) => ({
    headers: mobileJsonHeaders,
    body: buildRegistrationBody(values, app.registration, true),
  }),
  waitingIdentifier: WAITING_FOR.REGISTER_USER_MULTI_AUTH,
});

const questionsPath = `${registrationPath}/mycruise/questions`;

const getSecretQuestions = createApiEpic({
  name: "getSecretQuestions",
  triggeringActions: [getSecretQuestionsAction, refreshShip],
  apiPath: questionsPath,
  apiOptions: { headers: mobileHeaders },
  // This throttle ends when a request fails, so the guest can retry right away.
  options: { throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
  waitingIdentifier: getSecretQuestionsAction.type,
  successActionCreator: (questions: RootState["app"]["registration"]["secretQuestions"], state) => [
    // Remove the error that was shown when the questions couldn't be loaded.
    !selectSecretQuestionOptions(state).length && formActions.clearSubmitErrors(FORM_NAME),
    updateSecretQuestions(questions),
  ],
  failureActionCreator: (error, state) => [
    getJsonError(error, questionsPath),
    // This request is repeated when the app returns to the foreground. If it fails then, show no error, because guests
    // can register with the stored questions.
    !selectSecretQuestionOptions(state).length &&
      formActions.stopSubmit(FORM_NAME, { _error: appMessages.somethingWentWrongWaitFiveMinutes }),
  ],
});

const ONBOARD_ACCOUNT_STEP_PATH = "/registration/onboard/step/0";

/**
 * Loads the id of the guest who owns the scanned key card. The ship already has this guest's name and date of birth, so
 * the registration form doesn't ask for them.
 */
const getFidelioIdFromCard = createApiEpic({
  name: "getFidelioIdFromCard",
  triggeringActions: [keyCardScan],
  apiPath: ({ code }) => fillPath("/guest/v1.0.0/user/id/:code", { code }),
  // Ignore the response if the guest has left the page, e.g. to register without a card.
  cancellingActions: [guestLeftPage],
  options: { triggeredBy: "guest" },
  waitingIdentifier: WAITING_FOR.KEYCARD_SCAN,
  // Each scan starts a new registration, because the card may belong to another guest.
  onStartActionCreator: () => formActions.destroy(FORM_NAME),
  successActionCreator: ({ id }: { id: string }) => [saveFidelioId(id), routerPush(ONBOARD_ACCOUNT_STEP_PATH)],
  failureActionCreator: (_error, state) => [
    // Create the form so that it can contain the error. The page that usually creates it isn't open yet.
    !state.form[FORM_NAME] && formActions.initialize(FORM_NAME, {}),
    formActions.stopSubmit(FORM_NAME, { _error: appMessages.keycardScanError }),
    routerPush(ONBOARD_ACCOUNT_STEP_PATH),
  ],
});

/**
 * Removes the registration form and its personal data when the guest leaves the registration pages. The form is kept
 * while the guest reads the terms of use.
 */
const clearRegistrationFormEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(locationChanged.match),
    filter(({ location }) => FORM_NAME in state$.value.form && !shouldKeepRegistrationForm(location.pathname)),
    map(() => formActions.destroy(FORM_NAME)),
  );

export const epics = [
  registerUser,
  registerUserMultiAuth,
  getSecretQuestions,
  getFidelioIdFromCard,
  clearRegistrationFormEpic,
];
