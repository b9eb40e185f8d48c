import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { countryOptions } from "../fields/options/countryOptions";
import { SelectField } from "../fields/SelectField";
import { TextField } from "../fields/TextField";
import { FieldGrid } from "../forms/FieldGrid";
import { H3 } from "../text/Typography";
import { FullWidthSecondaryButton } from "./FullWidthSecondaryButton";
import { stateList } from "./stateList";

interface Props {
  /** Name of the surrounding form. */
  form: string;
  /** Whether the guest chooses the state from a list instead of typing it. */
  showStates: boolean;
  copyFromHomeAddress?: () => void;
}

/** Values of `autoComplete`, which tell the browser how to fill in each field. */
const AUTOFILL_TOKENS = {
  fName: "billing given-name",
  lName: "billing family-name",
  addressLine1: "billing address-line1",
  addressLine2: "billing address-line2",
  city: "billing address-level2",
  country: "billing country",
  state: "billing address-level1",
  zip: "billing postal-code",
  phoneNumber: "billing tel",
  email: "billing email",
};
type Name = keyof typeof AUTOFILL_TOKENS;

const countries = countryOptions();
const states = stateList.map((option) => ({ ...option, disabled: !option.value }));

/** Fields for the billing name and address in a purchase form. */
export function BillingInfoFields({ form, showStates, copyFromHomeAddress }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();

  const getFieldProps = (name: Name, label: MessageDescriptor) => ({
    name,
    autoComplete: AUTOFILL_TOKENS[name],
    label: formatMessage(label),
    labeled: true,
    required: name !== "addressLine2",
  });
  return (
    <>
      <H3 component="h2">{formatMessage(appMessages.billingInfo)}</H3>
      {copyFromHomeAddress && (
        <FullWidthSecondaryButton onClick={copyFromHomeAddress}>
          {formatMessage(appMessages.copyHomeAddress)}
        </FullWidthSecondaryButton>
      )}
      <FieldGrid>
        <Field component={TextField} {...getFieldProps("fName", appMessages.fName)} />
        <Field component={TextField} {...getFieldProps("lName", appMessages.lName)} />
        <Field component={TextField} {...getFieldProps("addressLine1", appMessages.addressLine1)} />
        <Field component={TextField} {...getFieldProps("addressLine2", appMessages.addressLine2)} />
        <Field component={TextField} {...getFieldProps("city", appMessages.city)} />
        <Field
          component={SelectField}
          {...getFieldProps("country", appMessages.country)}
          options={countries}
          // The selected state, e.g. Florida, belongs to the previous country, so clear it. Copying the home address
          // sets both fields and doesn't call this handler.
          onChange={() => dispatch(formActions.clearFields(form, ["state"]))}
        />
        {showStates ? (
          <Field component={SelectField} {...getFieldProps("state", appMessages.state)} options={states} />
        ) : (
          <Field component={TextField} {...getFieldProps("state", appMessages.state)} />
        )}
        <Field component={TextField} {...getFieldProps("zip", appMessages.zip)} />
        <Field component={TextField} {...getFieldProps("phoneNumber", appMessages.phoneNumber)} type="tel" />
        <Field component={TextField} {...getFieldProps("email", appMessages.email)} type="email" />
      </FieldGrid>
    </>
  );
}
