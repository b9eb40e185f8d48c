import type { Action } from "@reduxjs/toolkit";
import { logEpic } from "#core/loggers";
import { settings } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { parseDateUtc } from "#core/time";
import { isNativePlatform } from "#native/bridge";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { loginSuccess, tokenVerifySuccess } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectContactInfo, selectTollardId, selectUserDetails } from "#state/selectors/account";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { instantCreditApplicationActions, instantCreditOffersActions } from "#state/slices/instantCredit";
import { vovodivsModalActions } from "#state/slices/modals";
import {
  fetchInstantCreditSession,
  type InstantCreditSession,
  instantCreditStarted,
  startInstantCredit,
  submitInstantCreditForm,
} from "./actions";
import { selectCreditCardApplication, selectMorrickId } from "./selectors";
import { trackCardOfferError } from "./trackCardOfferError";

/**
 * Always false, because no brand offers the partner's credit card yet. The calls below are ready for the first brand
 * that does. Until then, they send no requests.
 */
const isCardOfferEnabled = () => false;

const selectBookedShip = (state: RootState) =>
  state.fleet.shipData[selectNextBooking(state)?.shipCode ?? state.ship.code ?? ""];

/** Returns the request body for a credit card application: the guest's data, the voyage and the offer. */
function buildApplicationBody(state: RootState, offerId: string) {
  const { firstName, lastName } = selectUserDetails(state);
  const {
    addressLine1,
    addressLine2,
    city,
    state: province,
    zip,
    emailAddress,
    phoneNumber,
  } = selectContactInfo(state);
  const booking = selectNextBooking(state);
  const lastDay = parseDateUtc(booking?.itineraryEndDate);
  return {
    tollardId: selectTollardId(state),
    shipName: selectBookedShip(state)?.displayName?.replaceAll(" ", "").toUpperCase(),
    endDate: lastDay.isValid ? lastDay.toFormat("MM/dd/yyyy") : undefined,
    guestId: selectMorrickId(state),
    firstName,
    lastName,
    address: { addressLine1, addressLine2, city, state: province, zip },
    email: emailAddress,
    phoneNumber,
    bookingNumber: booking?.bookingNumber,
    application: "ONBOARD",
    sessionState: "mobile",
    offerId,
  };
}

/**
 * Sends the guest's data for the credit card application to the operator's server. With the session code from the
 * response, the app then opens `InstantCreditRedirectPage`.
 */
const startInstantCreditRedirect = createApiEpic({
  name: "startInstantCreditRedirect",
  triggeringActions: [startInstantCredit],
  type: "postJsonAem",
  apiPath: "/vovodiv/postin/onboard",
  apiOptions: ({ payload }, state) => ({ body: buildApplicationBody(state, payload) }),
  options: {
    filter: isCardOfferEnabled,
    // The request contains the guest's address and the ship's name, so wait for both. `fetchedContact` is also true if
    // the address couldn't be loaded.
    delayWhen: (_action, state) =>
      !selectIsWaitingForAny(state, ["GET_CONTACT_INFO"]) &&
      selectCreditCardApplication(state).fetchedContact &&
      !!selectBookedShip(state)?.displayName,
  },
  successActionCreator: (session: string, state, { payload: offer }) => {
    const redirectPage = `/vovodivs-card/redirect?${new URLSearchParams({ session, offer })}`;
    if (!isNativePlatform()) {
      logEpic("webapp vovodivs redirect");
      return [instantCreditStarted(), routerPush(redirectPage)];
    }
    const host = selectNetworkState(state) === NETWORK_STATES.SHIP ? settings.SHIP_BASE : settings.CLOUD_SERVER;
    const redirectUrl = `https://${host.replace(/^\w+:\/\//, "")}/#${redirectPage}`;
    return [instantCreditStarted(), instantCreditApplicationActions.setRedirectStatus(redirectUrl)];
  },
  failureActionCreator: (error, state, { payload }) => {
    trackCardOfferError("encryption", error, payload, state);
    return [vovodivsModalActions.setModalState(true), instantCreditApplicationActions.setError(true)];
  },
});

/**
 * Loads the guest's signed data for the card partner. `submitInstantCreditForm` then submits it to the partner's site.
 */
const submitVovodivFormData = createApiEpic({
  name: "submitVovodivFormData",
  triggeringActions: [fetchInstantCreditSession],
  type: "getJsonAem",
  apiPath: ({ payload }) => fillPath("/vovodiv/postin/session?session=:sessionCode", { sessionCode: payload.session }),
  options: { filter: isCardOfferEnabled },
  successActionCreator: (response: InstantCreditSession, _state, { payload }) => [
    // The store also accepts thunks, but the type of `successActionCreator` only allows plain actions.
    submitInstantCreditForm({ response, offerId: payload.offer }) as unknown as Action,
  ],
  failureActionCreator: (error) => {
    logEpic("submitFormRedirect fail, error:", error);
    return [];
  },
});

const fetchOffersIDs = createApiEpic({
  name: "fetchOffersIDs",
  triggeringActions: [appStart, loginSuccess, tokenVerifySuccess],
  type: "getAemContentJson",
  apiPath: "/content/dam/vrx/vexlo/vovodivs-offer.json",
  apiOptions: { noParams: true, noToken: true },
  options: { filter: isCardOfferEnabled },
  successActionCreator: (offers: Record<string, unknown>) => instantCreditOffersActions.setOffers(offers),
  failureActionCreator: (error) => {
    logEpic("failureActionCreator fail error:", error);
    return [];
  },
});

export const calls = [startInstantCreditRedirect, submitVovodivFormData, fetchOffersIDs];
