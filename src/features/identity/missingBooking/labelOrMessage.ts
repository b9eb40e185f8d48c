import type { MessageDescriptor } from "#brand/messages/types";

/** The content service's own label when it has one under this key. */
export const labelOrMessage = (
  labels: Record<string, string | undefined>,
  key: string,
  fallback: MessageDescriptor,
): MessageDescriptor => {
  const label = labels[key];
  return label ? { id: `aem.${key}`, defaultMessage: label } : fallback;
};
