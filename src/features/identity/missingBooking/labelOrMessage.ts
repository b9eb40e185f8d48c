import type { MessageDescriptor } from "#brand/messages/types";

/** Returns the content service's label for `key`, or `fallback` if there is none. */
export const labelOrMessage = (
  labels: Record<string, string | undefined>,
  key: string,
  fallback: MessageDescriptor,
): MessageDescriptor => {
  const label = labels[key];
  return label ? { id: `aem.${key}`, defaultMessage: label } : fallback;
};
