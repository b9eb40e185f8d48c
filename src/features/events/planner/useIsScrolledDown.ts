import { type RefObject, useEffect, useState } from "react";

/** Smaller moves of the finger count for nothing. */
const THRESHOLD = 10;

/** Whether the guest scrolls down the page, away from its top; on the way up it is false again. */
export function useIsScrolledDown(inside: RefObject<HTMLElement | null>) {
  const [isScrolledDown, setIsScrolledDown] = useState(false);
  useEffect(() => {
    const box = inside.current?.closest("#scroll-container");
    if (!box) return;
    let last = box.scrollTop;
    const follow = () => {
      const { scrollTop } = box;
      const distance = scrollTop - last;
      if (scrollTop <= THRESHOLD) setIsScrolledDown(false);
      if (Math.abs(distance) < THRESHOLD) return;
      if (scrollTop > THRESHOLD) setIsScrolledDown(distance > 0);
      last = Math.max(scrollTop, 0);
    };
    box.addEventListener("scroll", follow, { passive: true });
    return () => box.removeEventListener("scroll", follow);
  }, [inside]);
  return isScrolledDown;
}
