import { createContext, useContext } from "react";
import { NEW_PAYMENT_SESSION, type PaymentSession } from "./paymentSession";

interface PaymentSessionContextValue extends PaymentSession {
  /** Requests a new session and shows the gateway's card fields. Returns a function that stops the session. */
  startSession(): () => void;
  /** Opens or closes the dialog that explains the security code. */
  toggleCVVModal(): void;
}

export const PaymentSessionContext = createContext<PaymentSessionContextValue>({
  ...NEW_PAYMENT_SESSION,
  startSession: () => () => {},
  toggleCVVModal: () => {},
});

export const usePaymentSession = () => useContext(PaymentSessionContext);
