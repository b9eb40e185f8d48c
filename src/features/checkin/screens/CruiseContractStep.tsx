import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { Body1 } from "#ui/text/Typography";
import { OlciForm } from "../components/OlciForm";
import { OlciStepLayout } from "../components/OlciStepLayout";
import { OlciStepsHeader } from "../components/OlciTitleBlock";
import { useNextAction } from "../useNextAction";
import { useWaysOut } from "../useWaysOut";

const { OLCI_CRUISE_CONTRACT } = FORM_NAMES;

/** The contract's place: it has no text yet, and nothing to accept. */
export function CruiseContractStep() {
  const action = useNextAction(OLCI_CRUISE_CONTRACT, appMessages.guestInformation);
  return (
    <OlciStepLayout {...useWaysOut()} action={action}>
      <OlciStepsHeader current={1} title={appMessages.cruiseContract} />
      <OlciForm form={OLCI_CRUISE_CONTRACT} nextStep="./guestInformation" showErrorElement={false}>
        <Body1 align="center">This is the cruise contract page.</Body1>
      </OlciForm>
    </OlciStepLayout>
  );
}
