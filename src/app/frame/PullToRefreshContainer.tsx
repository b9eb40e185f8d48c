import styled from "@emotion/styled";
import { type ReactNode, type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from "react";
import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";

interface Props {
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** How far the guest must pull the page down to refresh it. */
const PULL_THRESHOLD_PX = 50;
/** Maximum distance that the page moves during a pull. */
const MAX_PULL_PX = 68;
/** A touch that moves this far up or sideways is a scroll or swipe, not a pull. */
const SCROLL_TOLERANCE_PX = 5;
/** How long the overlay is visible. It only confirms the gesture, and doesn't wait for the new data. */
const OVERLAY_DURATION_MS = 400;

const Box = styled.div({
  position: "relative",
  height: "100%",
  "&[data-released]": { transition: "transform 0.25s cubic-bezier(0.2, 0, 0, 1)" },
  "@media (prefers-reduced-motion: reduce)": { "&[data-released]": { transition: "none" } },
});

/**
 * Whether a pull can start on this element. The element and its ancestors must all be scrolled to the top, and none of
 * them may have its own drag handling.
 */
function isAtTop(element: Element | null): boolean {
  if (element?.hasAttribute("data-keeps-touch")) return false;
  return !element || (element.scrollTop <= 0 && isAtTop(element.parentElement));
}

/** Moves the element while the guest pulls it down. Calls `onPull` if the guest releases it after a long pull. */
function usePullGesture(elementRef: RefObject<HTMLDivElement | null>, onPull: () => void) {
  const latestOnPull = useRef(onPull);
  latestOnPull.current = onPull;

  useEffect(() => {
    const element = elementRef.current;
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
      // A re-render may remove the touched element. Events on a removed element don't bubble, so listen on the touched
      // element itself.
      target?.addEventListener("touchend", finishPull, { once: true });
      target?.addEventListener("touchcancel", springBack, { once: true });
    };
    const updatePull = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!startTouch || !touch) return;
      const deltaX = touch.clientX - startTouch.clientX;
      const deltaY = touch.clientY - startTouch.clientY;
      if (!pullDistance && (deltaY <= 0 || Math.abs(deltaX) > deltaY)) {
        if (Math.hypot(deltaX, deltaY) > SCROLL_TOLERANCE_PX) startTouch = undefined;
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
      const isLongPull = pullDistance >= PULL_THRESHOLD_PX;
      springBack();
      if (isLongPull) latestOnPull.current();
    };

    element.addEventListener("touchstart", startPull, { passive: true });
    element.addEventListener("touchmove", updatePull, { passive: false });
    return () => {
      pullDistance = 0;
      element.removeEventListener("touchstart", startPull);
      element.removeEventListener("touchmove", updatePull);
    };
  }, [elementRef]);
}

/** Calls the current screen's refresh callbacks when the guest pulls the page down. */
export function PullToRefreshContainer({ children, ref }: Props) {
  const container = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => container.current as HTMLDivElement);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const callbacks = useSelector((state: RootState) => state.app.pullRefresh);

  const refresh = () => {
    // Functions can't be stored, so a callback may be an empty object after a reload.
    for (const callback of Object.values(callbacks)) if (typeof callback === "function") callback();
    setIsRefreshing(true);
  };
  usePullGesture(container, refresh);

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
