import { useCallback, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { useOnAppResume } from "./useOnAppResume";

/**
 * Returns the URLs of images that failed to load, and a function that adds one. The images are loaded again when the
 * network changes or the guest returns to the app. A URL is removed from the list once its image has loaded.
 */
export function useFailedPictures() {
  const [failed, setFailed] = useState<readonly string[]>([]);
  const network = useSelector(selectNetworkState);
  const retryFailedPictures = useCallback(() => {
    for (const url of failed) {
      const picture = new Image();
      picture.onload = () => setFailed((others) => others.filter((other) => other !== url));
      picture.src = url;
    }
  }, [failed]);
  useOnAppResume(retryFailedPictures);
  // biome-ignore lint/correctness/useExhaustiveDependencies: retry on a new network, not when an image fails
  useEffect(retryFailedPictures, [network]);
  const addFailedPicture = useCallback((url: string) => setFailed((others) => [...others, url]), []);
  return [failed, addFailedPicture] as const;
}
