import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { SubmitButton } from "../buttons/SubmitButton";
import { FormColumn } from "../layout/columns";

export interface StepFooterProps {
  /** Index of the current step, starting at 0. */
  activeStep: number;
  stepsLength: number;
  /** Label of the button on the last step. Defaults to "Submit". */
  finalButtonLabel?: MessageDescriptor;
}

/** Button that submits the current step of a form. Its label is "Next" until the last step. */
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
