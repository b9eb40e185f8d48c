import { useCallback, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { selectNetworkState } from "#state/selectors/app";
import { useOnAppResume } from "./useOnAppResume";

/**
 * Which pictures didn't load, and a function that adds one. On another network, and when the guest comes back to the app,
 * they are asked for again. Until one is there, what took its place stays.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: a picture that nobody has is asked for once on each network
  useEffect(retryFailedPictures, [network]);
  const addFailedPicture = useCallback((url: string) => setFailed((others) => [...others, url]), []);
  return [failed, addFailedPicture] as const;
}
