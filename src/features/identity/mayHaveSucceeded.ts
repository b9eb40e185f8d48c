import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";

/** Requests of this session that got no response at least once. */
const requestsWithoutResponse = new Set<string>();

/** Call this for each failed request. `request` identifies the request, e.g. "account of a@b.c". */
export function rememberLostResponse(request: string, error: ApiError) {
  if (!isDefiniteFailure(error)) requestsWithoutResponse.add(request);
}

/**
 * Whether a failed request may have succeeded on the server, because the response to it or to an earlier attempt was
 * lost. The server then rejects further attempts.
 */
export const mayHaveSucceeded = (request: string) => requestsWithoutResponse.has(request);
