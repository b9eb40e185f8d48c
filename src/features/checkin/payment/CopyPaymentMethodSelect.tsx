import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatFullName } from "#core/text";
import { FilledSelect } from "#ui/fields/FilledSelect";
import { Body1 } from "#ui/text/Typography";
import { setCoveredPassengerAction } from "../actions";
import { selectCheckinPayers } from "../selectors";
import { useSavePayment } from "./useSavePayment";

/** Select field for using another guest's payment method. The selection is saved immediately. */
export function CopyPaymentMethodSelect() {
  const { formatMessage } = useIntl();
  const { save } = useSavePayment();
  const payers = useSelector(selectCheckinPayers);
  const saveSelectedPayer = (value: string) => {
    // Option values are strings, but `idCheckinPayer` is a number.
    const payer = payers.find(({ idCheckinPayer }) => String(idCheckinPayer) === value);
    if (payer) save(setCoveredPassengerAction(payer.idCheckinPayer));
  };
  return (
    <>
      <FilledSelect
        label={formatMessage(appMessages.copyPaymentMethod)}
        value=""
        onChange={(event) => saveSelectedPayer(event.target.value)}
        options={[
          { title: "Select", value: "", disabled: true },
          ...payers.map((payer) => ({ title: formatFullName(payer), value: String(payer.idCheckinPayer) })),
        ]}
      />
      <Body1>{formatMessage(appMessages.preferredPaymentMethod)}</Body1>
    </>
  );
}
