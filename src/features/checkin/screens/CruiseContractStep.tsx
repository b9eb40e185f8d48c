import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { toTitleCase } from "#core/text";
import { routerReplace } from "#state/actions/router";
import { AppForm } from "#ui/forms/AppForm";
import { Body1 } from "#ui/text/Typography";
import { OlciStepLayout } from "../components/OlciStepLayout";
import { OlciStepsHeader } from "../components/OlciTitleBlock";
import { useNextAction } from "../useNextAction";
import { useWaysOut } from "../useWaysOut";

const { OLCI_CRUISE_CONTRACT } = FORM_NAMES;

/** The contract's place: it has no text yet, and nothing to accept. */
export function CruiseContractStep() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const action = useNextAction(OLCI_CRUISE_CONTRACT, appMessages.guestInformation);
  return (
    <OlciStepLayout {...useWaysOut()} action={action}>
      <OlciStepsHeader current={1} steps={6} title={toTitleCase(formatMessage(appMessages.cruiseContract))} />
      <AppForm
        form={OLCI_CRUISE_CONTRACT}
        showErrorElement={false}
        onSubmit={() => dispatch(routerReplace("./guestInformation"))}
      >
        <Body1 align="center">This is the cruise contract page.</Body1>
      </AppForm>
    </OlciStepLayout>
  );
}
