import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { pick } from "#core/records";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { RootState } from "#state/RootState";
import type {
  ContactInfo,
  ContactInfoResponse,
  GuestTokens,
  MissingBooking,
  PartyMember,
  UserRecord,
} from "#state/types/account";

/** Options for signing in with a passkey. They are passed on to `authSuccessProcessor`. */
interface OwnIdOptions {
  isOwnId?: boolean;
  [option: string]: unknown;
}

/** Signs in with a key card. `secret` is the cabin number and date of birth, e.g. "7042:1980-03-09". */
export const loginSimple = createAction<{ form: string; key: string; secret: string }>("login/simple");
export const loginOwnId = createAction(
  "login/ownId",
  (form: string, ownIdData: Record<string, unknown>, type?: string, options?: OwnIdOptions) => ({
    payload: { form, ownIdData, options, type },
  }),
);
export const validateKeyCardAction = createAction<{ form: string; resBoardCC: string }>("validate/keyCard");

export const invalidAuthTokenDetected = createFlatAction(ACTION_TYPES.INVALID_AUTH_TOKEN_DETECTED);
/** Checks whether the guest's sign-in is still valid, and loads the guest's record with the current tokens. */
export const verifyToken = createAction<ForceOption>("account/user/verifyToken");
export const tokenVerifyFailure = createAction<unknown>("account/user/tokenVerifyFailure");
export const refreshMyCruiseTokenSuccess = createFlatAction(
  ACTION_TYPES.REFRESH_MY_CRUISE_TOKEN_SUCCESS,
  (user: GuestTokens) => ({ user }),
);
/** Renews the account's tokens with the password that the guest has entered in `TokenRefreshDialog`. */
export const refreshRegisteredGuestTokenAction = createAction<{ password: string }>(
  "account/user/refreshRegisteredGuestToken",
);
export const registeredGuestTokenRefreshRequired = createAction("account/user/registeredGuestTokenRefreshRequired");
export const registeredGuestTokenRefreshClearRequired = createAction(
  "account/user/registeredGuestTokenRefreshClearRequired",
);
export const registeredGuestTokenRefreshSuccess = createAction<UserRecord>(
  "account/user/registeredGuestTokenRefreshSuccess",
);
/** Nothing dispatches this action. */
export const rescheduleRegisteredGuestTokenRefresh = createAction(
  "account/user/rescheduleRegisteredGuestTokenRefresh",
  (delay: number = TIME_CONSTANTS.FIFTEEN_MINUTES_MS) => ({ payload: { delay } }),
);
/** Dispatched when the registered guest's token has expired, but can be renewed without the guest's password. */
export const syncUserDataAndVerifyToken = createAction("syncUserDataAndVerifyToken");
export const syncUserDataAndVerifyTokenSuccess = createAction("syncUserDataAndVerifyTokenSuccess");
export const syncUserDataAndVerifyTokenFailure = createAction<unknown>("syncUserDataAndVerifyTokenFailure");

/** First step of `syncUserDataAndVerifyToken`. The second step is `verifyToken`. */
export const syncUserDataAction = createAction<ForceOption>("account/user/syncUserData");
export const syncUserDataSuccess = createAction<unknown>("account/user/syncUserDataSuccess");
export const syncUserDataFailure = createAction(
  "account/user/syncUserDataFailure",
  ({ error }: { error: unknown }) => ({ payload: error, error: true }),
);
/** Dispatched to check whether the guest has an id in the ship's hotel system yet. */
export const checkForFidelioData = createFlatAction(ACTION_TYPES.CHECK_FOR_FIDELIO_DATA);

export const startMyCruiseConnectionPolling = createFlatAction(ACTION_TYPES.START_MYCRUISE_CONNECTION_POLLING);
export const stopMyCruiseConnectionPolling = createFlatAction(ACTION_TYPES.STOP_MYCRUISE_CONNECTION_POLLING);
export const myCruiseConnected = createFlatAction(ACTION_TYPES.MY_CRUISE_CONNECTED, (connected: boolean) => ({
  connected,
}));

export const linkBookingFailure = createFlatAction(ACTION_TYPES.LINK_BOOKING_FAILURE, toErrorPayload);
type MissingBookingSearch = Partial<Record<"bookingID" | "day" | "form" | "month" | "year", string>>;
export const findMissingBookingAction = createFlatAction(
  ACTION_TYPES.FIND_MISSING_BOOKING,
  (search: MissingBookingSearch) => pick(search, "bookingID", "day", "form", "month", "year"),
);
export const connectMissingBooking = createFlatAction(ACTION_TYPES.CONNECT_MISSING_BOOKING, (user: MissingBooking) => ({
  user,
}));

export const getContactInfoSuccess = createFlatAction(
  ACTION_TYPES.GET_CONTACT_INFO_SUCCESS,
  (contactInfo: ContactInfoResponse) => ({ contactInfo }),
);
/** Form values for the guest's contact details. */
export type ContactFormValues = Partial<
  Record<Exclude<keyof ContactInfo, "emailAddress" | "zip"> | "email" | "postalCode", string>
>;
/** Saves contact details. The payload contains only the values that the guest has changed. */
export const editContactInfo = createAction<ContactFormValues>("editContactInfo");
/** Saves contact details. The payload contains all values, but `email` is empty if the address hasn't changed. */
export const updateContactInfoAction = createAction<ContactFormValues>("updateContactInfo");
export const editEmergencyContactInfo = createFlatAction(
  ACTION_TYPES.EDIT_EMERGENCY_CONTACT_INFO,
  (newContactInfo: Record<string, unknown>) => ({ newContactInfo }),
);

export const fetchFcc = createFlatAction(ACTION_TYPES.FETCH_FCC);

export const biometricsSetAvailable = createFlatAction(ACTION_TYPES.BIOMETRICS_SET_AVAILABLE, (available: boolean) => ({
  available,
}));
export const biometricsSetEnabled = createFlatAction(
  ACTION_TYPES.BIOMETRICS_SET_ENABLED,
  (enabled: boolean, isStoredLoginRejected?: boolean) => ({ enabled, isStoredLoginRejected }),
);
export const biometricsSetFingerprintDbChanged = createFlatAction(
  ACTION_TYPES.BIOMETRICS_SET_FINGERPRINT_DB_CHANGED,
  (changed: boolean) => ({ changed }),
);

const storePassword = createFlatAction(ACTION_TYPES.BIOMETRICS_STORE_PASSWORD, (form: string, password: string) => ({
  form,
  password,
}));
/** Stores the password on the phone for biometric login. Call it as `biometricsStorePassword(form)(password)`. */
export const biometricsStorePassword = Object.assign(
  (form: string) => (password: string) => storePassword(form, password),
  { type: storePassword.type, match: storePassword.match },
);
/** Signs in with the password that is stored on the phone. The phone first asks for the guest's fingerprint or face. */
export const biometricsRetrievePassword = createFlatAction(
  ACTION_TYPES.BIOMETRICS_RETREIVE_PASSWORD,
  (prompt: string) => ({
    prompt,
  }),
);
export const biometricsKeyDelete = createFlatAction(ACTION_TYPES.BIOMETRICS_KEY_DELETE, (key: string) => ({ key }));

export const biometricsKeyDeleteResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_DELETE_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_DELETE_FAILURE,
});
export const biometricsKeyHasResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_HAS_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_HAS_FAILURE,
});
export const biometricsKeySaveResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_SAVE_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_SAVE_FAILURE,
});
export const biometricsKeyVerifyResult = (ok: boolean, value?: string) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_VERIFY_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_VERIFY_FAILURE,
  value,
});

export const crewLoadUsersSuccess = createFlatAction(ACTION_TYPES.CREW_LOAD_USERS_SUCCESS, (users: PartyMember[]) => ({
  users,
}));

const meta = { form: FORM_NAMES.CREW_GUEST_PASSWORD_RESET };
export const crewGuestPasswordReset = createAction("crew/guestPasswordReset", (email: string) => ({
  payload: { email },
  meta,
}));
export const crewGuestPasswordResetFailure = createAction("crew/guestPasswordResetFailure", (error: unknown) => ({
  payload: { error },
  meta,
}));
export const crewGuestPasswordResetSuccess = createAction(
  "crew/guestPasswordResetSuccess",
  (confirmationResetCode: string) => ({ payload: { confirmationResetCode }, meta }),
);

/**
 * Dispatched when the security questions couldn't be loaded. No reducer or epic uses this action. It only appears in
 * the log of actions.
 */
export const getJsonError = createFlatAction(ACTION_TYPES.GET_JSON_ERROR, (error: unknown, apiPath: string) => ({
  apiPath,
  error,
}));

type SubmittedValues = Record<string, unknown>;

/** Registers a guest with a password. */
export const registerUserAction = createFlatAction(
  ACTION_TYPES.REGISTER_USER,
  (form: string, values: SubmittedValues) => ({
    form,
    values,
  }),
);
/** Registers a guest with a password or a passkey. */
export const registerUserMultiAuthAction = createFlatAction(
  ACTION_TYPES.REGISTER_USER_MULTI_AUTH,
  (form: string, values: SubmittedValues) => ({ form, values }),
);
export const getSecretQuestionsAction = createFlatAction(ACTION_TYPES.GET_SECRET_QUESTIONS);
export const updateSecretQuestions = createFlatAction(
  ACTION_TYPES.UPDATE_SECRET_QUESTIONS,
  (questions: RootState["app"]["registration"]["secretQuestions"]) => ({ questions }),
);
export const saveFidelioId = createFlatAction(ACTION_TYPES.SAVE_FIDELIO_ID, (fidelioId: string) => ({ fidelioId }));
/** Dispatched when the guest has scanned a key card. `code` is the content of the card's barcode. */
export const keyCardScan = createFlatAction(ACTION_TYPES.KEYCARD_SCAN, (code: string) => ({ code }));

/** Starts password recovery for the email address that the guest has entered. */
export const submitForgotPasswordEmail = createAction<string>(ACTION_TYPES.GET_EMAIL);
export const verifyForgotPasswordEmail = createAction<string>(ACTION_TYPES.VERIFY_ACCOUNT_EMAIL);
export const saveForgotPasswordEmail = createFlatAction(ACTION_TYPES.SAVE_EMAIL, (email: string) => ({ email }));
/** `valueIndex` is one of `RESET_OPTIONS`. Radio buttons pass it as a string. */
export const chooseResetOption = createFlatAction(ACTION_TYPES.CHOOSE_RESET_OPTIONS, (valueIndex: number | string) => ({
  valueIndex,
}));
export const populateSecurityQuestions = createFlatAction(
  ACTION_TYPES.POPULATE_SECURITY_QUESTIONS,
  (questions: RootState["app"]["forgotPassword"]["userSecurityQuestions"]) => ({ questions }),
);
/** Shows the next security question. */
export const updateCurrentQuestion = createFlatAction(ACTION_TYPES.UPDATE_CURRENT_QUESTION);
/** Goes back to the first security question. */
export const clearCurrentQuestion = createFlatAction(ACTION_TYPES.CLEAR_CURRENT_QUESTION);
export const sendAnswer = createFlatAction(
  ACTION_TYPES.SEND_ANSWER,
  (answer: string, code: string | undefined, email: string) => ({ answer, code, email }),
);
export const resetNewPassword = createFlatAction(
  ACTION_TYPES.RESET_NEW_PASSWORD,
  (resetPasswordInfo: { email: string; form: string; newPassword: string; resetCode?: string }) => ({
    resetPasswordInfo,
  }),
);
