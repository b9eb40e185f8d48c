import { useState } from "react";

/**
 * Hides a form-level error until a submit has failed. `visibleError` is then set until the guest has corrected the
 * error.
 */
export function useErrorAfterSubmit<FormError>(error: FormError | undefined) {
  const [hasSubmitFailed, setIsRefused] = useState(false);
  if (hasSubmitFailed && !error) setIsRefused(false);
  return { visibleError: hasSubmitFailed ? error : undefined, onSubmitFail: () => setIsRefused(true) };
}
