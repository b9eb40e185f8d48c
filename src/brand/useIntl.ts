import { intl } from "./intl";

/** Returns the formatter for the app's messages. */
export const useIntl = () => intl;
