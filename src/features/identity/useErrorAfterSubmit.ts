import { useState } from "react";

/**
 * Hides the error of a whole form while the guest fills it in for the first time. `visibleError` is set after a failed
 * submit, until the guest has corrected the error.
 */
export function useErrorAfterSubmit<FormError>(error: FormError | undefined) {
  const [hasSubmitFailed, setIsRefused] = useState(false);
  if (hasSubmitFailed && !error) setIsRefused(false);
  return { visibleError: hasSubmitFailed ? error : undefined, onSubmitFail: () => setIsRefused(true) };
}
