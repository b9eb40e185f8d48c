const ONE_YEAR_MS = 31536000000;

/** Sets a cookie to unencoded JSON, because the separate crew pages expect this format. */
export function setCookie(key: string, value: unknown) {
  const expires = new Date(Date.now() + ONE_YEAR_MS).toUTCString();
  // biome-ignore lint/suspicious/noDocumentCookie: some web views don't support the Cookie Store API
  document.cookie = `${key}=${JSON.stringify(value)}; path=/; expires=${expires}`;
}

export function deleteCookie(key: string) {
  // biome-ignore lint/suspicious/noDocumentCookie: some web views don't support the Cookie Store API
  document.cookie = `${key}=; path=/; expires=${new Date(0).toUTCString()}`;
}
