/**
 * Matches URLs outside the app. Doesn't match URLs without a host, e.g. "https:///path", because browsers would use
 * "path" as the host.
 */
export const ABSOLUTE_URL_PATTERN = /^https?:\/\/[^/]/i;
