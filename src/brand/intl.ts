import { createElement, Fragment, type ReactNode } from "react";
import { formatText, type MessageValues } from "./formatText";
import { insertSiteUrls } from "./messages/contacts";
import type { MessageDescriptor } from "./messages/types";

type PrimitiveValue = string | number | boolean | null | undefined;

/** Formats the app's messages. */
export interface IntlShape {
  locale: string;
  /** Returns a string, or an element if one of the values is an element. */
  formatMessage(message: MessageDescriptor, values?: Record<string, PrimitiveValue>): string;
  formatMessage(message: MessageDescriptor, values?: MessageValues): ReactNode;
}

function formatMessage({ defaultMessage }: MessageDescriptor, values?: MessageValues) {
  const parts = formatText(insertSiteUrls(defaultMessage), values);
  return parts.some((part) => typeof part === "object" && part !== null)
    ? createElement(Fragment, null, ...parts)
    : parts.join("");
}

/** The app is only available in English. */
export const intl = { locale: "en-US", formatMessage } as IntlShape;
