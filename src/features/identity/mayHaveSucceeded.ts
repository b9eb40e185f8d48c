import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";

/** Requests that failed in this session, although the server may have completed them. */
const unconfirmedRequests = new Set<string>();

/**
 * Remembers a failed request if the server may have completed it, e.g. because the response was lost. `request`
 * identifies the request, e.g. "account of a@b.c".
 */
export function rememberFailure(request: string, error: ApiError) {
  if (!isDefiniteFailure(error)) unconfirmedRequests.add(request);
}

/**
 * Whether the server may have completed the request or an earlier attempt, although the app hasn't received a
 * successful response. In that case, the server rejects further attempts.
 */
export const mayHaveSucceeded = (request: string) => unconfirmedRequests.has(request);
