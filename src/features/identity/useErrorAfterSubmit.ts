import { useState } from "react";

/**
 * Hides a form-level error until a submit has failed. `visibleError` is then set until the guest has corrected the
 * error.
 */
export function useErrorAfterSubmit<FormError>(error: FormError | undefined) {
  const [hasSubmitFailed, setHasSubmitFailed] = useState(false);
  if (hasSubmitFailed && !error) setHasSubmitFailed(false);
  return { visibleError: hasSubmitFailed ? error : undefined, onSubmitFail: () => setHasSubmitFailed(true) };
}
