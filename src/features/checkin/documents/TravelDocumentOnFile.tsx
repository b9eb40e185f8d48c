import { useDispatch } from "react-redux";
import { Navigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { routerReplace } from "#state/actions/router";
import { Body1 } from "#ui/text/Typography";
import { OlciForm } from "../wizard/OlciForm";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useNextStepButton } from "../wizard/useNextStepButton";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { DocumentDetails } from "./DocumentDetails";
import { EditDocumentButton } from "./EditDocumentButton";
import { useGuestDocuments } from "./useGuestDocuments";

/**
 * Wizard step for a guest whose travel document is already stored. The guest can continue or choose another document.
 */
export function TravelDocumentOnFile() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const wizardNavigation = useWizardNavigation();
  const nextStepButton = useNextStepButton(FORM_NAMES.OLCI_TRAVEL_DOCUMENT, appMessages.verifyFlightDetails);
  const { guest, document, steps } = useGuestDocuments();
  const chooserPath = `${steps}/travelDocument/select`;
  if (!guest || !document) return <Navigate to={chooserPath} replace />;
  return (
    <OlciStepLayout {...wizardNavigation} action={nextStepButton}>
      <OlciStepsHeader current={3} title={appMessages.travelDocument} />
      <OlciForm form={FORM_NAMES.OLCI_TRAVEL_DOCUMENT} nextStep={`${steps}/flightDetails`} showErrorElement={false}>
        <Body1>{formatMessage(appMessages.documentOnFile)}</Body1>
      </OlciForm>
      <DocumentDetails guest={guest} document={document} />
      <EditDocumentButton onClick={() => dispatch(routerReplace(chooserPath))} />
    </OlciStepLayout>
  );
}
