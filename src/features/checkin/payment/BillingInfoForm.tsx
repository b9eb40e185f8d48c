import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { useNamedForm } from "#forms/useNamedForm";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { useFormValues } from "#ui/hooks/useFormValues";
import { FullWidthSecondaryButton } from "#ui/payment/FullWidthSecondaryButton";
import { stateList } from "#ui/payment/stateList";
import { H3 } from "#ui/text/Typography";
import { selectSelectedGuestHomeAddress } from "../selectors";
import { CheckinTerms } from "./CheckinTerms";
import type { BillingAddress } from "./payers";
import { validateBillingAddress } from "./validateBillingAddress";

const { BILLING_INFO_OLCI } = FORM_NAMES;

const INITIAL_VALUES: BillingAddress = { codeCountry: "us" };
const countries = countryOptions();

/**
 * Fields for the cardholder's name and billing address. They are shown inside the card form, but belong to a separate
 * form: `CreditCardPaymentForm` reads the values of BILLING_INFO_OLCI when it saves the card.
 */
export function BillingInfoForm() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const values: BillingAddress = useFormValues(BILLING_INFO_OLCI);
  const home = useSelector(selectSelectedGuestHomeAddress);
  const { provide } = useNamedForm({
    form: BILLING_INFO_OLCI,
    initialValues: INITIAL_VALUES,
    destroyOnUnmount: false,
    validate: validateBillingAddress,
  });

  const copyHomeAddress = () => {
    if (!home) return;
    const address: BillingAddress = {
      address1: home.street1,
      address2: home.street2,
      nameCity: home.city,
      codeCountry: home.countryCode?.toLowerCase(),
      codeState: home.stateCode,
      codeZip: home.zipCode,
    };
    dispatch(formActions.initialize(BILLING_INFO_OLCI, { ...values, ...address }));
  };
  const getFieldProps = (name: keyof BillingAddress, label: MessageDescriptor, autoComplete: string) => ({
    name,
    autoComplete: `billing ${autoComplete}`,
    label: formatMessage(label),
    labeled: true,
  });
  const showStates = values.codeCountry === "us";
  const stateFieldProps = getFieldProps("codeState", appMessages.state, "address-level1");
  return provide(
    <>
      <H3 component="h2">{formatMessage(appMessages.billingAddress)}</H3>
      <FullWidthSecondaryButton onClick={copyHomeAddress}>
        {formatMessage(appMessages.copyHomeAddress)}
      </FullWidthSecondaryButton>
      <FieldGrid>
        <Field component={TextField} {...getFieldProps("creditCardName", appMessages.nameOnCard, "name")} />
        <Field component={TextField} {...getFieldProps("address1", appMessages.addressLine1, "address-line1")} />
        <Field component={TextField} {...getFieldProps("address2", appMessages.addressLine2, "address-line2")} />
        <Field component={TextField} {...getFieldProps("nameCity", appMessages.city, "address-level2")} />
        <Field
          component={SelectField}
          {...getFieldProps("codeCountry", appMessages.country, "country")}
          options={countries}
          // When the guest selects another country, clear the state or province. This handler doesn't run when the
          // guest copies the home address, so a copied state or province is kept.
          onChange={() => dispatch(formActions.clearFields(BILLING_INFO_OLCI, ["codeState"]))}
        />
        {showStates ? (
          <Field component={SelectField} {...stateFieldProps} options={stateList} />
        ) : (
          <Field component={TextField} {...stateFieldProps} />
        )}
        <Field component={TextField} {...getFieldProps("codeZip", appMessages.zip, "postal-code")} />
      </FieldGrid>
      <CheckinTerms terms={formatMessage(appMessages.creditOnboardTermsAndConditions, { lineBreaks: "\n\n" })} />
    </>,
  );
}
