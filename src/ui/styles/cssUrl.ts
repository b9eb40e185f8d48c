/**
 * Returns a URL as a CSS `url()`. The URL is quoted and escaped, because spaces, quotes and brackets would break the
 * CSS.
 */
export const cssUrl = (url: string) => `url("${url.replace(/["\\]/g, "\\$&").replace(/\n/g, "\\a ")}")`;
