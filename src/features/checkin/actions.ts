import { createAction } from "@reduxjs/toolkit";
import type { FlightDetail } from "#state/shapes/checkin";
import type { CardSession } from "#state/shapes/purchases";
import type { BillingAddress } from "#ui/payment/validateBillingAddress";

/** What is saved by the steps besides `state/actions/checkin`, each with its two outcomes. */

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
