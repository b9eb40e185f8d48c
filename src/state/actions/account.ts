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
  /** Replaces `email` if the phone has stored the guest's credentials. */
  username?: string;
  password?: string;
  enableBiometrics?: boolean;
  fromPasswordReset?: boolean;
  /**
   * Error from a password reset that may have succeeded anyway. If the sign-in with the new password fails, too, the
   * form shows this error.
   */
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

/** `target` is the route to open after the sign-out. The other fields become that route's state. */
export const logout = createAction<{ target?: string; [state: string]: unknown } | undefined>("logout");
export const logoutSuccess = createAction(ACTION_TYPES.LOGOUT_SUCCESS);
/** Dispatched when the previous guest's data has been removed from the device. */
export const logoutComplete = createAction("logout/complete");

export const clearToken = createFlatAction(ACTION_TYPES.CLEAR_TOKEN);
/**
 * Whether the action belongs to a sign-out. These actions cancel the guest's running requests so that late responses
 * have no effect.
 */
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
  (bookingID?: string, options: { countryCode?: string; force?: boolean } = {}) => ({ bookingID, ...options }),
);

export const getSurveyUrl = createFlatAction(
  ACTION_TYPES.GET_SURVEY_URL,
  (tollardId: string, voyageId: string, bookingId: string) => ({ tollardId, voyageId, bookingId }),
);

export const verifyMyCruiseConnectionAction = createFlatAction(ACTION_TYPES.VERIFY_MY_CRUISE_CONNECTION);

/** Loads the passengers on the guest's next booking. */
export const fetchBookingVoyageAction = createAction<ForceOption>("fetchBookingVoyageAction");
/** Adds the next booking to the guest's single sign-on account, which the external questionnaire requires. */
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
