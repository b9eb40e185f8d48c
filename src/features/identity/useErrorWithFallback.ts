import { useState } from "react";

/**
 * Returns the error of the last submission or, if there is none, another message, e.g. from the previous page. After a
 * failed submission, that message doesn't return. Otherwise, it would take focus from the field in which the guest
 * corrects the error.
 */
export function useErrorWithFallback(submitError: unknown, fallback: unknown) {
  const [replacedFallback, setReplacedFallback] = useState<unknown>();
  if (submitError && fallback !== replacedFallback) setReplacedFallback(fallback);
  return submitError ?? (fallback === replacedFallback ? undefined : fallback);
}
