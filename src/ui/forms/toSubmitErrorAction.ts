import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import { formActions } from "#forms/formActions";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { processError } from "./processError";

/**
 * Returns the action that tells the guest why a form couldn't be submitted. The form shows the error if the guest is
 * still on its page. Otherwise a toast shows it, because the same form may already be open for another item.
 */
export function toSubmitErrorAction(trigger: object, state: RootState, formName: string, error: unknown) {
  if (isStillOnTriggerPage(trigger, state)) return formActions.stopSubmit(formName, { _error: error });
  const { error: reason, values } = processError(error, { formName }) ?? { error: appMessages.unknownError };
  return openErrorToastMessage(isMessage(reason) ? intl.formatMessage(reason, values) : reason);
}
