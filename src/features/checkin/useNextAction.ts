import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { isFormInvalidSelector } from "./formSelectors";

/** The button that submits a step's form and names what comes next. */
export function useNextAction(form: string, next: MessageDescriptor) {
  const { formatMessage } = useIntl();
  const disabled = useSelector(isFormInvalidSelector(form));
  const label = formatMessage(appMessages.OlciNextStep, { next: formatMessage(next) });
  return { label, form, type: "submit", disabled } as const;
}
