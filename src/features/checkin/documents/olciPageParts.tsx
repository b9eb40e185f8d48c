import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { PageColumn } from "#ui/layout/PageColumn";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { Body1 } from "#ui/text/Typography";

const fromTablet = `@media ${brandTheme.devices.tablet}`;

/**
 * Content of a wizard page that keeps the app's header and footer. The bottom padding leaves room for
 * `OlciBottomButton`.
 */
export const OlciPageContent = styled(PageColumn)({
  gap: 0,
  // Same maximum width as the content of `OlciStepLayout`.
  maxWidth: "720px",
  paddingBottom: "4.5rem",
  [fromTablet]: { paddingBottom: "2rem" },
});

/** Submit button at the end of a page. On phones, it is fixed to the bottom of the screen. */
export const OlciBottomButton = (props: ComponentProps<typeof SubmitButton>) => (
  <BottomBar>
    <SubmitButton noMobileBorderRadius {...props} />
  </BottomBar>
);

const BottomBar = styled.div({
  position: "fixed",
  bottom: 0,
  left: 0,
  zIndex: 1,
  display: "flex",
  justifyContent: "center",
  width: "100%",
  paddingBottom: safeAreaInsets.bottom,
  background: brandTheme.white,
  "& > button": { minHeight: "3.25rem" },
  [fromTablet]: { position: "static", paddingBottom: 0 },
});

interface StepsLabelProps {
  current?: string;
  length?: string;
}

/** Label that shows the guest's progress in the wizard, e.g. "Step 3 of 6". */
export function OlciStepsLabel({ current = "1", length = "6" }: StepsLabelProps) {
  const { formatMessage } = useIntl();
  return (
    <Body1 component="h1" align="center" color="secondary" bold textTransform="none">
      {formatMessage(appMessages.olciStepsHeader, { current, length })}
    </Body1>
  );
}
