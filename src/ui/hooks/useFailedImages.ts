import { useCallback, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { useOnAppResume } from "./useOnAppResume";

/**
 * Returns the URLs of images that failed to load, and a function that adds a URL. When the network changes or the guest
 * returns to the app, the hook retries these images and removes the URLs that load.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: retry when the network changes, not when an image fails
  useEffect(retryFailedImages, [network]);
  const addFailedUrl = useCallback((url: string) => setFailedUrls((urls) => [...urls, url]), []);
  return [failedUrls, addFailedUrl] as const;
}
