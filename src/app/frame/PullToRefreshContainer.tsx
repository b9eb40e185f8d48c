import styled from "@emotion/styled";
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";

interface Props {
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** Pixels the finger has to pull for a refresh, and how far the page follows it at most. */
const PULL_THRESHOLD_PX = 50;
const MAX_PULL_PX = 68;
/** The refresh only starts here; its results come by the store. */
const OVERLAY_DURATION_MS = 400;

const Box = styled.div({
  position: "relative",
  height: "100%",
  "&[data-released]": { transition: "transform 0.25s cubic-bezier(0.2, 0, 0, 1)" },
  "@media (prefers-reduced-motion: reduce)": { "&[data-released]": { transition: "none" } },
});

/** Nothing between the finger and the edge of the page is scrolled, or moves by itself with the finger. */
function isAtTop(element: Element | null): boolean {
  if (element?.hasAttribute("data-keeps-touch")) return false;
  return !element || (element.scrollTop <= 0 && isAtTop(element.parentElement));
}

/** Pulling the page down runs the refresh that the current screen has registered. */
export function PullToRefreshContainer({ children, ref }: Props) {
  const container = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => container.current as HTMLDivElement);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const callbacks = useSelector((state: RootState) => state.app.pullRefresh);
  const latestCallbacks = useRef(callbacks);
  latestCallbacks.current = callbacks;

  useEffect(() => {
    const element = container.current;
    if (!element) return;
    let startTouch: Touch | undefined;
    let pullDistance = 0;

    const setPullDistance = (distance: number) => {
      pullDistance = distance;
      element.style.transform = distance ? `translateY(${Math.min(distance, MAX_PULL_PX)}px)` : "";
    };
    const startPull = ({ touches, target }: TouchEvent) => {
      startTouch = touches.length === 1 && isAtTop(target as Element) ? touches[0] : undefined;
      delete element.dataset.released;
      // An answer may take away what the finger is on: then nothing else hears that it was lifted.
      target?.addEventListener("touchend", finishPull, { once: true });
      target?.addEventListener("touchcancel", springBack, { once: true });
    };
    const updatePull = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!startTouch || !touch) return;
      const deltaX = touch.clientX - startTouch.clientX;
      const deltaY = touch.clientY - startTouch.clientY;
      if (!pullDistance && (deltaY <= 0 || Math.abs(deltaX) > deltaY)) {
        // The guest scrolls, or moves a carousel.
        if (Math.hypot(deltaX, deltaY) > 5) startTouch = undefined;
        return;
      }
      if (event.cancelable) event.preventDefault();
      setPullDistance(Math.max(0, deltaY));
    };
    const springBack = () => {
      startTouch = undefined;
      element.dataset.released = "";
      setPullDistance(0);
    };
    const finishPull = () => {
      const isRefresh = pullDistance >= PULL_THRESHOLD_PX;
      springBack();
      if (!isRefresh) return;
      // After a reload a stored callback is none.
      for (const callback of Object.values(latestCallbacks.current)) if (typeof callback === "function") callback();
      setIsRefreshing(true);
    };

    element.addEventListener("touchstart", startPull, { passive: true });
    element.addEventListener("touchmove", updatePull, { passive: false });
    return () => {
      pullDistance = 0;
      element.removeEventListener("touchstart", startPull);
      element.removeEventListener("touchmove", updatePull);
    };
  }, []);

  useEffect(() => {
    if (!isRefreshing) return;
    const timer = setTimeout(() => setIsRefreshing(false), OVERLAY_DURATION_MS);
    return () => clearTimeout(timer);
  }, [isRefreshing]);

  return (
    <>
      {isRefreshing && <LoadingOverlay display />}
      <Box ref={container}>{children}</Box>
    </>
  );
}
