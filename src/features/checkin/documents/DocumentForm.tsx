import styled from "@emotion/styled";
import { type ReactNode, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { selectCheckin } from "#state/selectors/checkin";
import { CheckboxLabelLink } from "#ui/buttons/CheckboxLabelLink";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { countryOptions } from "#ui/fields/options/countryOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { Body2 } from "#ui/text/Typography";
import { setTravelDocument } from "../actions";
import { selectCheckinGuests, selectCheckinPassengers, selectIsWebItineraryO } from "../selectors";
import { OlciForm } from "../wizard/OlciForm";
import { DocumentField, type DocumentFieldName } from "./DocumentField";
import { type DocumentValues, toDocumentValues, toTravelDocument } from "./documentValues";
import { findImmigrationDocument } from "./travelDocuments";
import { VisaRequirementDrawer } from "./VisaRequirementDrawer";
import type { DocumentValidator } from "./validateDocuments";

/** Settings for one kind of travel document form, e.g. the passport form. */
export interface DocumentKind {
  /** Name of the form, one of `FORM_NAMES`. */
  form: string;
  /** The server's code for this kind of document, e.g. "P" for a passport. */
  documentType: string;
  /** Names of the fields, in display order. */
  fields: readonly DocumentFieldName[];
  /** Countries that issue this kind of document. Defaults to all countries. */
  issueCountries?: readonly SelectOption[];
  validate: DocumentValidator;
  /** Whether to hide the visa checkbox's "required" mark. */
  hasNoVisaMark?: boolean;
}

interface Props extends DocumentKind {
  /** Shown above the fields. */
  heading?: ReactNode;
  /** Shown below the fields. */
  button?: ReactNode;
}

const countries = countryOptions();

/** Form for a travel document. The initial values come from the guest's stored document. */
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
  const [isVisaOpen, setIsVisaOpen] = useState(false);

  const document = findImmigrationDocument(guests, documentType.toLowerCase(), guestIndex);
  const storedValues = document && toDocumentValues(document, passenger?.placeOfBirth, issueCountries);
  const initialValues = Object.fromEntries(shownFields.map((name) => [name, storedValues?.[name]]));

  const save = ({ placeOfBirth, ...values }: DocumentValues) => {
    dispatch(
      setTravelDocument({
        immigrationDocInfos: toTravelDocument(values, documentType),
        ...(placeOfBirth && { placeOfBirth }),
        formName: form,
      }),
    );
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
        // When the check-in is fetched again, update all of these fields or none. Otherwise, the form could mix data
        // from two documents.
        fieldGroups={[[...shownFields, "visaRequirement"]]}
        validate={(values) => validate(values, { disembarkDate, isPlaceOfBirthRequired })}
        isSubmittingAction={setTravelDocument.type}
        showErrorElement={false}
        onSave={save}
      >
        <Rows>
          {heading}
          {shownFields.length > 0 && (
            <Fields>
              {shownFields.map((name) => (
                <DocumentField key={name} form={form} name={name} issueCountries={issueCountries} />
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
  // Start a new row with the document number so that the confirmation field is next to it.
  "& > :has([name=documentNumber])": { gridColumnStart: 1 },
});
