import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { callingCodeOptions } from "#ui/fields/options/callingCodes";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { LabelGrid } from "#ui/layout/grids";
import { setGuestInfo } from "../actions";
import { selectCheckinGuests } from "../selectors";
import { OlciForm } from "../wizard/OlciForm";
import { type GuestInfoValues, toGuestInfo, toGuestInfoValues } from "./guestInfoValues";
import { validateGuestInfo } from "./validateGuestInfo";

const { OLCI_GUEST_INFO } = FORM_NAMES;
const NEXT_STEP = "./travelDocument";
const countries = countryOptions();
const callingCodes = callingCodeOptions();

const FIELD_GROUPS: readonly (keyof GuestInfoValues)[][] = [
  ["noMiddleName", "middleName"],
  ["primaryNumberCode", "primaryNumber"],
  ["secondaryNumberCode", "secondaryNumber"],
];

/** Form for the personal data that the guest can edit. */
export function GuestInfoForm({ selectedGuest }: { selectedGuest: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const guest = useSelector(selectCheckinGuests)[selectedGuest];
  const hasNoMiddleName = useFormState(OLCI_GUEST_INFO, ({ values }) => !!values.noMiddleName);

  const save = (values: GuestInfoValues) => {
    dispatch(setGuestInfo({ checkinGuests: toGuestInfo(values), successPath: NEXT_STEP }));
  };
  const getFieldProps = (name: keyof GuestInfoValues, label: MessageDescriptor, autoComplete: string) => ({
    name,
    autoComplete,
    label: formatMessage(label),
    labeled: true,
  });
  return (
    <OlciForm
      form={OLCI_GUEST_INFO}
      nextStep={NEXT_STEP}
      initialValues={guest && toGuestInfoValues(guest)}
      fieldGroups={FIELD_GROUPS}
      validate={validateGuestInfo}
      isSubmittingAction={setGuestInfo.type}
      showErrorElement={false}
      onSave={save}
    >
      <Field component={CheckboxField} name="noMiddleName" label={formatMessage(appMessages.noMiddleName)} noMargin />
      <FieldGrid>
        <Field
          component={TextField}
          {...getFieldProps("middleName", appMessages.middleName, "additional-name")}
          required={!hasNoMiddleName}
          disabled={hasNoMiddleName}
        />
        <Field
          component={SelectField}
          {...getFieldProps("nationality", appMessages.citizenship, "off")}
          options={countries}
          required
        />
        <Field
          component={SelectField}
          {...getFieldProps("countryOfResidence", appMessages.countryOfResidence, "country")}
          options={countries}
          required
        />
        <Field
          component={SelectField}
          {...getFieldProps("countryCode", appMessages.country, "country")}
          options={countries}
          required
        />
        <Field
          component={TextField}
          {...getFieldProps("street1", appMessages.addressLine1, "address-line1")}
          required
        />
        <Field component={TextField} {...getFieldProps("street2", appMessages.addressLine2, "address-line2")} />
        <Field component={TextField} {...getFieldProps("city", appMessages.city, "address-level2")} required />
        <Field component={TextField} {...getFieldProps("stateCode", appMessages.state, "address-level1")} required />
        <Field component={TextField} {...getFieldProps("zipCode", appMessages.zip, "postal-code")} required />
        <Field component={TextField} {...getFieldProps("eref", appMessages.email, "email")} type="email" required />
        <LabelGrid>
          <Field
            component={SelectField}
            {...getFieldProps("primaryNumberCode", appMessages.phoneNumberCountryCode, "tel-country-code")}
            options={callingCodes}
            required
          />
          <Field
            component={TextField}
            {...getFieldProps("primaryNumber", appMessages.primaryPhone, "tel-national")}
            type="tel"
            required
          />
        </LabelGrid>
        <LabelGrid>
          <Field
            component={SelectField}
            {...getFieldProps("secondaryNumberCode", appMessages.phoneNumberCountryCode, "off")}
            options={callingCodes}
          />
          <Field
            component={TextField}
            {...getFieldProps("secondaryNumber", appMessages.secondaryPhoneOptional, "off")}
            type="tel"
          />
        </LabelGrid>
      </FieldGrid>
    </OlciForm>
  );
}
