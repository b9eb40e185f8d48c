import styled from "@emotion/styled";
import { type ReactElement, useEffect } from "react";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { FormColumn } from "#ui/layout/columns";
import { PageContainer } from "#ui/layout/PageContainer";
import { StepDots } from "#ui/navigation/StepDots";
import { H1 } from "#ui/text/Typography";
import { KeycardScanStep } from "./KeycardScanStep";
import { KeycardVerifyStep } from "./KeycardVerifyStep";

type SimpleLoginStep = "scan" | "verify";

const SIMPLE_LOGIN_STEPS: Record<SimpleLoginStep, { element: ReactElement; number: number; title: MessageDescriptor }> =
  {
    scan: { element: <KeycardScanStep />, number: 1, title: appMessages.simpleLoginStep1Title },
    verify: { element: <KeycardVerifyStep />, number: 2, title: appMessages.logIn },
  };

/** Page where guests on board can sign in with their key card instead of an account. */
export function SimpleLoginPage({ step }: { step: SimpleLoginStep }) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  useEffect(() => logAnalyticsEvent(ANALYTICS_EVENTS.SIMPLE_LOGIN_START), []);
  const { element, number, title } = SIMPLE_LOGIN_STEPS[step];
  return (
    <PageContainer>
      <BackgroundPage>
        <StepLayout>
          <Dots>
            <StepDots steps={2} activeStep={number} />
          </Dots>
          <H1 align="center" margin="0">
            <FormattedMessage {...title} />
          </H1>
          <FormColumn style={{ width: "100%" }}>{element}</FormColumn>
        </StepLayout>
      </BackgroundPage>
    </PageContainer>
  );
}

const StepLayout = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.5rem",
});

const Dots = styled.div({ width: "50%", maxWidth: "15rem", margin: "0 auto" });
