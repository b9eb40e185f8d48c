import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { DateField } from "#ui/fields/DateField";
import { countryOptions } from "#ui/fields/options/countryOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { stateOptions } from "#ui/fields/options/stateOptions";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import type { DocumentValues } from "./documentValues";

export type DocumentFieldName = Exclude<keyof DocumentValues, "visaRequirement">;

const FIELD_LABELS = {
  issueCountryCode: appMessages.issueCountryCode,
  docStateCode: appMessages.docStateCode,
  documentNumber: appMessages.documentNumber,
  confirmDocumentNumber: appMessages.confirmDocumentNumber,
  issueDate: appMessages.issueDateLabel,
  expirationDate: appMessages.expirationDateLabel,
  birthCountryCode: appMessages.birthCountryCode,
  placeOfBirth: appMessages.placeOfBirth,
};

const countries = countryOptions();

interface Props {
  /** Name of the form that contains the field. */
  form: string;
  name: DocumentFieldName;
  issueCountries: readonly SelectOption[];
}

/** Field in a travel document form. The options for the state or province depend on the selected issuing country. */
export function DocumentField({ form, name, issueCountries }: Props) {
  const { formatMessage } = useIntl();
  const issueCountryCode = useFormState(form, ({ values }) => (values as DocumentValues).issueCountryCode);
  const isProvince = name === "docStateCode" && issueCountryCode === "CA";
  const label = formatMessage(isProvince ? appMessages.docProvinceCode : FIELD_LABELS[name]);
  const fieldProps = { name, label, labeled: true, required: true, autoComplete: "off" };
  switch (name) {
    case "issueCountryCode":
      return <Field component={SelectField} {...fieldProps} options={issueCountries} />;
    case "docStateCode":
      return <Field component={SelectField} {...fieldProps} options={stateOptions(issueCountryCode)} />;
    case "birthCountryCode":
      return <Field component={SelectField} {...fieldProps} options={countries} />;
    case "issueDate":
    case "expirationDate":
      return <Field component={DateField} {...fieldProps} />;
    case "placeOfBirth":
      return <Field component={TextField} {...fieldProps} />;
    default:
      return <Field component={TextField} {...fieldProps} autoCapitalize="characters" />;
  }
}
