import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import { formActions } from "#forms/formActions";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { processError } from "./processError";

/**
 * Says why what a form has sent was refused: in the form, or in a toast to who has left its page meanwhile. The form may
 * stand there again, for something else.
 */
export function toSubmitErrorAction(trigger: object, state: RootState, formName: string, error: unknown) {
  if (isStillOnTriggerPage(trigger, state)) return formActions.stopSubmit(formName, { _error: error });
  const { error: reason, values } = processError(error, { formName }) ?? { error: appMessages.unknownError };
  return openErrorToastMessage(isMessage(reason) ? intl.formatMessage(reason, values) : reason);
}
