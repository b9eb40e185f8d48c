export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown;
  /** Query parameters added to the address. */
  searchParams?: Record<string, string | number | boolean>;
  /** Adds nothing to the address, not even the app's own ship, platform and version. */
  noParams?: boolean;
  /** Sends no sign-in token. */
  noToken?: boolean;
  /** Keeps what the answer has as null, which else counts as missing: in the sign-in's record it clears a field. */
  withNulls?: boolean;
  /** Milliseconds until the request is given up. */
  timeout?: number;
  cache?: RequestCache;
  credentials?: RequestCredentials;
  controller?: AbortController;
  /** The marketing service's address and key. */
  config?: { baseUrl: string; apiKey: string };
}
