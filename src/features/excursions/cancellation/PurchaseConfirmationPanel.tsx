import type { ReactNode } from "react";
import { CheckmarkSolidIcon } from "#ui/icons/CheckmarkSolidIcon";
import { Body1, Body2, BodyDisplay } from "#ui/text/Typography";
import { OutcomePanel } from "./OutcomePanel";

interface Props {
  paymentAmount: ReactNode;
  label: ReactNode;
  codeLabel?: ReactNode;
  confirmationCode?: ReactNode;
  confirmationNote?: ReactNode;
}

export const PurchaseConfirmationPanel = (props: Props) => (
  <OutcomePanel icon={<CheckmarkSolidIcon />}>
    <BodyDisplay>{props.paymentAmount}</BodyDisplay>
    <Body1 color="secondary" textTransform="uppercase">
      {props.label}
    </Body1>
    {props.codeLabel && (
      <Body2 align="center">
        {props.codeLabel}: {props.confirmationCode}
      </Body2>
    )}
    {props.confirmationNote && (
      <Body2 align="center" style={{ fontStyle: "italic" }}>
        {props.confirmationNote}
      </Body2>
    )}
  </OutcomePanel>
);
