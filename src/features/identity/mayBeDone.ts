import type { ApiError } from "#core/ApiError";
import { isRefusal } from "#core/isRefusal";

/** What was sent while the app runs without an answer to it. */
const unanswered = new Set<string>();

/**
 * Whether the server may have done what it is asked for, at this press or at an earlier one: then it refuses the next.
 * `request` tells it from others.
 */
export function mayBeDone(request: string, error: ApiError) {
  if (!isRefusal(error)) unanswered.add(request);
  return unanswered.has(request);
}
