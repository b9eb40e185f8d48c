import { createAction, createAsyncThunk } from "@reduxjs/toolkit";
import { settings } from "#core/settings";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import { trackCardOfferError } from "./trackCardOfferError";

/**
 * Dispatched when the guest applies for the partner's credit card. The payload is the `offerId` of a `ReferralOffer`.
 */
export const startInstantCredit = createAction<string>("vovodivs/startInstantCredit");
/** Dispatched when the server has returned a session for the application. No reducer or epic uses this action. */
export const instantCreditStarted = createAction("vovodivs/instantCreditStarted");
/** Dispatched when `InstantCreditRedirectPage` opens, to load the data that the partner's site needs. */
export const fetchInstantCreditSession = createAction<{ session: string | null; offer: string | null }>(
  "vovodivs/fetchInstantCreditSession",
);

/** The guest's data for the card partner, signed and encrypted by the operator's server. */
export interface InstantCreditSession {
  session: string;
  returnUrl: string;
  memberNumber: string;
  secureDetails: string;
  sessionDetails: string;
  keyId: string;
  signature: string;
  signKeyId: string;
}

const toPartnerFormFields = (response: InstantCreditSession) => ({
  SESSION: response.session,
  RETURL: response.returnUrl,
  SESSIONSTATE: "mobile",
  CONFIRMATIONCODE: "",
  MEMBERNUMBER: response.memberNumber,
  PRESCREENID: "",
  SECUREDDETAILS: response.secureDetails,
  SESSIONDETAILS: response.sessionDetails,
  REQAMT: "",
  KEYID: response.keyId,
  SIGNATURE: response.signature,
  SIGNKEYID: response.signKeyId,
  REFERRERID: "",
  APIVERSIONNUMBER: "",
  MERCHANTID: "",
  SubmitToVovodiv: "SubmitToVovodiv",
});

const WAITING_IDENTIFIER = "submitInstantCreditForm";

/**
 * Opens the partner's site by submitting a hidden form, because the site expects the guest's data in a POST request.
 */
export const submitInstantCreditForm = createAsyncThunk(
  "vovodivs/submitInstantCreditForm",
  ({ offerId, response }: { offerId: string | null; response: InstantCreditSession }, { dispatch, getState }) => {
    dispatch(startWaitingFor(WAITING_IDENTIFIER));
    try {
      const form = document.createElement("form");
      form.method = "post";
      form.action = `${settings.CARD_PARTNER_URL}/${encodeURIComponent(offerId ?? "")}`;
      for (const [name, value] of Object.entries(toPartnerFormFields(response))) {
        form.append(Object.assign(document.createElement("input"), { type: "hidden", name, value }));
      }
      document.body.append(form);
      form.submit();
      form.remove();
      dispatch(doneWaitingFor(WAITING_IDENTIFIER));
    } catch (error) {
      trackCardOfferError("form-submission", error, offerId, getState() as RootState);
      dispatch(doneWaitingFor(WAITING_IDENTIFIER));
      dispatch(instantCreditApplicationActions.setError(true));
    }
  },
);
