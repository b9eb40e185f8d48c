import type { ReactNode } from "react";
import { PurchaseConfirmationPanel } from "./PurchaseConfirmationPanel";

interface Props {
  refundAmount: ReactNode;
  label: ReactNode;
  confirmationNote?: ReactNode;
}

export const RefundConfirmationPanel = ({ refundAmount, ...texts }: Props) => (
  <PurchaseConfirmationPanel paymentAmount={refundAmount} {...texts} />
);
