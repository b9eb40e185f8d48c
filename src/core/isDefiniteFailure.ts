import type { ApiError } from "./ApiError";

/** Whether the request was sent, but got no response. The server may have done what was requested. */
export const hasNoResponse = ({ message, status }: ApiError) => !status && message !== "No Network";

/** Whether the server certainly didn't do what was requested. After a 5xx error, it may still have done the work. */
export const isDefiniteFailure = (error: ApiError) => !hasNoResponse(error) && (error.status ?? 0) < 500;
