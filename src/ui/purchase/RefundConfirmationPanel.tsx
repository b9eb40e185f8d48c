import type { ReactNode } from "react";
import { CheckmarkTinyIcon } from "../icons/CheckmarkTinyIcon";
import { Body1, Body2, BodyDisplay } from "../text/Typography";
import { OutcomePanel } from "./OutcomePanel";

interface Props {
  refundAmount: ReactNode;
  label: ReactNode;
  confirmationNote?: ReactNode;
}

export const RefundConfirmationPanel = ({ refundAmount, label, confirmationNote }: Props) => (
  <OutcomePanel icon={<CheckmarkTinyIcon />}>
    <BodyDisplay>{refundAmount}</BodyDisplay>
    <Body1 color="secondary" textTransform="uppercase">
      {label}
    </Body1>
    {confirmationNote && (
      <Body2 align="center" style={{ fontStyle: "italic" }}>
        {confirmationNote}
      </Body2>
    )}
  </OutcomePanel>
);
