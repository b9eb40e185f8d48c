import { createIntl, type IntlShape } from "react-intl";

let kept: { locale: string; intl: IntlShape } | undefined;

/** The formatter for the state's locale. Every text carries its own wording, and may hold HTML, so tags are left alone. */
export function getIntl({ intl: { locale = "en-US" } }: { intl: { locale?: string } }): IntlShape {
  if (kept?.locale !== locale) kept = { locale, intl: createTaglessIntl(locale) };
  return kept.intl;
}

function createTaglessIntl(locale: string): IntlShape {
  const intl = createIntl({ locale, defaultLocale: "en-US", onError: () => {} });
  const formatMessage = intl.formatMessage as (
    ...args: [descriptor: object, values?: object, options?: object]
  ) => string;
  const formatTagless: typeof formatMessage = (descriptor, values, options) =>
    formatMessage(descriptor, values, { ...options, ignoreTag: true });
  return { ...intl, formatMessage: formatTagless as IntlShape["formatMessage"] };
}
