import { createIntl, type IntlShape } from "react-intl";

/**
 * Formats the texts of the catalogue, for the screens and for the epics. The text is always the descriptor's own; what
 * looks like a tag in it is HTML for the safe renderer, or just text.
 */
export function createAppIntl(locale = "en-US"): IntlShape {
  const intl = createIntl({ locale, defaultLocale: "en-US", onError: () => {} });
  const formatMessage = ((...[descriptor, values]: Parameters<IntlShape["formatMessage"]>) =>
    intl.formatMessage(descriptor, values, { ignoreTag: true })) as IntlShape["formatMessage"];
  return { ...intl, formatMessage, $t: formatMessage };
}
