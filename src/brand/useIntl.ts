import { intl } from "./intl";

/** The formatter for the texts of a screen. */
export const useIntl = () => intl;
