import type { ApiError } from "./ApiError";

/** Whether the request was sent but got no response. The server may still have processed the request. */
export const hasNoResponse = ({ message, status }: ApiError) => !status && message !== "No Network";

/**
 * Whether the error proves that the server didn't carry out the request. After a 5xx error, the server may still have
 * made the requested change.
 */
export const isDefiniteFailure = (error: ApiError) => !hasNoResponse(error) && (error.status ?? 0) < 500;
