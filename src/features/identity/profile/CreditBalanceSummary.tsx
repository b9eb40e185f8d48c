import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatPrice, sumByCurrency } from "#core/money";
import { Button } from "#ui/buttons/Button";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { Body1, Body3 } from "#ui/text/Typography";
import { CreditRowsPlaceholder } from "./CreditRows";
import { useAvailableCredits } from "./useAvailableCredits";

/** Total of the credits and deposits that the guest can use for another cruise, with instructions for using them. */
export function CreditBalanceSummary() {
  const { formatMessage } = useIntl();
  const followLink = useLinkHandler();
  const { credits, deposits, isLoading } = useAvailableCredits();
  const siteUrlMessage = appMessages.cruiseDepositsSummaryFindCruiseURL;
  const steps = [
    appMessages.cruiseDepositsSummaryDetail1,
    appMessages.cruiseDepositsSummaryDetail2,
    appMessages.cruiseDepositsSummaryDetail3,
  ];
  return (
    <Summary>
      <div>
        <Body3 color="secondary" margin="0 0 0.25rem">
          {formatMessage(appMessages.cruiseDepositsSummaryBalanceAvailableLabel)}
        </Body3>
        {isLoading ? (
          <CreditRowsPlaceholder rows={1} />
        ) : (
          sumByCurrency(credits, deposits).map(([currency = "usd", sum]) => (
            <Body1 key={currency} color="secondary" textTransform="uppercase" margin="0" bold>
              {formatMessage(appMessages.cruiseDepositsSummaryBalanceAvailable, {
                currency,
                amount: formatPrice(sum, currency),
              })}
            </Body1>
          ))
        )}
      </div>
      <Steps>
        {steps.map((step) => (
          <Body3 key={step.id} component="li" margin="0" color="inherit">
            {formatMessage(step)}
          </Body3>
        ))}
      </Steps>
      {siteUrlMessage && (
        <Button kind="PRIMARY_CTA" type="button" onClick={() => followLink(formatMessage(siteUrlMessage))}>
          {formatMessage(appMessages.cruiseDepositsSummaryButtonLabel)}
        </Button>
      )}
    </Summary>
  );
}

const Summary = styled.div({
  display: "grid",
  gap: "1rem",
  [`@media ${brandTheme.devices.tablet}`]: {
    gridTemplateColumns: "auto auto auto",
    alignItems: "center",
    justifyContent: "space-between",
  },
});

const Steps = styled.ul({
  margin: 0,
  padding: 0,
  color: brandTheme.creditDepositDetailText,
  listStyle: '"- " inside',
});
