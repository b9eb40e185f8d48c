import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { toFiniteNumber } from "#core/numbers";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { TabSelector } from "#ui/navigation/TabSelector";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { Body1, Body3, H3 } from "#ui/text/Typography";
import { fetchFcc } from "../actions";
import { CreditBalanceSummary } from "./CreditBalanceSummary";
import { CreditRows, CreditRowsPlaceholder } from "./CreditRows";
import { NestedListItem } from "./NestedListItem";
import { selectAreCreditsKnown } from "./selectors";
import { useAvailableCredits } from "./useAvailableCredits";

/** Profile section with the credits and deposits that the guest can use for another cruise. */
export const CruiseCreditsAndDeposits = withMyCruiseVerification(({ verifyMyCruise }: MyCruiseVerificationProps) => {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const areCreditsKnown = useSelector(selectAreCreditsKnown);
  const isFetchingCredits = useIsWaitingFor([fetchFcc.type]);
  const [isOpen, setIsOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: also load when the section opens or closes
  useEffect(() => {
    dispatch(fetchFcc());
  }, [isOpen, dispatch]);
  const toggleSection = () => {
    if (isOpen) return setIsOpen(false);
    verifyMyCruise({
      callback: () => setIsOpen(true),
      message: formatMessage(appMessages.enterPasswordToAccessFCC),
    });
  };
  return (
    <NestedListItem title={formatMessage(appMessages.cruiseCreditsAndDeposits)} open={isOpen} onClick={toggleSection}>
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
              // The app doesn't show used credits yet.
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

const Blocks = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });
