import { useState } from "react";

/**
 * Hides a form-level error until the guest has tried to submit the form. `visibleError` is then set until the error is
 * corrected.
 */
export function useErrorAfterSubmit<FormError>(error: FormError | undefined) {
  const [hasSubmitFailed, setHasSubmitFailed] = useState(false);
  if (hasSubmitFailed && !error) setHasSubmitFailed(false);
  return { visibleError: hasSubmitFailed ? error : undefined, onSubmitFail: () => setHasSubmitFailed(true) };
}
