import type { ReactNode } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import type { MessageDescriptor } from "#brand/messages/types";

/** An error of a form: a text of the catalogue, or something that can be shown as it is. */
export function FieldErrorText({ error }: { error: unknown }) {
  if (error && typeof error === "object" && "id" in error)
    return <FormattedMessage {...(error as MessageDescriptor)} />;
  return error as ReactNode;
}
