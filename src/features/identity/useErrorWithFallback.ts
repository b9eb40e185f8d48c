import { useState } from "react";

/**
 * Returns the error of the last submission or, if there is none, `fallback`, e.g. a message from the previous page.
 * Once an error has replaced the fallback, the fallback isn't shown again. Otherwise, it would take focus from the
 * field in which the guest corrects the error.
 */
export function useErrorWithFallback(submitError: unknown, fallback: unknown) {
  const [replacedFallback, setReplacedFallback] = useState<unknown>();
  if (submitError && fallback !== replacedFallback) setReplacedFallback(fallback);
  return submitError ?? (fallback === replacedFallback ? undefined : fallback);
}
