import type { ApiError } from "./ApiError";

/** Whether the request left the phone and nothing came back: the server may have done what it was asked. */
export const hasNoResponse = ({ message, status }: ApiError) => !status && message !== "No Network";

/** Whether it is sure that nothing was done. A server that broke down may have done it before. */
export const isDefiniteFailure = (error: ApiError) => !hasNoResponse(error) && (error.status ?? 0) < 500;
