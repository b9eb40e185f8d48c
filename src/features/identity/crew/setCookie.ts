const ONE_YEAR_MS = 31536000000;

/** The separate crew pages read these cookies as plain JSON. */
export function setCookie(key: string, value: unknown) {
  const expires = new Date(Date.now() + ONE_YEAR_MS).toUTCString();
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store isn't there in every web view.
  document.cookie = `${key}=${JSON.stringify(value)}; path=/; expires=${expires}`;
}

export function deleteCookie(key: string) {
  // biome-ignore lint/suspicious/noDocumentCookie: as above
  document.cookie = `${key}=; path=/; expires=${new Date(0).toUTCString()}`;
}
