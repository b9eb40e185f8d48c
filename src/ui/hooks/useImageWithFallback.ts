import { useEffect } from "react";
import { useFailedPictures } from "./useFailedPictures";

/** Returns the URL `image`, or `fallback` if `image` is missing or fails to load. */
export function useImageWithFallback(image: string | undefined, fallback: string) {
  const [failed, addFailedPicture] = useFailedPictures();
  useEffect(() => {
    if (!image) return;
    const picture = new Image();
    picture.onerror = () => addFailedPicture(image);
    picture.src = image;
    return () => {
      picture.onerror = null;
    };
  }, [image, addFailedPicture]);
  return image && !failed.includes(image) ? image : fallback;
}
