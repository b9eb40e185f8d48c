import { type TouchEvent, useRef } from "react";
import type { DrawerAnchor } from "./Drawer";

/**
 * A drawer closes when it is swiped further than this distance, or further than a third of its height if that is less.
 */
const MAX_CLOSING_DISTANCE_PX = 120;

/**
 * Lets the guest close a drawer by swiping it off the screen. If its content can scroll in that direction, the swipe
 * scrolls the content instead.
 */
export function useSwipeToClose(anchor: DrawerAnchor, onClose: () => void) {
  const scrollAreaRef = useRef<HTMLDivElement>(null);
  const touchStartY = useRef<number>(null);
  const isVertical = anchor === "top" || anchor === "bottom";
  const outwardDirection = anchor === "bottom" ? 1 : -1;

  /** Returns how far the finger has moved the panel towards its edge, in pixels. */
  const getSwipeDistance = ({ touches, changedTouches }: TouchEvent) => {
    const { clientY } = touches[0] ?? changedTouches[0] ?? { clientY: 0 };
    return touchStartY.current === null ? 0 : Math.max((clientY - touchStartY.current) * outwardDirection, 0);
  };
  const isContentAtEdge = () => {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = scrollAreaRef.current ?? {};
    return anchor === "bottom" ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1;
  };
  const resetPanel = ({ currentTarget: { style } }: TouchEvent<HTMLDivElement>) => {
    style.transition = "";
    style.transform = "";
    touchStartY.current = null;
  };
  const panelHandlers = {
    onTouchStart(event: TouchEvent) {
      const isOnContent = scrollAreaRef.current?.contains(event.target as Node);
      touchStartY.current = !isOnContent || isContentAtEdge() ? (event.touches[0]?.clientY ?? null) : null;
    },
    onTouchMove(event: TouchEvent<HTMLDivElement>) {
      const { style } = event.currentTarget;
      style.transition = "none";
      style.transform = `translateY(${getSwipeDistance(event) * outwardDirection}px)`;
    },
    onTouchEnd(event: TouchEvent<HTMLDivElement>) {
      const distance = getSwipeDistance(event);
      resetPanel(event);
      const closingDistance = Math.min(event.currentTarget.offsetHeight / 3, MAX_CLOSING_DISTANCE_PX);
      if (distance > closingDistance) onClose();
    },
    onTouchCancel: resetPanel,
  };
  return { panelHandlers: isVertical ? panelHandlers : undefined, scrollAreaRef };
}
