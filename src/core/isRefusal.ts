import type { ApiError } from "./ApiError";

/**
 * Whether it is sure that nothing was done: a server has refused the request, or it hasn't even left the phone.
 * After any other failure the server may have done what it was asked, and only its answer is missing.
 */
export const isRefusal = ({ message, status }: ApiError) => message === "No Network" || (!!status && status < 500);
