import { createAction, isAnyOf } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction, toErrorPayload } from "../createFlatAction";
import type {
  ContactInfoResponse,
  CreditsAndDeposits,
  ItineraryDayRecord,
  MissingBooking,
  PartyMember,
  UserRecord,
} from "../types/account";
import type { ForceOption } from "./ForceOption";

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

export const startLogin = createFlatAction(ACTION_TYPES.START_LOGIN, (values: LoginValues) => ({ values }));
export const loginSuccess = createFlatAction(
  ACTION_TYPES.LOGIN_SUCCESS,
  (user: UserRecord, fromPasswordReset = false, isOwnId = false) => ({ user, fromPasswordReset, isOwnId }),
);
export const loginFail = createFlatAction(ACTION_TYPES.LOGIN_FAIL, (error: unknown, fromPasswordReset?: boolean) => ({
  error,
  fromPasswordReset,
}));

export const registerUserSuccess = createFlatAction(ACTION_TYPES.REGISTER_USER_SUCCESS, (isOwnId = false) => ({
  isOwnId,
}));
export const registerUserError = createFlatAction(ACTION_TYPES.REGISTER_USER_ERROR, toErrorPayload);

/** `target` is the route to open afterwards; the rest becomes that route's state. */
export const logout = createAction<{ target?: string; [state: string]: unknown } | undefined>("logout");
export const logoutSuccess = createAction(ACTION_TYPES.LOGOUT_SUCCESS);
/** The former guest's data are gone from the device. */
export const logoutComplete = createAction("logout/complete");

export const clearToken = createFlatAction(ACTION_TYPES.CLEAR_TOKEN);
/** From the first of these to the last the guest is leaving: what was asked for him or her must not be answered any more. */
export const isSignOutAction = isAnyOf(logout, logoutSuccess, clearToken);
export const verifyTokenAndRefetchUserData = createFlatAction(
  ACTION_TYPES.VERIFY_TOKEN_AND_REFETCH_USER_DATA,
  (token?: string) => ({ token }),
);
export const refreshToken = createFlatAction(ACTION_TYPES.REFRESH_TOKEN, (principal?: string) => ({ principal }));
export const tokenVerifySuccess = createFlatAction(ACTION_TYPES.TOKEN_VERIFY_SUCCESS, (user: UserRecord) => ({ user }));
export const refreshMyCruiseTokenAction = createAction<{ password: string }>("account/user/refreshMyCruiseToken");

export const refreshUserData = createAction<ForceOption>("account/user/refreshUserData");
export const updateUserData = createFlatAction(ACTION_TYPES.UPDATE_USER_DATA, (user: UserRecord) => ({ user }));

export const getParty = createAction<ForceOption>("account/user/getParty");
export const getPartySuccess = createFlatAction(
  ACTION_TYPES.GET_PARTY_SUCCESS,
  (party: PartyMember[], principal?: string) => ({ party, principal }),
);
export const getPartyFail = createFlatAction(ACTION_TYPES.GET_PARTY_FAIL, toErrorPayload);
export const getPrecruisePartyAction = createAction<ForceOption>("account/user/getPrecruiseParty");
export const getPrecruisePartySuccess = createAction<PartyMember[]>("account/user/getPrecruisePartySuccess");
export const getUserItinerarySuccess = createFlatAction(
  ACTION_TYPES.GET_USER_ITINERARY_SUCCESS,
  (itinerary: ItineraryDayRecord[]) => ({ itinerary }),
);
export const resetItinerary = createAction("account/resetItinerary");

export const getBoardingPassAction = createFlatAction(
  ACTION_TYPES.GET_BOARDING_PASS,
  (bookingID?: string, countryCode?: string) => ({ bookingID, countryCode }),
);

export const getSurveyUrl = createFlatAction(
  ACTION_TYPES.GET_SURVEY_URL,
  (tollardId: string, voyageId: string, bookingId: string) => ({ tollardId, voyageId, bookingId }),
);

export const verifyMyCruiseConnectionAction = createFlatAction(ACTION_TYPES.VERIFY_MY_CRUISE_CONNECTION);

/** Who travels under the next booking. */
export const fetchBookingVoyageAction = createAction<ForceOption>("fetchBookingVoyageAction");
/** The next booking joins the guest's single sign-on, which the outside questionnaire asks for. */
export const ssoLinkBookingAction = createAction("user/ssoLinkBookingAction");

export const linkBookingSuccess = createFlatAction(ACTION_TYPES.LINK_BOOKING_SUCCESS, (response: UserRecord) => ({
  response,
}));
export const updateMissingBookingResults = createFlatAction(
  ACTION_TYPES.UPDATE_MISSING_BOOKING_RESULTS,
  (results: MissingBooking[] | null) => ({ results }),
);

export const refreshContactInfo = createFlatAction(ACTION_TYPES.REFRESH_CONTACT_INFO);
export const editContactInfoSuccess = createFlatAction(
  ACTION_TYPES.EDIT_CONTACT_INFO_SUCCESS,
  (contactInfo: ContactInfoResponse) => ({ contactInfo }),
);

export const fetchFccSuccess = createFlatAction(ACTION_TYPES.FETCH_FCC_SUCCESS, (result: CreditsAndDeposits) => ({
  result,
}));
