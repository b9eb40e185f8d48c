import { useEffect, useState } from "react";

/** Pixels that a finger, the mouse or the wheel goes before it counts. */
const THRESHOLD = 100;

/** Whether the details show: they come when the guest scrolls, drags or asks for them. */
export function useReveal() {
  const [isRevealed, setIsRevealed] = useState(false);
  useEffect(() => {
    if (isRevealed) return;
    const reveal = () => setIsRevealed(true);
    let dragStart: number | undefined;
    let wheeled = 0;
    const startDrag = (y?: number) => {
      dragStart = y;
    };
    const drag = (y?: number) => {
      if (dragStart !== undefined && y !== undefined && dragStart - y > THRESHOLD) reveal();
    };
    const listeners = {
      wheel: ({ deltaY }: WheelEvent) => {
        wheeled = Math.max(0, wheeled + deltaY);
        if (wheeled > THRESHOLD) reveal();
      },
      mousedown: ({ clientY }: MouseEvent) => startDrag(clientY),
      mousemove: ({ clientY, buttons }: MouseEvent) => drag(buttons ? clientY : undefined),
      touchstart: ({ touches }: TouchEvent) => startDrag(touches[0]?.clientY),
      touchmove: ({ touches }: TouchEvent) => drag(touches[0]?.clientY),
    };
    const entries = Object.entries(listeners) as [string, EventListener][];
    for (const [type, listener] of entries) addEventListener(type, listener, { passive: true });
    return () => {
      for (const [type, listener] of entries) removeEventListener(type, listener);
    };
  }, [isRevealed]);
  return [isRevealed, () => setIsRevealed(true)] as const;
}
