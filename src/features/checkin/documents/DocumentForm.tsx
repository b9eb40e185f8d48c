import styled from "@emotion/styled";
import { Fragment, type ReactNode, useMemo, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { parseIsoUtc } from "#core/time";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import {
  selectCheckin,
  selectCheckinGuests,
  selectCheckinPassengers,
  selectIsWebItineraryO,
} from "#state/selectors/checkin";
import type { TravelDocument } from "#state/types/checkin";
import { CheckboxLabelLink } from "#ui/buttons/CheckboxLabelLink";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { DateField } from "#ui/fields/DateField";
import { countryOptions } from "#ui/fields/options/countryOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { stateOptions } from "#ui/fields/options/stateOptions";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { Body2 } from "#ui/text/Typography";
import { setTravelDocument } from "../actions";
import { OlciForm } from "../wizard/OlciForm";
import { findImmigrationDocument } from "./travelDocuments";
import { VisaRequirementDrawer } from "./VisaRequirementDrawer";
import type { DocumentValidator, DocumentValues } from "./validateDocuments";

type DocumentFieldName = Exclude<keyof DocumentValues, "visaRequirement">;

/** What one kind of document asks for. */
export interface DocumentKind {
  /** One of `FORM_NAMES`. */
  form: string;
  /** The letter by which the server knows the kind. */
  documentType: string;
  /** In their order on the page. */
  fields: readonly DocumentFieldName[];
  /** Who issues such documents. */
  issueCountries?: readonly SelectOption[];
  validate: DocumentValidator;
  /** Leaves the mark of a required field off the acknowledgement. */
  hasNoVisaMark?: boolean;
}

interface Props extends DocumentKind {
  /** Before the fields. */
  heading?: ReactNode;
  /** After them. */
  button?: ReactNode;
}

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

const findOptionValue = (options: readonly SelectOption[], code: string | undefined) =>
  options.find(({ value }) => value.toLowerCase() === code?.toLowerCase())?.value;

/** The days are sent as midnight UTC: west of it the phone's own zone has the day before. */
const toIsoDay = (moment: string | undefined) => parseIsoUtc(moment).toISODate() ?? undefined;
const toUtcMidnight = (day: string) => `${day}T00:00:00.000Z`;

/** What is on file, but for the number's confirmation and the acknowledgement: those are the guest's to give. */
const toDocumentValues = (
  document: TravelDocument,
  placeOfBirth: string | undefined,
  issueCountries: readonly SelectOption[],
): DocumentValues => ({
  issueCountryCode: findOptionValue(issueCountries, document.issueCountryCode),
  docStateCode: document.docStateCode,
  // The server writes null for a number that it doesn't have.
  documentNumber: document.documentNumber ?? undefined,
  issueDate: toIsoDay(document.issueDate),
  expirationDate: toIsoDay(document.expirationDate),
  birthCountryCode: findOptionValue(countries, document.birthCountryCode),
  placeOfBirth,
});

/** The fields of a travel document, filled with the one on file. */
export function DocumentForm({
  form,
  documentType,
  fields,
  issueCountries = countries,
  validate,
  hasNoVisaMark = false,
  heading,
  button,
}: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const guestIndex = Number(useParams().guestIndex);
  const guests = useSelector(selectCheckinGuests);
  const passenger = useSelector(selectCheckinPassengers)[guestIndex];
  const { disembarkDate } = useSelector(selectCheckin);
  const isWebItineraryO = useSelector(selectIsWebItineraryO);
  const shownFields = fields.filter((name) => name !== "placeOfBirth" || isWebItineraryO);
  const isPlaceOfBirthRequired = shownFields.includes("placeOfBirth");
  const issueCountryCode = useFormState(form, ({ values }) => (values as DocumentValues).issueCountryCode);
  const [isVisaOpen, setIsVisaOpen] = useState(false);

  const document = findImmigrationDocument(guests, documentType.toLowerCase(), guestIndex);
  const storedValues = document && toDocumentValues(document, passenger?.placeOfBirth, issueCountries);
  const initialValues = Object.fromEntries(shownFields.map((name) => [name, storedValues?.[name]]));
  const validateValues = useMemo(
    () => (values: DocumentValues) => validate(values, { disembarkDate, isPlaceOfBirthRequired }),
    [validate, disembarkDate, isPlaceOfBirthRequired],
  );

  const save = ({ placeOfBirth, ...values }: DocumentValues) => {
    const { issueDate, expirationDate, docStateCode } = values;
    const document = {
      ...values,
      documentType,
      ...(expirationDate && { expirationDate: toUtcMidnight(expirationDate) }),
      ...(issueDate && { issueDate: toUtcMidnight(issueDate) }),
      ...(docStateCode && { issueCityName: docStateCode }),
    };
    dispatch(
      setTravelDocument({ immigrationDocInfos: document, ...(placeOfBirth && { placeOfBirth }), formName: form }),
    );
  };

  const field = (name: DocumentFieldName) => {
    const isProvince = name === "docStateCode" && issueCountryCode === "CA";
    const label = formatMessage(isProvince ? appMessages.docProvinceCode : FIELD_LABELS[name]);
    const common = { name, label, labeled: true, required: true, autoComplete: "off" };
    switch (name) {
      case "issueCountryCode":
        return <Field component={SelectField} {...common} options={issueCountries} />;
      case "docStateCode":
        return <Field component={SelectField} {...common} options={stateOptions(issueCountryCode)} />;
      case "birthCountryCode":
        return <Field component={SelectField} {...common} options={countries} />;
      case "issueDate":
      case "expirationDate":
        return <Field component={DateField} {...common} />;
      case "placeOfBirth":
        return <Field component={TextField} {...common} />;
      default:
        return <Field component={TextField} {...common} autoCapitalize="characters" />;
    }
  };

  const visaLink = (
    <CheckboxLabelLink key="visa" onPress={() => setIsVisaOpen(true)}>
      {formatMessage(appMessages.visaRequirement)}
    </CheckboxLabelLink>
  );
  return (
    <>
      <OlciForm
        form={form}
        initialValues={initialValues}
        // Half of two passports would be sent.
        parts={[[...shownFields, "visaRequirement"]]}
        validate={validateValues}
        isSubmittingAction={setTravelDocument.type}
        showErrorElement={false}
        onSave={save}
      >
        <Rows>
          {heading}
          {shownFields.length > 0 && (
            <Fields>
              {shownFields.map((name) => (
                <Fragment key={name}>{field(name)}</Fragment>
              ))}
            </Fields>
          )}
          <Body2>{formatMessage(appMessages.visaRequirementDisclaimer)}</Body2>
          <Field
            component={CheckboxField}
            name="visaRequirement"
            label={formatMessage(appMessages.visaAcknowledge, { visaRequirementButton: visaLink })}
            required={!hasNoVisaMark}
          />
          {button}
        </Rows>
      </OlciForm>
      <VisaRequirementDrawer open={isVisaOpen} onClose={() => setIsVisaOpen(false)} />
    </>
  );
}

const Rows = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.25rem" });
const Fields = styled(FieldGrid)({
  margin: 0,
  // Beside it stands its confirmation.
  "& > :has([name=documentNumber])": { gridColumnStart: 1 },
});
