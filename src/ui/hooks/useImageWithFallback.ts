import { useEffect } from "react";
import { useFailedPictures } from "./useFailedPictures";

/** The address of the picture, or of the fallback when there is none or it doesn't load. */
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
