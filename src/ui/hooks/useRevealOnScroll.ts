import { useEffect, useState } from "react";

/** Distance that the guest must scroll or drag to show the details. */
const REVEAL_DISTANCE_PX = 100;

/**
 * Returns whether the page's details are visible, and a function that shows them. The details also appear when the
 * guest scrolls down or drags the page up.
 */
export function useRevealOnScroll() {
  const [isRevealed, setIsRevealed] = useState(false);
  useEffect(() => {
    if (isRevealed) return;
    const reveal = () => setIsRevealed(true);
    let dragStartY: number | undefined;
    let wheelDistance = 0;
    const startDrag = (y?: number) => {
      dragStartY = y;
    };
    const revealAfterDrag = (y?: number) => {
      if (dragStartY !== undefined && y !== undefined && dragStartY - y > REVEAL_DISTANCE_PX) reveal();
    };
    const listeners = {
      wheel: ({ deltaY }: WheelEvent) => {
        wheelDistance = Math.max(0, wheelDistance + deltaY);
        if (wheelDistance > REVEAL_DISTANCE_PX) reveal();
      },
      mousedown: ({ clientY }: MouseEvent) => startDrag(clientY),
      mousemove: ({ clientY, buttons }: MouseEvent) => revealAfterDrag(buttons ? clientY : undefined),
      touchstart: ({ touches }: TouchEvent) => startDrag(touches[0]?.clientY),
      touchmove: ({ touches }: TouchEvent) => revealAfterDrag(touches[0]?.clientY),
    };
    const entries = Object.entries(listeners) as [string, EventListener][];
    for (const [type, listener] of entries) addEventListener(type, listener, { passive: true });
    return () => {
      for (const [type, listener] of entries) removeEventListener(type, listener);
    };
  }, [isRevealed]);
  return [isRevealed, () => setIsRevealed(true)] as const;
}
