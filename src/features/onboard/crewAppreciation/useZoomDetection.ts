import { useEffect, useState } from "react";

/** Smallest change in the pinch zoom scale that counts as zooming. */
const MIN_SCALE_CHANGE = 1;

/** Changes in the pixel ratio up to this value don't count as zooming. */
const RATIO_TOLERANCE = 0.05;

const getZoom = () => ({ scale: window.visualViewport?.scale ?? 1, ratio: window.devicePixelRatio });

/** Whether the zoom level has changed since the component was mounted. */
export function useZoomDetection() {
  const [isZoomed, setIsZoomed] = useState(false);
  useEffect(() => {
    const initial = getZoom();
    let timer: ReturnType<typeof setTimeout>;
    const checkZoom = () => {
      const { scale, ratio } = getZoom();
      setIsZoomed(
        Math.abs(scale - initial.scale) >= MIN_SCALE_CHANGE || Math.abs(ratio - initial.ratio) > RATIO_TOLERANCE,
      );
    };
    const checkZoomLater = () => {
      clearTimeout(timer);
      timer = setTimeout(checkZoom, 100);
    };
    checkZoom();
    window.addEventListener("resize", checkZoom);
    window.visualViewport?.addEventListener("resize", checkZoom);
    window.addEventListener("gesturestart", checkZoom);
    window.addEventListener("gestureend", checkZoomLater);
    return () => {
      clearTimeout(timer);
      window.removeEventListener("resize", checkZoom);
      window.visualViewport?.removeEventListener("resize", checkZoom);
      window.removeEventListener("gesturestart", checkZoom);
      window.removeEventListener("gestureend", checkZoomLater);
    };
  }, []);
  return isZoomed;
}
