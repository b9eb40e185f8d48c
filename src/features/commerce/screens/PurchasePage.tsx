import { PaymentSessionProvider } from "#ui/payment/PaymentSessionProvider";
import { PaymentPage } from "../components/PaymentPage";

export const PurchasePage = () => (
  <PaymentSessionProvider>
    <PaymentPage />
  </PaymentSessionProvider>
);
