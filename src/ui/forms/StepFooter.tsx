import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { SubmitButton } from "../buttons/SubmitButton";
import { FormColumn } from "../layout/columns";

export interface StepFooterProps {
  /** From 0. */
  activeStep: number;
  stepsLength: number;
  /** "Submit" unless given. */
  finalButtonLabel?: MessageDescriptor;
}

/** The button that leads to the next step, or ends the last one. */
export function StepFooter({ activeStep, stepsLength, finalButtonLabel = appMessages.submit }: StepFooterProps) {
  const isFinalStep = activeStep === stepsLength - 1;
  return (
    <Column>
      <SubmitButton>
        <FormattedMessage {...(isFinalStep ? finalButtonLabel : appMessages.next)} />
      </SubmitButton>
    </Column>
  );
}

const Column = styled(FormColumn)({ textAlign: "center" });
