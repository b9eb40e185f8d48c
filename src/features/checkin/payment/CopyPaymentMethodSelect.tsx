import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName } from "#core/text";
import { selectCheckinPayers } from "#state/selectors/checkin";
import { NativeSelect } from "#ui/forms/NativeSelect";
import { Body1 } from "#ui/text/Typography";
import { setCoveredPassengerAction } from "../actions";

/** Lets somebody of the party pay for this guest too. The choice is saved at once. */
export function CopyPaymentMethodSelect() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const payers = useSelector(selectCheckinPayers);
  const label = formatMessage(appMessages.copyPaymentMethod);
  const choose = (value: string) => {
    // The list has texts, the record numbers.
    const payer = payers.find(({ idCheckinPayer }) => String(idCheckinPayer) === value);
    if (payer) dispatch(setCoveredPassengerAction(payer.idCheckinPayer));
  };
  return (
    <>
      <Card>
        <NativeSelect
          label={label}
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
  padding: "0.5rem 1rem",
  border: `1px solid ${brandTheme.dividerColor}`,
  borderRadius: "4px",
});
