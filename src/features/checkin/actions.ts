import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { Force } from "#state/actions/Force";
import { plainCreator, withError } from "#state/plainCreator";
import type {
  CheckinGuest,
  CheckinState,
  EmergencyContactEntry,
  FlightDetail,
  TravelDocument,
} from "#state/shapes/checkin";
import type { CardSession } from "#state/shapes/purchases";
import type { BillingAddress } from "./model/payers";

const answer = (response: unknown) => ({ response });

export const refreshOlciData = createAction<Force>("olci/refreshOlciData");
export const getOlciDataSuccess = plainCreator(ACTION_TYPES.GET_OLCI_DATA_SUCCESS, (olciData: CheckinState) => ({
  olciData,
}));
export const getOlciDataFailure = plainCreator(ACTION_TYPES.GET_OLCI_DATA_FAILURE, withError);
/** An index read from a path is a text. */
export const olciGuestSelection = plainCreator(ACTION_TYPES.OLCI_GUEST_SELECTION, (guestIndex: number | string) => ({
  guestIndex,
}));
export const olciDefaultGuestSelection = plainCreator(ACTION_TYPES.OLCI_DEFAULT_GUEST_SELECTION);

export const setGuestInfo = createAction<{ checkinGuests: Partial<CheckinGuest>; successPath: string }>(
  "olci/setGuestInfo",
);
export const setGuestInfoSuccess = plainCreator(ACTION_TYPES.SET_GUEST_INFO_SUCCESS, answer);
export const setGuestInfoFailure = plainCreator(ACTION_TYPES.SET_GUEST_INFO_FAILURE, withError);
export const setTravelDocument = createAction<{
  immigrationDocInfos: TravelDocument;
  placeOfBirth?: string;
  /** The form that is sent: each kind of document has its own. */
  formName?: string;
}>("olci/setTravelDocument");
export const setTravelDocumentSuccess = plainCreator(ACTION_TYPES.SET_TRAVEL_DOCUMENT_SUCCESS, answer);
export const setTravelDocumentFailure = plainCreator(ACTION_TYPES.SET_TRAVEL_DOCUMENT_FAILURE, withError);
export const setEmergencyContact = createAction<{ emergencyContacts: EmergencyContactEntry; successPath: string }>(
  "olci/setEmergencyContact",
);
export const setEmergencyContactSuccess = plainCreator(ACTION_TYPES.SET_EMERGENCY_CONTACT_SUCCESS, answer);
export const setEmergencyContactFailure = plainCreator(ACTION_TYPES.SET_EMERGENCY_CONTACT_FAILURE, withError);

export interface Flights {
  before?: FlightDetail;
  after?: FlightDetail;
}
type YesNo = "Y" | "N";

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

/** Names the payer who is to cover the selected guest too, by `idCheckinPayer`. */
export const setCoveredPassengerAction = createAction<number>("olci/setCoveredPassengerAction");
export const setCoveredPassengerActionSuccess = createAction<unknown>("olci/setCoveredPassengerActionSuccess");
export const setCoveredPassengerActionFailure = createAction<unknown>("olci/setCoveredPassengerActionFailure");

export const removePaymentMethodAction = createAction("olci/removePaymentMethodAction");
export const removePaymentMethodSuccessAction = createAction<unknown>("olci/removePaymentMethodSuccessAction");
export const removePaymentMethodFailureAction = createAction<unknown>("olci/removePaymentMethodFailureAction");

export const removeCoveredPassengerAction = createAction("olci/removeCoveredPassengerAction");
export const removeCoveredPassengerActionSuccess = createAction<unknown>("olci/removeCoveredPassengerActionSuccess");
export const removeCoveredPassengerActionFailure = createAction<unknown>("olci/removeCoveredPassengerActionFailure");
