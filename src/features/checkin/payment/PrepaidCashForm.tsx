import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { setPrepaidCashPaymentMethodAction } from "../actions";
import { CheckinTerms } from "./CheckinTerms";
import { FormButtonRow } from "./FormButtonRow";
import { useSavePayment } from "./useSavePayment";

/** Form for guests who will pay with cash or a prepaid card. */
export function PrepaidCashForm() {
  const { formatMessage } = useIntl();
  const { save } = useSavePayment();
  return (
    <AppForm
      form={FORM_NAMES.OLCI_CASH_PREPAID}
      showErrorElement={false}
      onSubmit={() => save(setPrepaidCashPaymentMethodAction())}
    >
      <CheckinTerms terms={formatMessage(appMessages.prepaidOnboardTermsAndConditions)} />
      <FormButtonRow>
        <SubmitButton>{formatMessage(appMessages.saveAndContinue)}</SubmitButton>
      </FormButtonRow>
    </AppForm>
  );
}
