import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName } from "#core/text";
import { selectCheckinPayers } from "#state/selectors/checkin";
import { NativeSelect } from "#ui/forms/NativeSelect";
import { Body1 } from "#ui/text/Typography";
import { setCoveredPassengerAction } from "../actions";
import { useSavePayment } from "./useSavePayment";

/** Lets somebody of the party pay for this guest too. The choice is saved at once. */
export function CopyPaymentMethodSelect() {
  const { formatMessage } = useIntl();
  const { save } = useSavePayment();
  const payers = useSelector(selectCheckinPayers);
  const label = formatMessage(appMessages.copyPaymentMethod);
  const choose = (value: string) => {
    // The list has texts, the record numbers.
    const payer = payers.find(({ idCheckinPayer }) => String(idCheckinPayer) === value);
    if (payer) save(setCoveredPassengerAction(payer.idCheckinPayer));
  };
  return (
    <>
      <Card>
        <Body1 aria-hidden>{label}</Body1>
        <NativeSelect
          label={label}
          showLabel={false}
          value=""
          onChange={(event) => choose(event.target.value)}
          options={[
            { title: "Select", value: "", disabled: true },
            ...payers.map((payer) => ({ title: formatFullName(payer), value: String(payer.idCheckinPayer) })),
          ]}
        />
      </Card>
      <Body1>{formatMessage(appMessages.preferredPaymentMethod)}</Body1>
    </>
  );
}

const Card = styled.div({
  display: "grid",
  gap: "0.5rem",
  padding: "1rem",
  border: `1px solid ${brandTheme.dividerColor}`,
  borderRadius: "4px",
});
