import { useState } from "react";

/**
 * What is wrong with a form as a whole: shown from a refused submit on until it is put right, not while the guest is
 * still entering the values for the first time.
 */
export function useFormFault<Fault>(fault: Fault | undefined) {
  const [isRefused, setIsRefused] = useState(false);
  if (isRefused && !fault) setIsRefused(false);
  return { shownFault: isRefused ? fault : undefined, refuse: () => setIsRefused(true) };
}
