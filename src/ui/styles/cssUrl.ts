/** Returns a URL as a CSS `url()`. Without the quotes, a space, quote or bracket in the URL would break it. */
export const cssUrl = (url: string) => `url("${url.replace(/["\\]/g, "\\$&").replace(/\n/g, "\\a ")}")`;
