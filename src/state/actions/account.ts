import { createAction, isAnyOf } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { plainCreator, withError } from "../plainCreator";
import type {
  BoardingPass,
  ContactInfo,
  ContactReply,
  CreditsAndDeposits,
  DigitalKeycard,
  GuestTokens,
  ItineraryDayRecord,
  MissingBooking,
  PartyMember,
  Statement,
  UserRecord,
} from "../shapes/account";
import type { Force } from "./Force";

export interface LoginValues {
  email?: string;
  /** In place of the e-mail address, from the sign-in that the phone keeps. */
  username?: string;
  password?: string;
  enableBiometrics?: boolean;
  fromPasswordReset?: boolean;
  /** The reset of the password failed like this, but may have been done: only this sign-in can tell. */
  failedReset?: { form: string; error: unknown };
}

/** What the passwordless service's widget hands over, and how the sign-in goes on. */
interface OwnIdOptions {
  isOwnId?: boolean;
  [option: string]: unknown;
}

export const startLogin = plainCreator(ACTION_TYPES.START_LOGIN, (values: LoginValues) => ({ values }));
/** By key card; cabin and birth date are the secret. */
export const loginSimple = createAction<{ form: string; key: string; secret: string }>("login/simple");
export const loginOwnId = createAction(
  "login/ownId",
  (form: string, ownIdData: Record<string, unknown>, type?: string, options?: OwnIdOptions) => ({
    payload: { form, ownIdData, options, type },
  }),
);
export const loginSuccess = plainCreator(
  ACTION_TYPES.LOGIN_SUCCESS,
  (user: UserRecord, fromPasswordReset = false, isOwnId = false) => ({ user, fromPasswordReset, isOwnId }),
);
export const loginFail = plainCreator(ACTION_TYPES.LOGIN_FAIL, (error: unknown, fromPasswordReset?: boolean) => ({
  error,
  fromPasswordReset,
}));
export const validateKeyCardAction = createAction<{ form: string; resBoardCC: string }>("validate/keyCard");

/** `target` is the route to open afterwards; the rest becomes that route's state. */
export const logout = createAction<{ target?: string; [state: string]: unknown } | undefined>("logout");
export const logoutSuccess = createAction(ACTION_TYPES.LOGOUT_SUCCESS);
/** The former guest's data are gone from the device. */
export const logoutComplete = createAction("logout/complete");

export const clearToken = plainCreator(ACTION_TYPES.CLEAR_TOKEN);
/** From the first of these to the last the guest is leaving: what was asked for him or her must not be answered any more. */
export const signsOut = isAnyOf(logout, logoutSuccess, clearToken);
export const invalidAuthTokenDetected = plainCreator(ACTION_TYPES.INVALID_AUTH_TOKEN_DETECTED);
export const verifyTokenAndRefetchUserData = plainCreator(
  ACTION_TYPES.VERIFY_TOKEN_AND_REFETCH_USER_DATA,
  (token?: string) => ({ token }),
);
export const refreshToken = plainCreator(ACTION_TYPES.REFRESH_TOKEN, (principal?: string) => ({ principal }));
export const verifyToken = createAction<Force>("account/user/verifyToken");
export const tokenVerifySuccess = plainCreator(ACTION_TYPES.TOKEN_VERIFY_SUCCESS, (user: UserRecord) => ({ user }));
export const tokenVerifyFailure = createAction<unknown>("account/user/tokenVerifyFailure");
export const refreshMyCruiseTokenAction = createAction<{ password: string }>("account/user/refreshMyCruiseToken");
export const refreshMyCruiseTokenSuccess = plainCreator(
  ACTION_TYPES.REFRESH_MY_CRUISE_TOKEN_SUCCESS,
  (user: GuestTokens) => ({ user }),
);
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
export const rescheduleRegisteredGuestTokenRefresh = createAction(
  "account/user/rescheduleRegisteredGuestTokenRefresh",
  (delay: number = TIME_CONSTANTS.FIFTEEN_MINUTES_MS) => ({ payload: { delay } }),
);
export const syncUserDataAndVerifyToken = createAction("syncUserDataAndVerifyToken");
export const syncUserDataAndVerifyTokenSuccess = createAction("syncUserDataAndVerifyTokenSuccess");
export const syncUserDataAndVerifyTokenFailure = createAction<unknown>("syncUserDataAndVerifyTokenFailure");

export const refreshUserData = createAction<Force>("account/user/refreshUserData");
export const syncUserDataAction = createAction<Force>("account/user/syncUserData");
export const syncUserDataSuccess = createAction<unknown>("account/user/syncUserDataSuccess");
export const syncUserDataFailure = createAction(
  "account/user/syncUserDataFailure",
  ({ error }: { error: unknown }) => ({ payload: error, error: true }),
);
export const updateUserData = plainCreator(ACTION_TYPES.UPDATE_USER_DATA, (user: UserRecord) => ({ user }));
/** Whether the ship's hotel system knows the guest by now. */
export const checkForFidelioData = plainCreator(ACTION_TYPES.CHECK_FOR_FIDELIO_DATA);

export const getParty = createAction<Force>("account/user/getParty");
export const getPartySuccess = plainCreator(
  ACTION_TYPES.GET_PARTY_SUCCESS,
  (party: PartyMember[], principal?: string) => ({ party, principal }),
);
export const getPartyFail = plainCreator(ACTION_TYPES.GET_PARTY_FAIL, withError);
export const getPrecruisePartyAction = createAction<Force>("account/user/getPrecruiseParty");
export const getPrecruisePartySuccess = createAction<PartyMember[]>("account/user/getPrecruisePartySuccess");
export const getPrecruisePartyFailure = createAction<unknown>("account/user/getPrecruisePartyFailure");
export const getUserItinerarySuccess = plainCreator(
  ACTION_TYPES.GET_USER_ITINERARY_SUCCESS,
  (itinerary: ItineraryDayRecord[]) => ({ itinerary }),
);
export const getUserItineraryFailure = plainCreator(ACTION_TYPES.GET_USER_ITINERARY_FAILURE, withError);
export const resetItinerary = createAction("account/resetItinerary");

export const getBoardingPassAction = plainCreator(
  ACTION_TYPES.GET_BOARDING_PASS,
  (bookingID?: string, countryCode?: string) => ({ bookingID, countryCode }),
);
export const getBoardingPassSuccess = plainCreator(
  ACTION_TYPES.GET_BOARDING_PASS_SUCCESS,
  (boardingPass?: BoardingPass[]) => ({ boardingPass }),
);
export const getBoardingPassFailure = plainCreator(ACTION_TYPES.GET_BOARDING_PASS_FAILURE, withError);

export const getSurveyUrl = plainCreator(
  ACTION_TYPES.GET_SURVEY_URL,
  (tollardId: string, voyageId: string, bookingId: string) => ({ tollardId, voyageId, bookingId }),
);
/** Without an address the booking's survey is forgotten. */
export const getSurveyUrlSuccess = plainCreator(
  ACTION_TYPES.GET_SURVEY_URL_SUCCESS,
  (surveyUrl?: string, bookingId?: string) => ({ surveyUrl, bookingId }),
);

export const verifyMyCruiseConnectionAction = plainCreator(ACTION_TYPES.VERIFY_MY_CRUISE_CONNECTION);
export const startMyCruiseConnectionPolling = plainCreator(ACTION_TYPES.START_MYCRUISE_CONNECTION_POLLING);
export const stopMyCruiseConnectionPolling = plainCreator(ACTION_TYPES.STOP_MYCRUISE_CONNECTION_POLLING);
export const myCruiseConnected = plainCreator(ACTION_TYPES.MY_CRUISE_CONNECTED, (connected: boolean) => ({
  connected,
}));

/** Who travels under the next booking. */
export const fetchBookingVoyageAction = createAction<Force>("fetchBookingVoyageAction");
/** The next booking joins the guest's single sign-on, which the outside questionnaire asks for. */
export const ssoLinkBookingAction = createAction("user/ssoLinkBookingAction");

export const linkBookingSuccess = plainCreator(ACTION_TYPES.LINK_BOOKING_SUCCESS, (response: UserRecord) => ({
  response,
}));
export const linkBookingFailure = plainCreator(ACTION_TYPES.LINK_BOOKING_FAILURE, withError);
type MissingBookingSearch = Partial<Record<"bookingID" | "day" | "form" | "month" | "year", string>>;
export const findMissingBookingAction = plainCreator(
  ACTION_TYPES.FIND_MISSING_BOOKING,
  (search: MissingBookingSearch) => pick(search, "bookingID", "day", "form", "month", "year"),
);
export const updateMissingBookingResults = plainCreator(
  ACTION_TYPES.UPDATE_MISSING_BOOKING_RESULTS,
  (results: MissingBooking[] | null) => ({ results }),
);
export const connectMissingBooking = plainCreator(ACTION_TYPES.CONNECT_MISSING_BOOKING, (user: MissingBooking) => ({
  user,
}));

export const refreshContactInfo = plainCreator(ACTION_TYPES.REFRESH_CONTACT_INFO);
export const getContactInfoSuccess = plainCreator(
  ACTION_TYPES.GET_CONTACT_INFO_SUCCESS,
  (contactInfo: ContactReply) => ({ contactInfo }),
);
/** As the guest enters them. */
export type ContactValues = Partial<
  Record<Exclude<keyof ContactInfo, "emailAddress" | "zip"> | "email" | "postalCode", string>
>;
/** With `logout` the guest signs in anew afterwards: the e-mail address is the user name. */
export const editContactInfo = createAction(
  "editContactInfo",
  (contactInfo: ContactValues, { logout: withLogout }: { logout?: boolean } = {}) => ({
    payload: contactInfo,
    meta: { logout: withLogout },
  }),
);
export const editContactInfoSuccess = plainCreator(
  ACTION_TYPES.EDIT_CONTACT_INFO_SUCCESS,
  (contactInfo: ContactReply) => ({ contactInfo }),
);
export const editEmergencyContactInfo = plainCreator(
  ACTION_TYPES.EDIT_EMERGENCY_CONTACT_INFO,
  (newContactInfo: Record<string, unknown>) => ({ newContactInfo }),
);

export const fetchFcc = plainCreator(ACTION_TYPES.FETCH_FCC);
export const fetchFccSuccess = plainCreator(ACTION_TYPES.FETCH_FCC_SUCCESS, (result: CreditsAndDeposits) => ({
  result,
}));

export const loadInvoice = createAction<Force>("account/loadInvoice");
export const loadPastInvoice = createAction(
  "account/loadPastInvoice",
  (bookingId: string, tollardId: string, force = true) => ({ payload: { bookingId, tollardId, force } }),
);
export const updateInvoice = plainCreator(ACTION_TYPES.UPDATE_INVOICE, (statement: Statement) => ({ statement }));
export const clearInvoice = plainCreator(ACTION_TYPES.CLEAR_INVOICE);
export const statementError = plainCreator(ACTION_TYPES.STATEMENT_ERROR, withError);
export const getStatementPdfAction = createAction<{ bookingNumber: string; tollardId: string }>(
  "statement/getStatementPdf",
);

export const fetchDigitalKeycard = createAction("fetchDigitalKeycard");
export const fetchDigitalKeycardSuccess = createAction<DigitalKeycard>("digitalKeycard/fetchDigitalKeycardSuccess");
