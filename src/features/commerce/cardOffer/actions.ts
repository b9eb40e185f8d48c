import { createAction, createAsyncThunk } from "@reduxjs/toolkit";
import { settings } from "#core/settings";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { instantCreditApplicationActions } from "#state/slices/instantCredit";
import { trackCardOfferError } from "./trackCardOfferError";

/** With the partner's id of the offer: the operator prepares the guest's application. */
export const startInstantCredit = createAction<string>("vovodivs/startInstantCredit");
export const instantCreditStarted = createAction("vovodivs/instantCreditStarted");
/** From the return page: what the partner needs to take the guest over. */
export const fetchInstantCreditSession = createAction<{ session: string | null; offer: string | null }>(
  "vovodivs/fetchInstantCreditSession",
);

/** The guest's data, signed and encrypted by the operator. */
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

const toPartnerFormFields = (answer: InstantCreditSession) => ({
  SESSION: answer.session,
  RETURL: answer.returnUrl,
  SESSIONSTATE: "mobile",
  CONFIRMATIONCODE: "",
  MEMBERNUMBER: answer.memberNumber,
  PRESCREENID: "",
  SECUREDDETAILS: answer.secureDetails,
  SESSIONDETAILS: answer.sessionDetails,
  REQAMT: "",
  KEYID: answer.keyId,
  SIGNATURE: answer.signature,
  SIGNKEYID: answer.signKeyId,
  REFERRERID: "",
  APIVERSIONNUMBER: "",
  MERCHANTID: "",
  SubmitToVovodiv: "SubmitToVovodiv",
});

const WAITING_IDENTIFIER = "submitInstantCreditForm";

/** Leaves for the partner's site, which wants all of this as a posted form. */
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
