import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatAmount } from "#core/money";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AmountList } from "#ui/lists/AmountList";
import { CONTRIBUTION_OPTIONS } from "./contribution";
import { useContribution } from "./useContribution";

/** Total of the contribution, and the button that submits it. */
export function ContributionSummary() {
  const { formatMessage } = useIntl();
  const { days, option, perPerson, total } = useContribution();
  const summaryLines = [
    { label: formatMessage(appMessages.crewAppreciationDailyPerPerson), amount: formatAmount(perPerson, "$") },
    { label: formatMessage(appMessages.crewAppreciationNumberOfDays), amount: days },
  ];
  const label = formatMessage(appMessages.crewAppreciationFinalizeSelection);
  return (
    <Summary>
      <AmountList
        lines={option === CONTRIBUTION_OPTIONS.NONE ? [] : summaryLines}
        total={{ label: formatMessage(appMessages.crewAppreciationTotal), amount: formatAmount(total, "$") }}
      />
      <SubmitButton form={FORM_NAMES.CREW_APPRECIATION}>{label}</SubmitButton>
    </Summary>
  );
}

const Summary = styled.div({
  display: "grid",
  gap: "0.75rem",
  width: "100%",
  maxWidth: "37rem",
  justifyItems: "center",
  "& > dl": { width: "100%" },
});
