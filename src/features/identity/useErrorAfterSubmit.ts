import { useState } from "react";

/**
 * What is wrong with a form as a whole: shown from a refused submit on until it is put right, not while the guest is
 * still entering the values for the first time.
 */
export function useErrorAfterSubmit<Fault>(error: Fault | undefined) {
  const [isRefused, setIsRefused] = useState(false);
  if (isRefused && !error) setIsRefused(false);
  return { shownFault: isRefused ? error : undefined, refuse: () => setIsRefused(true) };
}
