import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";

/** What was sent while the app runs without an answer to it. */
const requestsWithoutResponse = new Set<string>();

/**
 * Whether the server may have done what it is asked for, at this press or at an earlier one: then it refuses the next.
 * `request` tells it from others.
 */
export function mayHaveSucceeded(request: string, error: ApiError) {
  if (!isDefiniteFailure(error)) requestsWithoutResponse.add(request);
  return requestsWithoutResponse.has(request);
}
