import { useEffect, useState } from "react";

/** The address of the picture, or of the fallback when there is none or it doesn't load. */
export function useImageWithFallback(image: string | undefined, fallback: string) {
  const [failed, setFailed] = useState<string>();
  useEffect(() => {
    if (!image) return;
    const picture = new Image();
    picture.onerror = () => setFailed(image);
    picture.src = image;
    return () => {
      picture.onerror = null;
    };
  }, [image]);
  return image && image !== failed ? image : fallback;
}
