import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { toTitleCase } from "#core/text";
import { selectIsFormInvalid } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { placeholder } from "#ui/fields/options/SelectOption";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body1, H2 } from "#ui/text/Typography";
import { DocumentForm, type DocumentKind } from "./DocumentForm";
import { OlciBottomButton, OlciPageContent, OlciStepsLabel } from "./olciPageParts";
import { validateBirthCertificate, validateDriverLicense, validateFastCard } from "./validateDocuments";

const UNITED_STATES = "United States of America";
const CANADA = "Canada";

const LICENSE_FORM_DEFAULTS = {
  fields: [
    "issueCountryCode",
    "docStateCode",
    "documentNumber",
    "confirmDocumentNumber",
    "issueDate",
    "expirationDate",
    "birthCountryCode",
    "placeOfBirth",
  ],
  validate: validateDriverLicense,
} as const;

const TRAVEL_CARD_FORM_DEFAULTS = {
  fields: ["issueCountryCode", "expirationDate", "birthCountryCode", "placeOfBirth"],
  issueCountries: [placeholder("Country"), { label: CANADA, value: "ca" }, { label: UNITED_STATES, value: "us" }],
  validate: validateFastCard,
} as const;

interface PageProps {
  kind: DocumentKind;
  heading: ReactNode;
  children?: ReactNode;
}

function DocumentFormPage({ kind, heading, children }: PageProps) {
  const { formatMessage } = useIntl();
  const isFormInvalid = useSelector((state: RootState) => selectIsFormInvalid(state, kind.form));
  return (
    <PageContainer>
      <OlciPageContent>
        <OlciStepsLabel current="3" />
        <DocumentForm
          {...kind}
          heading={
            <>
              <H2 align="center" margin="0">
                {heading}
              </H2>
              {children}
            </>
          }
          button={
            <OlciBottomButton disabled={isFormInvalid}>{formatMessage(appMessages.nextFlightDetails)}</OlciBottomButton>
          }
        />
      </OlciPageContent>
    </PageContainer>
  );
}

const createDocumentPage = (heading: MessageDescriptor, kind: DocumentKind) => () => (
  <DocumentFormPage kind={kind} heading={useIntl().formatMessage(heading)} />
);

export const EnhancedLicenseForm = createDocumentPage(appMessages.enterLicense, {
  ...LICENSE_FORM_DEFAULTS,
  form: FORM_NAMES.VERIFY_LICENSE,
  documentType: "d",
  issueCountries: [placeholder("Country"), { label: UNITED_STATES, value: "US" }, { label: CANADA, value: "CA" }],
});

export const NonLicenseIdForm = createDocumentPage(appMessages.enterNonLicense, {
  ...LICENSE_FORM_DEFAULTS,
  form: FORM_NAMES.VERIFY_NONLICENSE,
  documentType: "e",
  issueCountries: [placeholder("Country"), { label: CANADA, value: "CA" }, { label: UNITED_STATES, value: "US" }],
});

export const FastCardForm = createDocumentPage(appMessages.enterFast, {
  ...TRAVEL_CARD_FORM_DEFAULTS,
  form: FORM_NAMES.VERIFY_FAST,
  documentType: "f",
  hasNoVisaMark: true,
});

export const NexusCardForm = createDocumentPage(appMessages.enterNexus, {
  ...TRAVEL_CARD_FORM_DEFAULTS,
  form: FORM_NAMES.VERIFY_NEXUS,
  documentType: "n",
});

export const SentriCardForm = createDocumentPage(appMessages.enterSentri, {
  ...TRAVEL_CARD_FORM_DEFAULTS,
  form: FORM_NAMES.VERIFY_SENTRI,
  documentType: "s",
});

const BIRTH_CERTIFICATE: DocumentKind = {
  form: FORM_NAMES.VERIFY_BIRTH_CERTIFICATE,
  documentType: "b",
  fields: [],
  validate: validateBirthCertificate,
};

export function BirthCertificateForm() {
  const { formatMessage } = useIntl();
  return (
    <DocumentFormPage kind={BIRTH_CERTIFICATE} heading={toTitleCase(formatMessage(appMessages.verifyBirthCertificate))}>
      <Body1>{formatMessage(appMessages.verifyBirthCertificateSubText)}</Body1>
    </DocumentFormPage>
  );
}
