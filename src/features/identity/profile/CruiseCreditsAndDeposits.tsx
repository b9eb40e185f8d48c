import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { formatPrice, sumByCurrency } from "#core/money";
import { toFiniteNumber } from "#core/numbers";
import type { RootState } from "#state/RootState";
import {
  selectAreCreditsKnown,
  selectFutureCruiseCredits,
  selectFutureCruiseDeposits,
  selectOnboardCredits,
} from "#state/selectors/account";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { Button } from "#ui/buttons/Button";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { TabSelector } from "#ui/navigation/TabSelector";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { Body1, Body3, H3 } from "#ui/text/Typography";
import { fetchFcc } from "../actions";
import { CreditRows, CreditRowsPlaceholder } from "./CreditRows";
import { isActiveCredit } from "./isActiveCredit";
import { NestedListItem } from "./NestedListItem";

const selectIsFetchingCredits = (state: RootState) => selectIsWaitingForAny(state, [fetchFcc.type]);

/** Credits, deposits and onboard credits that a next booking can use. */
function useAvailableCredits() {
  const credits = useSelector(selectFutureCruiseCredits);
  const deposits = useSelector(selectFutureCruiseDeposits);
  const onboard = useSelector(selectOnboardCredits);
  const isFetchingCredits = useSelector(selectIsFetchingCredits);
  return {
    credits: credits.filter(isActiveCredit),
    deposits: deposits.filter(isActiveCredit),
    onboard: onboard.filter(isActiveCredit),
    /** What is there already stays while it is fetched anew. */
    isLoading: isFetchingCredits && !credits.length && !deposits.length && !onboard.length,
  };
}

/** What the guest can put towards another cruise. */
export const CruiseCreditsAndDeposits = withMyCruiseVerification(({ verifyMyCruise }: MyCruiseVerificationProps) => {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const areCreditsKnown = useSelector(selectAreCreditsKnown);
  const isFetchingCredits = useSelector(selectIsFetchingCredits);
  const [isOpen, setIsOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at first, and whenever the row opens or closes
  useEffect(() => {
    dispatch(fetchFcc());
  }, [isOpen, dispatch]);
  const toggle = () => {
    if (isOpen) return setIsOpen(false);
    verifyMyCruise({
      callback: () => setIsOpen(true),
      message: formatMessage(appMessages.enterPasswordToAccessFCC),
    });
  };
  return (
    <NestedListItem title={formatMessage(appMessages.cruiseCreditsAndDeposits)} open={isOpen} onClick={toggle}>
      {areCreditsKnown || isFetchingCredits ? (
        <AvailableCredits />
      ) : (
        <Body1 margin="0">{formatMessage(appMessages.unableToLoadContent)}</Body1>
      )}
    </NestedListItem>
  );
});

function AvailableCredits() {
  const { formatMessage } = useIntl();
  return (
    <Blocks>
      <CreditBalanceSummary />
      {CREDIT_LISTS.map(({ title, text, content }) => (
        <section key={title.id}>
          <H3 component="h3" margin="0 0 0.75rem">
            {formatMessage(title)}
          </H3>
          {text && <Body1 margin="0">{formatMessage(text)}</Body1>}
          <TabSelector
            aria-label={formatMessage(title)}
            tabOptions={[
              { id: "available", title: "available", content, padding: "0.5rem 0 0" },
              // Used credits aren't offered yet.
              { id: "history", title: "history", hidden: true, disabled: true },
            ]}
          />
        </section>
      ))}
      {byBrand({
        QMR: (
          <Body3 margin="0" style={{ color: brandTheme.creditDepositDetailText }}>
            {formatMessage(appMessages.cruiseCreditsDepositsFcdDisclaimer)}
          </Body3>
        ),
      })}
    </Blocks>
  );
}

interface ListProps {
  kind: "credits" | "deposits" | "onboard";
  emptyText: MessageDescriptor;
}

function CreditList({ kind, emptyText }: ListProps) {
  const { [kind]: available, isLoading } = useAvailableCredits();
  if (isLoading) return <CreditRowsPlaceholder />;
  const entries = available.map(({ number, unusedAmount, flatRate, percent, onboardCreditMax, ...credit }) => ({
    ...credit,
    id: number,
    amount: toFiniteNumber(kind === "credits" ? unusedAmount : flatRate),
    ...(kind === "deposits" && { percent, onboardCreditMax }),
  }));
  return <CreditRows entries={entries} emptyText={emptyText} />;
}

const CREDIT_LISTS = [
  {
    title: appMessages.cruiseCreditsHeaderTitle,
    text: appMessages.cruiseCreditsHeaderText,
    content: () => <CreditList kind="credits" emptyText={appMessages.noCruiseCredits} />,
  },
  {
    title: appMessages.cruiseDepositsHeaderTitle,
    text: appMessages.cruiseDepositsHeaderText,
    content: () => <CreditList kind="deposits" emptyText={appMessages.noCruiseDeposits} />,
  },
  {
    title: appMessages.onboardCreditsHeaderTitle,
    text: appMessages.onboardCreditsHeaderText,
    content: () => <CreditList kind="onboard" emptyText={appMessages.noOnboardCredits} />,
  },
];

/** All that counts towards the fare, and how to use it. */
function CreditBalanceSummary() {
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

const Blocks = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });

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
