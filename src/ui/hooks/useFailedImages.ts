import { useCallback, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { useOnAppResume } from "./useOnAppResume";

/**
 * Returns the URLs of images that failed to load, and a function that adds one. The images are loaded again when the
 * network changes or the guest returns to the app. A URL is removed from the list once its image has loaded.
 */
export function useFailedImages() {
  const [failedUrls, setFailedUrls] = useState<readonly string[]>([]);
  const network = useSelector(selectNetworkState);
  const retryFailedImages = useCallback(() => {
    for (const url of failedUrls) {
      const image = new Image();
      image.onload = () => setFailedUrls((urls) => urls.filter((other) => other !== url));
      image.src = url;
    }
  }, [failedUrls]);
  useOnAppResume(retryFailedImages);
  // biome-ignore lint/correctness/useExhaustiveDependencies: retry on a new network, not when an image fails
  useEffect(retryFailedImages, [network]);
  const addFailedUrl = useCallback((url: string) => setFailedUrls((urls) => [...urls, url]), []);
  return [failedUrls, addFailedUrl] as const;
}
