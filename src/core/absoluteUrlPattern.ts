/** Matches URLs outside the app. Without a host, as in "https:///path", browsers would take "path" for the host. */
export const ABSOLUTE_URL_PATTERN = /^https?:\/\/[^/]/i;
