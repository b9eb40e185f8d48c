import { useStore } from "react-redux";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { formActions } from "#forms/formActions";
import { selectFormValues, selectIsFormInvalid } from "#forms/formSelectors";
import type { FormValues } from "#forms/formState";
import { withTrimmedValues } from "#forms/withTrimmedValues";
import type { RootState } from "#state/RootState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HostedCardFields } from "#ui/payment/HostedCardFields";
import { SessionCountdown } from "#ui/payment/SessionCountdown";
import { useSubmitAfterCardUpdate } from "#ui/payment/useSubmitAfterCardUpdate";
import { type WithPaymentSessionProps, withPaymentSession } from "#ui/payment/withPaymentSession";
import { Body1, H3 } from "#ui/text/Typography";
import { refreshOlciData, setCardPaymentMethodAction } from "../actions";
import { BillingInfoForm } from "./BillingInfoForm";
import { FormButtonRow } from "./FormButtonRow";
import type { BillingAddress } from "./payers";
import { useSavePayment } from "./useSavePayment";
import { validateBillingAddress } from "./validateBillingAddress";

const { BILLING_INFO_OLCI, OLCI_CREDIT_CARD } = FORM_NAMES;

interface Props extends WithPaymentSessionProps {
  buttonText: MessageDescriptor;
}

/**
 * Form for a credit card and its billing address. The card fields belong to the payment gateway and send the card's
 * data there. `submit` saves the id of the gateway's session and the address.
 */
export const CreditCardPaymentForm = withPaymentSession((props: Props) => {
  const { buttonText, currentSessionInfo, fieldErrors, generalError, isUpdating } = props;
  const { readyToPurchase, sessionExpired, showCountdown, toggleCVVModal } = props;
  const { formatMessage } = useIntl();
  const { save, isSaving } = useSavePayment();
  // After the card is saved, this form stays until the check-in has been fetched again. Until then, the countdown must
  // not ask the guest to start again.
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const store = useStore<RootState>();

  /** The billing address is a separate form, so submitting the card form doesn't show its errors. */
  const showBillingErrors = (billing: FormValues) => {
    const invalidFields = Object.keys(validateBillingAddress(billing));
    store.dispatch(formActions.touch(BILLING_INFO_OLCI, ...invalidFields));
    // The fields are marked as invalid when they render again. Then focus the first of them.
    setTimeout(() => document.querySelector<HTMLElement>(`#${OLCI_CREDIT_CARD} [aria-invalid=true]`)?.focus());
  };

  const saveCard = withTrimmedValues((billing: BillingAddress) =>
    save(setCardPaymentMethodAction(currentSessionInfo, billing)),
  );
  const { submit, isHeldBack } = useSubmitAfterCardUpdate(isUpdating, () => {
    if (!readyToPurchase) return;
    const state = store.getState();
    const billing = selectFormValues(state, BILLING_INFO_OLCI);
    if (selectIsFormInvalid(state, BILLING_INFO_OLCI)) return showBillingErrors(billing);
    saveCard(billing);
  });

  return (
    <div>
      <LoadingOverlay display={isHeldBack} />
      {showCountdown && (
        <H3 component="h2" align="center">
          <SessionCountdown
            timeS={TIME_CONSTANTS.FIFTEEN_MINUTES_MS / 1000}
            sessionExpired={sessionExpired}
            isPaying={isSaving || isFetchingCheckin}
            action={() => location.reload()}
          />
        </H3>
      )}
      {generalError && (
        <Body1 align="center" color="error" role="alert">
          {generalError}
        </Body1>
      )}
      <AppForm form={OLCI_CREDIT_CARD} showErrorElement={false} onSubmit={submit}>
        <HostedCardFields fieldErrors={fieldErrors} toggleCVVModal={toggleCVVModal} />
        <BillingInfoForm />
        <FormButtonRow>
          <SubmitButton disabled={!readyToPurchase}>{formatMessage(buttonText)}</SubmitButton>
        </FormButtonRow>
      </AppForm>
    </div>
  );
});
