import type { ApiError } from "./ApiError";

/** Whether the request was sent, but got no response. The server may have done what was requested. */
export const hasNoResponse = ({ message, status }: ApiError) => !status && message !== "No Network";

/** Whether the server certainly didn't do what was requested. A 5xx error may come after the work was done. */
export const isDefiniteFailure = (error: ApiError) => !hasNoResponse(error) && (error.status ?? 0) < 500;
