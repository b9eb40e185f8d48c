/** Body of an error response. If the body isn't JSON, it is a string and has none of these fields. */
export interface ServerError {
  secondaryStatusCode?: string | number;
  /** The server's own key for this failure, shown to the guest after the message. */
  mdcKey?: string;
  message?: string;
  /** Messages by error code. */
  optionalData?: Record<string, string> | null;
}

/** Error for a failed request. A plain object so that it can be stored in the state and sent in error reports. */
export interface ApiError {
  message: string;
  name?: string;
  stack?: string;
  url?: string;
  /** Options of the request, without credentials and body. */
  options?: object;
  /** Only set if the server responded, like the fields below. */
  status?: number;
  statusText?: string;
  headers?: Record<string, string>;
  data?: ServerError;
}
