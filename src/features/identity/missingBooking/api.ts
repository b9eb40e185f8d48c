import { createAction } from "@reduxjs/toolkit";
import { map } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ServerError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import {
  fetchBookingVoyageAction,
  getParty,
  getPrecruisePartyAction,
  linkBookingSuccess,
  loginSuccess,
  ssoLinkBookingAction,
  updateMissingBookingResults,
} from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { startScheduleRefresh } from "#state/actions/events";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { guestLeftPage, routerPush } from "#state/actions/router";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectAuthToken, selectContactInfo, selectPrincipal, selectUserDetails } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectIsSailing } from "#state/selectors/featureState";
import type { MissingBooking, UserRecord } from "#state/types/account";
import { checkForFidelioData, connectMissingBooking, findMissingBookingAction, linkBookingFailure } from "../actions";
import { openCardOfferOrPage } from "../openCardOfferOrPage";
import { getTokenPath, registrationPath } from "../requests";
import { selectLabels } from "../selectors";
import { labelOrMessage } from "./labelOrMessage";

const isOnShip = (state: RootState) => selectNetworkState(state) === NETWORK_STATES.SHIP;

/** Finds the people on a booking who have the entered date of birth. */
const findMissingBooking = createApiEpic({
  name: "findMissingBooking",
  triggeringActions: [findMissingBookingAction],
  apiPath: ({ bookingID = "", year, month, day }) =>
    fillPath("/guest/v1.0.0/companyCode/:companyCode/booking/:booking/birthdate/:birthDate", {
      companyCode: FLEET_CODE,
      booking: bookingID.trim().toUpperCase(),
      birthDate: [year, month, day].join(""),
    }),
  apiOptions: { headers: mobileHeaders },
  // Cancel the search when the guest leaves the page. A late response would navigate away from the next page.
  cancellingActions: [guestLeftPage],
  options: { triggeredBy: "guest" },
  successActionCreator: (people: MissingBooking[]) => [
    updateMissingBookingResults(people),
    routerPush("/account/bookings/missing/connect"),
  ],
  failureActionCreator: (_error, state, { form = FORM_NAMES.MISSING_BOOKING }) =>
    formActions.stopSubmit(form, {
      _error: isOnShip(state) ? appMessages.noBookingFoundOnShip : appMessages.noBookingFoundOffShip,
    }),
});

const linkBookingPath = `${registrationPath}/mycruise/linkBooking`;

/**
 * Loads the party if the linked booking has given the guest an id on a ship. The app reads the dates of the voyage from
 * the party, e.g. to find out whether the voyage begins today.
 */
const loadPartyOfNewPassenger = ({ principal }: UserRecord, state: RootState) =>
  principal !== selectPrincipal(state) && getParty();

const hasBooking = ({ details }: UserRecord, number?: string) =>
  !!details?.bookings?.some(({ bookingNumber }) => bookingNumber === number);

/**
 * Links a booking to the account after the guest has confirmed their name. Navigates only if the guest is still on the
 * page.
 */
const connectMissingBookingEpic = createApiEpic({
  name: "connectMissingBookingEpic",
  triggeringActions: [connectMissingBooking],
  type: "postJson",
  apiPath: linkBookingPath,
  apiOptions: ({ user }, state) => {
    const { birthDate, bookingNumber, countryCode, email, firstName, lastName, postalCode } = user;
    const body = {
      authenticationToken: selectAuthToken(state),
      birthDate,
      bookingNumber,
      countryCode,
      email: selectContactInfo(state).emailAddress || selectUserDetails(state).userName || email,
      firstName,
      lastName,
      postalCode,
    };
    return { headers: mobileJsonHeaders, body };
  },
  lostReply: ({ user }, state, { getJson }) =>
    getJson(getTokenPath(selectAuthToken(state))).pipe(
      map((response) => hasBooking(response as UserRecord, user.bookingNumber) && (response as UserRecord)),
    ),
  successActionCreator: (response: UserRecord, state, action) => [
    linkBookingSuccess(response),
    // Load the new voyage here, because nothing else does so while the guest is ashore. The home page needs the
    // itinerary. Security photos and purchases need the booking's guests.
    getPreCruiseItineraryAction(),
    fetchBookingVoyageAction(),
    getPrecruisePartyAction(),
    loadPartyOfNewPassenger(response, state),
    // Load the plans that already exist for the voyage, e.g. because another guest on the booking has made them. On
    // board, the schedule contains them. Before the voyage, the purchases do.
    startScheduleRefresh(),
    fetchPurchasesAction(),
    ...(isStillOnTriggerPage(action, state) ? openCardOfferOrPage(state, "/account/bookings/") : []),
  ],
  failureActionCreator: (error, state, action) => {
    const { secondaryStatusCode } = error.data ?? (error as ServerError);
    // While the guest is ashore, a label from the content service can replace the message for this error.
    const mayHaveLabel = secondaryStatusCode === "Zovid-4001" && !isOnShip(state);
    const message = mayHaveLabel
      ? labelOrMessage(selectLabels(state), "bookingError", appMessages.bookingError)
      : appMessages.bookingError;
    if (!isStillOnTriggerPage(action, state)) return openErrorToastMessage(message.defaultMessage);
    return [
      routerPush("/account/bookings/missing"),
      formActions.stopSubmit(FORM_NAMES.MISSING_BOOKING, { _error: message }),
    ];
  },
});

/**
 * Links the next booking to the account in the background. The response contains the guest's id in the ship's hotel
 * system.
 */
const checkForFidelioDataEpic = createApiEpic({
  name: "checkForFidelioDataEpic",
  triggeringActions: [appStart, appResume, checkForFidelioData, loginSuccess],
  type: "postJson",
  apiPath: linkBookingPath,
  apiOptions: (_action, state) => {
    const { birthDate, countryCode, userName, firstName, lastName, postalCode } = selectUserDetails(state);
    const body = {
      authenticationToken: selectAuthToken(state),
      birthDate,
      bookingNumber: selectNextBooking(state)?.bookingNumber,
      countryCode,
      email: userName,
      firstName,
      lastName,
      postalCode,
    };
    return { headers: mobileJsonHeaders, body };
  },
  options: {
    filter: (_action, state) => {
      const { firstName, lastName, userName, birthDate, countryCode, postalCode } = selectUserDetails(state);
      const isComplete = firstName && lastName && userName && birthDate && countryCode && postalCode;
      const isAshore = selectNetworkState(state) === NETWORK_STATES.CLOUD && !selectIsSailing(state);
      return !!isComplete && isAshore && !!selectAuthToken(state) && !!selectNextBooking(state);
    },
    triggeredBy: "app",
    throttle: { time: TIME_CONSTANTS.THIRTY_MINUTES_MS },
  },
  waitingIdentifier: checkForFidelioData.type,
  successActionCreator: (response: UserRecord, state) => [
    linkBookingSuccess(response),
    loadPartyOfNewPassenger(response, state),
  ],
  failureActionCreator: (error) => linkBookingFailure(error),
});

const ssoLinkBookingActionSuccess = createAction<unknown>("user/ssoLinkBookingActionSuccess");
const ssoLinkBookingActionFailure = createAction<unknown>("user/ssoLinkBookingActionFailure");

const ssoLinkBooking = createApiEpic({
  name: "ssoLinkBooking",
  triggeringActions: [ssoLinkBookingAction],
  type: "postJson",
  apiPath: fillPath("/authentication/v2.0.0/companyCode/:fleetCode/ssoLinkBooking", { fleetCode: FLEET_CODE }),
  apiOptions: (_action, state) => ({
    headers: mobileJsonHeaders,
    body: {
      booking: selectNextBooking(state)?.bookingNumber,
      ssoToken: state.account.user.registeredGuestToken,
    },
  }),
  options: { triggeredBy: "app" },
  successActionCreator: (response: unknown) => ssoLinkBookingActionSuccess(response),
  failureActionCreator: (error) => ssoLinkBookingActionFailure(error),
});

export const epics = [findMissingBooking, connectMissingBookingEpic, checkForFidelioDataEpic, ssoLinkBooking];
