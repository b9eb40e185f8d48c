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
import type { TravelDocument } from "#state/shapes/checkin";
import { LabelAction } from "#ui/buttons/LabelAction";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { DateField } from "#ui/forms/DateField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { countryOptions } from "#ui/forms/options/countryOptions";
import type { SelectOption } from "#ui/forms/options/SelectOption";
import { stateOptions } from "#ui/forms/options/stateOptions";
import { SelectField } from "#ui/forms/SelectField";
import { TextField } from "#ui/forms/TextField";
import { Body2 } from "#ui/text/Typography";
import { setTravelDocument } from "../actions";
import { OlciForm } from "../components/OlciForm";
import { findImmigrationDocument } from "../model/travelDocuments";
import { VisaRequirementDrawer } from "./VisaRequirementDrawer";
import type { DocumentValidator, DocumentValues } from "./validateDocuments";

type DocumentField = Exclude<keyof DocumentValues, "visaRequirement">;

/** What one kind of document asks for. */
export interface DocumentKind {
  /** One of `FORM_NAMES`. */
  form: string;
  /** The letter by which the server knows the kind. */
  documentType: string;
  /** In their order on the page. */
  fields: readonly DocumentField[];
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

const LABELS = {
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

const valueIn = (options: readonly SelectOption[], code: string | undefined) =>
  options.find(({ value }) => value.toLowerCase() === code?.toLowerCase())?.value;

/** The days are sent as midnight UTC: west of it the phone's own zone has the day before. */
const dayOf = (moment: string | undefined) => parseIsoUtc(moment).toISODate() ?? undefined;
const momentOf = (day: string) => `${day}T00:00:00.000Z`;

/** What is on file, but for the number's confirmation and the acknowledgement: those are the guest's to give. */
const storedValues = (
  document: TravelDocument,
  placeOfBirth: string | undefined,
  issueCountries: readonly SelectOption[],
): DocumentValues => ({
  issueCountryCode: valueIn(issueCountries, document.issueCountryCode),
  docStateCode: document.docStateCode,
  // The server writes null for a number that it doesn't have.
  documentNumber: document.documentNumber ?? undefined,
  issueDate: dayOf(document.issueDate),
  expirationDate: dayOf(document.expirationDate),
  birthCountryCode: valueIn(countries, document.birthCountryCode),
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
  const stored = document && storedValues(document, passenger?.placeOfBirth, issueCountries);
  const initialValues = Object.fromEntries(shownFields.map((name) => [name, stored?.[name]]));
  const check = useMemo(
    () => (values: DocumentValues) => validate(values, { disembarkDate, isPlaceOfBirthRequired }),
    [validate, disembarkDate, isPlaceOfBirthRequired],
  );

  const save = ({ placeOfBirth, ...values }: DocumentValues) => {
    const { issueDate, expirationDate, docStateCode } = values;
    const document = {
      ...values,
      documentType,
      ...(expirationDate && { expirationDate: momentOf(expirationDate) }),
      ...(issueDate && { issueDate: momentOf(issueDate) }),
      ...(docStateCode && { issueCityName: docStateCode }),
    };
    dispatch(
      setTravelDocument({ immigrationDocInfos: document, ...(placeOfBirth && { placeOfBirth }), formName: form }),
    );
  };

  const field = (name: DocumentField) => {
    const isProvince = name === "docStateCode" && issueCountryCode === "CA";
    const label = formatMessage(isProvince ? appMessages.docProvinceCode : LABELS[name]);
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
    <LabelAction key="visa" onPress={() => setIsVisaOpen(true)}>
      {formatMessage(appMessages.visaRequirement)}
    </LabelAction>
  );
  return (
    <>
      <OlciForm
        form={form}
        initialValues={initialValues}
        // Half of two passports would be sent.
        parts={[[...shownFields, "visaRequirement"]]}
        validate={check}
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
