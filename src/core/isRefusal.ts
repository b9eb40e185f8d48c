import type { ApiError } from "./ApiError";

/** Whether the request left the phone and nothing came back: the server may have done what it was asked. */
export const isUnanswered = ({ message, status }: ApiError) => !status && message !== "No Network";

/** Whether it is sure that nothing was done. A server that broke down may have done it before. */
export const isRefusal = (error: ApiError) => !isUnanswered(error) && (error.status ?? 0) < 500;
