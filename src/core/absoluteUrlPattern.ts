/** Of an address outside of the app. */
export const ABSOLUTE_URL_PATTERN = /^https?:\/\//i;
