/** Of an address outside of the app. In "https:///path", made without its host, browsers take the path for one. */
export const ABSOLUTE_URL_PATTERN = /^https?:\/\/[^/]/i;
