import type { ReactNode } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import { isMessage } from "#brand/messages/isMessage";

/** An error of a form: a text of the catalogue, or something that can be shown as it is. */
export const FieldErrorText = ({ error }: { error: unknown }) =>
  isMessage(error) ? <FormattedMessage {...error} /> : (error as ReactNode);
