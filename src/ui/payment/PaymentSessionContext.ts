import { createContext, useContext } from "react";
import { NEW_PAYMENT_SESSION, type PaymentSession } from "./paymentSession";

interface PaymentSessionContextValue extends PaymentSession {
  /** Asks the operator for a new session and puts the gateway's fields on the page; answers with the way to stop it. */
  startSession(): () => void;
  /** Opens or closes the help for the security code. */
  toggleCVVModal(): void;
}

export const PaymentSessionContext = createContext<PaymentSessionContextValue>({
  ...NEW_PAYMENT_SESSION,
  startSession: () => () => {},
  toggleCVVModal: () => {},
});

export const usePaymentSession = () => useContext(PaymentSessionContext);
