import { createElement, Fragment, type ReactNode } from "react";
import { formatText, type MessageValues } from "./formatText";
import { withSites } from "./messages/contacts";
import type { MessageDescriptor } from "./messages/types";

type PrimitiveValue = string | number | boolean | null | undefined;

/** Formats the texts of the catalogue. */
export interface IntlShape {
  locale: string;
  /** A text, or with elements among the values an element. */
  formatMessage(message: MessageDescriptor, values?: Record<string, PrimitiveValue>): string;
  formatMessage(message: MessageDescriptor, values?: MessageValues): ReactNode;
}

function formatMessage({ defaultMessage }: MessageDescriptor, values?: MessageValues) {
  const parts = formatText(withSites(defaultMessage), values);
  return parts.some((part) => typeof part === "object" && part !== null)
    ? createElement(Fragment, null, ...parts)
    : parts.join("");
}

/** The app speaks one language. */
export const intl = { locale: "en-US", formatMessage } as IntlShape;
