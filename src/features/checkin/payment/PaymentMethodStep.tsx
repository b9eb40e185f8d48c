import { useState } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { selectFullCheckin } from "../record";
import { OlciForm } from "../wizard/OlciForm";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { CopyPaymentMethodSelect } from "./CopyPaymentMethodSelect";
import { type PaymentMethod, PaymentMethodChooser } from "./PaymentMethodChooser";
import { PaymentOnFile } from "./PaymentOnFile";
import { findCoverage, findPayer } from "./payers";
import { useSavePayment } from "./useSavePayment";

const { OLCI_PAYMENT_METHOD } = FORM_NAMES;

/**
 * Wizard step for choosing how to pay for purchases on board. Shows the stored payment method, or lets the guest add
 * one.
 */
export function PaymentMethodStep() {
  const { formatMessage } = useIntl();
  const wizardNavigation = useWizardNavigation();
  const guestIndex = Number(useParams().guestIndex);
  const checkin = useSelector(selectFullCheckin);
  const { isSaving } = useSavePayment();
  const [paymentForm, setPaymentForm] = useState<PaymentMethod>("");

  const isPaymentOnFile = !!findPayer(checkin, guestIndex) || !!findCoverage(checkin, guestIndex);
  const action = {
    label: formatMessage(appMessages.saveAndContinueAmpersand),
    form: OLCI_PAYMENT_METHOD,
    type: "submit",
  } as const;
  // Show the step's button only if a payment method is stored. It opens the next page without saving the payment form,
  // which has its own submit button.
  return (
    <OlciStepLayout {...wizardNavigation} action={isPaymentOnFile ? action : undefined} isLoading={isSaving}>
      <div>
        <OlciStepsHeader current={6} title={appMessages.OLCIPaymentMethod} />
        {/* Empty form for the step's button. The payment forms can't be inside it, because HTML forms can't be nested. */}
        <OlciForm form={OLCI_PAYMENT_METHOD} nextStep="/checkin/select" showErrorElement={false} />
      </div>
      {isPaymentOnFile ? (
        <PaymentOnFile />
      ) : (
        <>
          {checkin.payers.some(({ creditCardLastFour }) => creditCardLastFour) && <CopyPaymentMethodSelect />}
          <PaymentMethodChooser paymentForm={paymentForm} setPaymentForm={setPaymentForm} />
        </>
      )}
    </OlciStepLayout>
  );
}
