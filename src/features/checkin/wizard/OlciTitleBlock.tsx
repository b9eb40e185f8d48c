import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { Body2, H2 } from "#ui/text/Typography";

interface TitleProps {
  title: ReactNode;
  /** Shown below the title, in larger text. */
  subtitle: ReactNode;
}

export const OlciTitleBlock = ({ title, subtitle }: TitleProps) => (
  <div>
    <Body2 component="h1" align="center" color="secondary" bold>
      {title}
    </Body2>
    <H2 align="center" margin="0" color="secondary">
      {subtitle}
    </H2>
  </div>
);

interface StepsProps {
  current: number;
  /** Name of the step. */
  title: MessageDescriptor;
}

/** Heading of a wizard step: the progress, e.g. "Step 2 of 6", above the step's name. */
export function OlciStepsHeader({ current, title }: StepsProps) {
  const { formatMessage } = useIntl();
  const stepLabel = formatMessage(appMessages.olciStepsHeader, { current, length: 6 });
  return <OlciTitleBlock title={stepLabel} subtitle={toTitleCase(formatMessage(title))} />;
}
