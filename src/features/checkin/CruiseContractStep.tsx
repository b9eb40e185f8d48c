import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1 } from "#ui/text/Typography";
import { OlciForm } from "./wizard/OlciForm";
import { OlciStepLayout } from "./wizard/OlciStepLayout";
import { OlciStepsHeader } from "./wizard/OlciTitleBlock";
import { useNextStepButton } from "./wizard/useNextStepButton";
import { useWizardNavigation } from "./wizard/useWizardNavigation";

const { OLCI_CRUISE_CONTRACT } = FORM_NAMES;

/**
 * Wizard step for the cruise contract. Guests can't accept the contract in the app, so the step only shows a message.
 */
export function CruiseContractStep() {
  const { formatMessage } = useIntl();
  const nextStepButton = useNextStepButton(OLCI_CRUISE_CONTRACT, appMessages.guestInformation);
  return (
    <OlciStepLayout {...useWizardNavigation()} action={nextStepButton}>
      <OlciStepsHeader current={1} title={appMessages.cruiseContract} />
      <OlciForm form={OLCI_CRUISE_CONTRACT} nextStep="./guestInformation" showErrorElement={false}>
        <SanitizedHtml component={Body1} html={formatMessage(appMessages.missingCheckIns)} />
      </OlciForm>
    </OlciStepLayout>
  );
}
