import { useEffect } from "react";
import { useFailedPictures } from "./useFailedPictures";

/** The address of the picture, or of the fallback when there is none or it doesn't load. */
export function useImageWithFallback(image: string | undefined, fallback: string) {
  const [failed, addFailed] = useFailedPictures();
  useEffect(() => {
    if (!image) return;
    const picture = new Image();
    picture.onerror = () => addFailed(image);
    picture.src = image;
    return () => {
      picture.onerror = null;
    };
  }, [image, addFailed]);
  return image && !failed.includes(image) ? image : fallback;
}
