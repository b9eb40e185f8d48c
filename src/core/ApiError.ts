/** What the servers say about a refused request. A body that isn't JSON is a text: then none of these is there. */
export interface ServerError {
  secondaryStatusCode?: string | number;
  /** The server's own key for this failure, shown to the guest behind the message. */
  mdcKey?: string;
  message?: string;
  /** Texts by error code. */
  optionalData?: Record<string, string>;
}

/** What a failed request ends with: a plain record, so that it can be stored and reported. */
export interface ApiError {
  message: string;
  name?: string;
  stack?: string;
  url?: string;
  /** The request as sent, without credentials and body. */
  options?: object;
  /** This and the fields below only when the server answered. */
  status?: number;
  statusText?: string;
  headers?: Record<string, string>;
  data?: ServerError;
}
