import type { ReactNode } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import { isMessage } from "#brand/messages/isMessage";

/** Renders a form error, which is either a message from `appMessages` or a React node. */
export const FieldErrorText = ({ error }: { error: unknown }) =>
  isMessage(error) ? <FormattedMessage {...error} /> : (error as ReactNode);
