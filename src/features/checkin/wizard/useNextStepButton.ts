import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { selectIsFormInvalid } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";

/** Returns the props of the button that submits a step's form. Its label contains the name of the next step. */
export function useNextStepButton(form: string, next: MessageDescriptor) {
  const { formatMessage } = useIntl();
  const disabled = useSelector((state: RootState) => selectIsFormInvalid(state, form));
  const label = formatMessage(appMessages.OlciNextStep, { next: formatMessage(next) });
  return { label, form, type: "submit", disabled } as const;
}
