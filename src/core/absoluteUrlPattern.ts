/**
 * Matches absolute web URLs that contain a host. Doesn't match URLs like "https:///path", because browsers would use
 * "path" as the host.
 */
export const ABSOLUTE_URL_PATTERN = /^https?:\/\/[^/]/i;
