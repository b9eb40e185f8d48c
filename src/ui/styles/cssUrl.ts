/** An address as a CSS url(). In quotes, else a blank, a quote or a bracket in it loses the picture. */
export const cssUrl = (url: string) => `url("${url.replace(/["\\]/g, "\\$&").replace(/\n/g, "\\a ")}")`;
