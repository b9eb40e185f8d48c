export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  /** A string is sent unchanged, anything else as JSON. */
  body?: unknown;
  /** Query parameters to add to the URL. */
  searchParams?: Record<string, string | number | boolean>;
  /** Adds no query parameters to the URL, not even the usual ship, platform and version. */
  noParams?: boolean;
  /** Sends the request without the guest's token. */
  noToken?: boolean;
  /**
   * Keeps null values in the response, which are removed by default. Set this if null means that a field was cleared,
   * e.g. in a sign-in response.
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
