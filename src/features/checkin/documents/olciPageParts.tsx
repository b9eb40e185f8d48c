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

/** What stands on a page of the wizard that has the app's own frame. Below it is room for the button. */
export const OlciPageContent = styled(PageColumn)({
  gap: 0,
  // As wide as the wizard's own sheet.
  maxWidth: "720px",
  paddingBottom: "4.5rem",
  [fromTablet]: { paddingBottom: "2rem" },
});

/** The page's button: on phones the lower edge of the screen, from the tablet on in the flow. */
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

/** "Step 3 of 6" */
export function OlciStepsLabel({ current = "1", length = "6" }: StepsLabelProps) {
  const { formatMessage } = useIntl();
  return (
    <Body1 component="h1" align="center" color="secondary" bold textTransform="none">
      {formatMessage(appMessages.olciStepsHeader, { current, length })}
    </Body1>
  );
}
