import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatAmount } from "#core/money";
import { BaseCard } from "#ui/cards/BaseCard";
import { useBackButtonRedirect } from "#ui/hooks/useBackButtonRedirect";
import { useBodyFontSize } from "#ui/hooks/useBodyFontSize";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { AmountList } from "#ui/lists/AmountList";
import { Body1, H1 } from "#ui/text/Typography";
import { CONTRIBUTION_OPTIONS } from "./contribution";
import type { Contribution } from "./reducers";
import { selectDaysOnShip } from "./useContribution";

/** Page that confirms the guest's contribution and explains how to change it. */
export function CrewAppreciationConfirmationPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.crewAppreciation));
  useBackButtonRedirect("/inbox");
  const contribution = useLocation().state as Contribution | null;
  useTrackContribution(contribution);
  const fontSize = useBodyFontSize();
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">{formatMessage(appMessages.crewAppreciation)}</H1>
        <Body1 fontSize={fontSize}>{formatMessage(appMessages.appreciationThankYou)}</Body1>
        {contribution?.selectedOption ? (
          <ContributionDetails contribution={contribution} fontSize={fontSize} />
        ) : (
          <>
            <Body1 color="secondary">{formatMessage(appMessages.thankYouSelection)}</Body1>
            <Body1 fontSize={fontSize}>{formatMessage(appMessages.selectionMadeDisclaimer)}</Body1>
          </>
        )}
      </PageColumn>
    </PageContainer>
  );
}

interface ContributionDetailsProps {
  contribution: Contribution;
  fontSize?: string;
}

function ContributionDetails({
  contribution: { finalAmount, perPersonAmount, selectedOption },
  fontSize,
}: ContributionDetailsProps) {
  const { formatMessage } = useIntl();
  const days = useSelector(selectDaysOnShip);
  const renderBold = (text: string) => <b key="status">{text}</b>;
  if (!finalAmount) {
    const status = renderBold(formatMessage(appMessages.crewAppreciationAdjustedOut));
    return (
      <>
        <Body1 color="secondary">{formatMessage(appMessages.appreciationOptOut, { status })}</Body1>
        <Body1 fontSize={fontSize}>{formatMessage(appMessages.optOutDisclaimer)}</Body1>
      </>
    );
  }
  const isCustomAmount = selectedOption === CONTRIBUTION_OPTIONS.CUSTOM;
  const status = renderBold(formatMessage(appMessages.crewAppreciationAdjustedIn));
  return (
    <>
      <Body1 color="secondary">
        {formatMessage(isCustomAmount ? appMessages.appreciationOptInCustom : appMessages.appreciationOptIn, {
          status,
        })}
      </Body1>
      <AmountCard>
        <AmountList
          lines={[
            {
              label: formatMessage(appMessages.crewAppreciationDailyPerPerson),
              amount: formatAmount(perPersonAmount, "$"),
            },
            { label: formatMessage(appMessages.crewAppreciationNumberOfDays), amount: days },
          ]}
          total={{ label: formatMessage(appMessages.crewAppreciationTotal), amount: formatAmount(finalAmount, "$") }}
        />
      </AmountCard>
      <Body1 fontSize={fontSize}>{formatMessage(appMessages.optInDisclaimer)}</Body1>
    </>
  );
}

/** Reports the contribution to analytics, once per visit. */
function useTrackContribution(contribution: Contribution | null) {
  const { trackCrewAppreciationCompletion } = useAdobeAnalytics();
  const days = useSelector(selectDaysOnShip);
  const hasTrackedContribution = useRef(false);
  useEffect(() => {
    if (!contribution || hasTrackedContribution.current) return;
    hasTrackedContribution.current = true;
    const { finalAmount = 0, selectedOption = CONTRIBUTION_OPTIONS.STANDARD } = contribution;
    const page = getAnalyticsPageInfo("/crewAppreciation/confirmation").name;
    trackCrewAppreciationCompletion(finalAmount, selectedOption, finalAmount > 0, days, page);
  }, [contribution, days, trackCrewAppreciationCompletion]);
}

const AmountCard = styled(BaseCard)({ padding: "1.25rem" });
