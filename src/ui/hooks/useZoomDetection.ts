import { useEffect, useState } from "react";

const zoom = () => ({ scale: window.visualViewport?.scale ?? 1, ratio: window.devicePixelRatio });

/** Whether the page is zoomed, compared with how it was when the component came. */
export function useZoomDetection() {
  const [isZoomed, setIsZoomed] = useState(false);
  useEffect(() => {
    const initial = zoom();
    let timer: ReturnType<typeof setTimeout>;
    const check = () => {
      const { scale, ratio } = zoom();
      setIsZoomed(Math.abs(scale - initial.scale) >= 1 || Math.abs(ratio - initial.ratio) > 0.05);
    };
    const checkLater = () => {
      clearTimeout(timer);
      timer = setTimeout(check, 100);
    };
    check();
    window.addEventListener("resize", check);
    window.visualViewport?.addEventListener("resize", check);
    window.addEventListener("gesturestart", check);
    window.addEventListener("gestureend", checkLater);
    return () => {
      clearTimeout(timer);
      window.removeEventListener("resize", check);
      window.visualViewport?.removeEventListener("resize", check);
      window.removeEventListener("gesturestart", check);
      window.removeEventListener("gestureend", checkLater);
    };
  }, []);
  return isZoomed;
}
