import { useEffect } from "react";
import { useFailedImages } from "./useFailedImages";

/** Returns `image`, or `fallback` if `image` is missing or fails to load. */
export function useImageWithFallback(image: string | undefined, fallback: string) {
  const [failedUrls, addFailedUrl] = useFailedImages();
  useEffect(() => {
    if (!image) return;
    const picture = new Image();
    picture.onerror = () => addFailedUrl(image);
    picture.src = image;
    return () => {
      picture.onerror = null;
    };
  }, [image, addFailedUrl]);
  return image && !failedUrls.includes(image) ? image : fallback;
}
