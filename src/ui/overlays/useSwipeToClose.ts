import { type TouchEvent, useRef } from "react";
import type { DrawerAnchor } from "./Drawer";

/**
 * Lets the guest close a drawer by swiping it off the screen. If its content can scroll in that direction, the swipe
 * scrolls the content instead.
 */
export function useSwipeToClose(anchor: DrawerAnchor, onClose: () => void) {
  const scrollArea = useRef<HTMLDivElement>(null);
  const start = useRef<number>(null);
  const outwardDirection = anchor === "bottom" ? 1 : -1;

  /** Returns how far the finger has moved the panel towards its edge, in pixels. */
  const getSwipeDistance = ({ touches, changedTouches }: TouchEvent) => {
    const { clientY } = touches[0] ?? changedTouches[0] ?? { clientY: 0 };
    return start.current === null ? 0 : Math.max((clientY - start.current) * outwardDirection, 0);
  };
  const isContentAtEdge = () => {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = scrollArea.current ?? {};
    return anchor === "bottom" ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1;
  };
  const resetPanel = ({ currentTarget: { style } }: TouchEvent<HTMLDivElement>) => {
    style.transition = "";
    style.transform = "";
    start.current = null;
  };
  const panelHandlers = {
    onTouchStart(event: TouchEvent) {
      const isOnContent = scrollArea.current?.contains(event.target as Node);
      start.current = !isOnContent || isContentAtEdge() ? (event.touches[0]?.clientY ?? null) : null;
    },
    onTouchMove(event: TouchEvent<HTMLDivElement>) {
      const { style } = event.currentTarget;
      style.transition = "none";
      style.transform = `translateY(${getSwipeDistance(event) * outwardDirection}px)`;
    },
    onTouchEnd(event: TouchEvent<HTMLDivElement>) {
      const distance = getSwipeDistance(event);
      resetPanel(event);
      if (distance > Math.min(event.currentTarget.offsetHeight / 3, 120)) onClose();
    },
    onTouchCancel: resetPanel,
  };
  return { panel: anchor === "top" || anchor === "bottom" ? panelHandlers : undefined, scrolling: scrollArea };
}
