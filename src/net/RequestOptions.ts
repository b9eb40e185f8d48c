export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  /** A string is sent unchanged, anything else as JSON. */
  body?: unknown;
  /** Query parameters to add to the URL. */
  searchParams?: Record<string, string | number | boolean>;
  /** Adds no query parameters to the URL, not even the app's ship, platform and version. */
  noParams?: boolean;
  /** Sends the request without the guest's token. */
  noToken?: boolean;
  /**
   * Keeps null values in the response. By default, they are removed. After a sign-in, null means that a field is
   * cleared.
   */
  withNulls?: boolean;
  /** Timeout in milliseconds. */
  timeout?: number;
  cache?: RequestCache;
  credentials?: RequestCredentials;
  controller?: AbortController;
  /** URL and key of the marketing service. */
  config?: { baseUrl: string; apiKey: string };
}
