import { type TouchEvent, useRef } from "react";
import type { DrawerAnchor } from "./Drawer";

/** Lets a panel be swiped back over the edge that it came from. What scrolls in it scrolls first. */
export function useSwipeAway(anchor: DrawerAnchor, onClose: () => void) {
  const scrolling = useRef<HTMLDivElement>(null);
  const start = useRef<number>(null);
  const outward = anchor === "bottom" ? 1 : -1;

  /** How far the finger has moved the panel outward. */
  const distanceOf = ({ touches, changedTouches }: TouchEvent) => {
    const { clientY } = touches[0] ?? changedTouches[0] ?? { clientY: 0 };
    return start.current === null ? 0 : Math.max((clientY - start.current) * outward, 0);
  };
  const isAtItsEnd = () => {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = scrolling.current ?? {};
    return anchor === "bottom" ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1;
  };
  const letGo = ({ currentTarget: { style } }: TouchEvent<HTMLDivElement>) => {
    style.transition = "";
    style.transform = "";
    start.current = null;
  };
  const panel = {
    onTouchStart(event: TouchEvent) {
      const isOnContent = scrolling.current?.contains(event.target as Node);
      start.current = !isOnContent || isAtItsEnd() ? (event.touches[0]?.clientY ?? null) : null;
    },
    onTouchMove(event: TouchEvent<HTMLDivElement>) {
      const { style } = event.currentTarget;
      style.transition = "none";
      style.transform = `translateY(${distanceOf(event) * outward}px)`;
    },
    onTouchEnd(event: TouchEvent<HTMLDivElement>) {
      const distance = distanceOf(event);
      letGo(event);
      if (distance > Math.min(event.currentTarget.offsetHeight / 3, 120)) onClose();
    },
    onTouchCancel: letGo,
  };
  return { panel: anchor === "top" || anchor === "bottom" ? panel : undefined, scrolling };
}
