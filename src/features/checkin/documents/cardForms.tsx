import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { toTitleCase } from "#core/text";
import { selectIsFormInvalid } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { placeholder } from "#ui/forms/options/SelectOption";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body1, H2 } from "#ui/text/Typography";
import { DocumentForm, type DocumentKind } from "./DocumentForm";
import { OlciBottomButton, OlciPageContent, OlciStepsLabel } from "./frameParts";
import { validateBirthCertificate, validateDriverLicense, validateFastCard } from "./validateDocuments";

const UNITED_STATES = "United States of America";
const CANADA = "Canada";

const LICENSE = {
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

const CARD = {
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
  const isInvalid = useSelector((state: RootState) => selectIsFormInvalid(state, kind.form));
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
            <OlciBottomButton disabled={isInvalid}>{formatMessage(appMessages.nextFlightDetails)}</OlciBottomButton>
          }
        />
      </OlciPageContent>
    </PageContainer>
  );
}

const documentPage = (heading: MessageDescriptor, kind: DocumentKind) => () => (
  <DocumentFormPage kind={kind} heading={useIntl().formatMessage(heading)} />
);

export const EnhancedLicenseForm = documentPage(appMessages.enterLicense, {
  ...LICENSE,
  form: FORM_NAMES.VERIFY_LICENSE,
  documentType: "d",
  issueCountries: [placeholder("Country"), { label: UNITED_STATES, value: "US" }, { label: CANADA, value: "CA" }],
});

export const NonLicenseIdForm = documentPage(appMessages.enterNonLicense, {
  ...LICENSE,
  form: FORM_NAMES.VERIFY_NONLICENSE,
  documentType: "e",
  issueCountries: [placeholder("Country"), { label: CANADA, value: "CA" }, { label: UNITED_STATES, value: "US" }],
});

export const FastCardForm = documentPage(appMessages.enterFast, {
  ...CARD,
  form: FORM_NAMES.VERIFY_FAST,
  documentType: "f",
  hasNoVisaMark: true,
});

export const NexusCardForm = documentPage(appMessages.enterNexus, {
  ...CARD,
  form: FORM_NAMES.VERIFY_NEXUS,
  documentType: "n",
});

export const SentriCardForm = documentPage(appMessages.enterSentri, {
  ...CARD,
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
