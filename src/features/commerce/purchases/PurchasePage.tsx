import { PaymentSessionProvider } from "#ui/payment/PaymentSessionProvider";
import { PaymentPage } from "./PaymentPage";

export const PurchasePage = () => (
  <PaymentSessionProvider>
    <PaymentPage />
  </PaymentSessionProvider>
);
