import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { CheckinGuest, CheckinState, EmergencyContactEntry, TravelDocument } from "#state/types/checkin";
import type { CardSession } from "#state/types/purchases";
import type { Flights } from "./flights/storedFlights";
import type { BillingAddress } from "./payment/payers";

const toResponsePayload = (response: unknown) => ({ response });

export const refreshOlciData = createAction<ForceOption>("olci/refreshOlciData");
/** Dispatched when the guest taps "Try again". Unlike `refreshOlciData`, this action isn't throttled. */
export const retryOlciData = createAction("olci/retryOlciData");
export const getOlciDataSuccess = createFlatAction(ACTION_TYPES.GET_OLCI_DATA_SUCCESS, (olciData: CheckinState) => ({
  olciData,
}));
export const getOlciDataFailure = createFlatAction(ACTION_TYPES.GET_OLCI_DATA_FAILURE, toErrorPayload);
/** Selects the guest whose check-in is being edited. `guestIndex` is a string if it comes from the URL. */
export const olciGuestSelection = createFlatAction(
  ACTION_TYPES.OLCI_GUEST_SELECTION,
  (guestIndex: number | string) => ({
    guestIndex,
  }),
);
export const resetOlciGuestSelection = createFlatAction(ACTION_TYPES.OLCI_DEFAULT_GUEST_SELECTION);

export const setGuestInfo = createAction<{ checkinGuests: Partial<CheckinGuest>; successPath: string }>(
  "olci/setGuestInfo",
);
export const setGuestInfoSuccess = createFlatAction(ACTION_TYPES.SET_GUEST_INFO_SUCCESS, toResponsePayload);
export const setGuestInfoFailure = createFlatAction(ACTION_TYPES.SET_GUEST_INFO_FAILURE, toErrorPayload);
export const setTravelDocument = createAction<{
  immigrationDocInfos: TravelDocument;
  placeOfBirth?: string;
  /** Name of the submitted form. Each kind of document has its own form. */
  formName?: string;
}>("olci/setTravelDocument");
export const setTravelDocumentSuccess = createFlatAction(ACTION_TYPES.SET_TRAVEL_DOCUMENT_SUCCESS, toResponsePayload);
export const setTravelDocumentFailure = createFlatAction(ACTION_TYPES.SET_TRAVEL_DOCUMENT_FAILURE, toErrorPayload);
export const setEmergencyContact = createAction<{ emergencyContacts: EmergencyContactEntry; successPath: string }>(
  "olci/setEmergencyContact",
);
export const setEmergencyContactSuccess = createFlatAction(
  ACTION_TYPES.SET_EMERGENCY_CONTACT_SUCCESS,
  toResponsePayload,
);
export const setEmergencyContactFailure = createFlatAction(ACTION_TYPES.SET_EMERGENCY_CONTACT_FAILURE, toErrorPayload);

type YesNo = "Y" | "N";

/**
 * `departByPlane` says whether the guest takes a flight before the cruise, and `departAfter12Hours` whether the guest
 * takes one after it.
 */
export const setFlightDetailsAction = createAction(
  "olci/setFlightDetailsAction",
  (guestFlightDetails: Flights, departByPlane: YesNo, departAfter12Hours: YesNo, successPath?: string) => ({
    payload: { guestFlightDetails, departByPlane, departAfter12Hours, successPath },
  }),
);
export const setFlightDetailsActionSuccess = createAction<unknown>("olci/setFlightDetailsActionSuccess");
export const setFlightDetailsActionFailure = createAction<unknown>("olci/setFlightDetailsActionFailure");

export const setCardPaymentMethodAction = createAction(
  "olci/setCardPaymentMethodAction",
  (currentSessionInfo: CardSession | undefined, billingInfoValues: BillingAddress) => ({
    payload: { currentSessionInfo, billingInfoValues },
  }),
);
export const setCardPaymentMethodActionSuccess = createAction<unknown>("olci/setCardPaymentMethodActionSuccess");
export const setCardPaymentMethodActionFailure = createAction<unknown>("olci/setCardPaymentMethodActionFailure");

export const setPrepaidCashPaymentMethodAction = createAction("olci/setPrepaidCashPaymentMethodAction");
export const setPrepaidCashPaymentMethodActionSuccess = createAction<unknown>(
  "olci/setPrepaidCashPaymentMethodActionSuccess",
);
export const setPrepaidCashPaymentMethodActionFailure = createAction<unknown>(
  "olci/setPrepaidCashPaymentMethodActionFailure",
);

/** Dispatched when another guest will pay for the selected guest. The payload is the payer's `idCheckinPayer`. */
export const setCoveredPassengerAction = createAction<number>("olci/setCoveredPassengerAction");
export const setCoveredPassengerActionSuccess = createAction<unknown>("olci/setCoveredPassengerActionSuccess");
export const setCoveredPassengerActionFailure = createAction<unknown>("olci/setCoveredPassengerActionFailure");

export const removePaymentMethodAction = createAction("olci/removePaymentMethodAction");
export const removePaymentMethodSuccessAction = createAction<unknown>("olci/removePaymentMethodSuccessAction");
export const removePaymentMethodFailureAction = createAction<unknown>("olci/removePaymentMethodFailureAction");

export const removeCoveredPassengerAction = createAction("olci/removeCoveredPassengerAction");
export const removeCoveredPassengerActionSuccess = createAction<unknown>("olci/removeCoveredPassengerActionSuccess");
export const removeCoveredPassengerActionFailure = createAction<unknown>("olci/removeCoveredPassengerActionFailure");
