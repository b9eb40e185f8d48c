import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Body1 } from "#ui/text/Typography";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useNextStepButton } from "../wizard/useNextStepButton";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { DocumentForm, type DocumentKind } from "./DocumentForm";
import { TRAVEL_DOCUMENTS } from "./travelDocuments";
import { validatePassport } from "./validateDocuments";

const PASSPORT: DocumentKind = {
  form: FORM_NAMES.VERIFY_PASSPORT,
  documentType: TRAVEL_DOCUMENTS.DOC_CODE.P,
  fields: [
    "issueCountryCode",
    "documentNumber",
    "confirmDocumentNumber",
    "issueDate",
    "expirationDate",
    "birthCountryCode",
  ],
  validate: validatePassport,
};

export function PassportForm() {
  const { formatMessage } = useIntl();
  const nextStepButton = useNextStepButton(PASSPORT.form, appMessages.verifyFlightDetails);
  return (
    <OlciStepLayout {...useWizardNavigation()} action={nextStepButton}>
      <OlciStepsHeader current={3} title={appMessages.enterPassport} />
      <Body1>{formatMessage(appMessages.passportExpirationWarning)}</Body1>
      <DocumentForm {...PASSPORT} />
    </OlciStepLayout>
  );
}
