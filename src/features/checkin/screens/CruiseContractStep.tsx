import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1 } from "#ui/text/Typography";
import { OlciForm } from "../components/OlciForm";
import { OlciStepLayout } from "../components/OlciStepLayout";
import { OlciStepsHeader } from "../components/OlciTitleBlock";
import { useNextAction } from "../useNextAction";
import { useWaysOut } from "../useWaysOut";

const { OLCI_CRUISE_CONTRACT } = FORM_NAMES;

/** The contract's place. It can't be accepted here: the operator says by the boarding pass that it was. */
export function CruiseContractStep() {
  const { formatMessage } = useIntl();
  const action = useNextAction(OLCI_CRUISE_CONTRACT, appMessages.guestInformation);
  return (
    <OlciStepLayout {...useWaysOut()} action={action}>
      <OlciStepsHeader current={1} title={appMessages.cruiseContract} />
      <OlciForm form={OLCI_CRUISE_CONTRACT} nextStep="./guestInformation" showErrorElement={false}>
        <SanitizedHtml component={Body1} html={formatMessage(appMessages.missingCheckIns)} />
      </OlciForm>
    </OlciStepLayout>
  );
}
