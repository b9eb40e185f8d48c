import { type RefObject, useEffect, useState } from "react";

/** Scroll movements shorter than this are ignored. */
const SCROLL_THRESHOLD_PX = 10;

/** Whether the guest's last scroll was downwards. Always false at the top of the page. */
export function useIsScrollingDown(elementRef: RefObject<HTMLElement | null>) {
  const [isScrolledDown, setIsScrolledDown] = useState(false);
  useEffect(() => {
    const scrollContainer = elementRef.current?.closest("#scroll-container");
    if (!scrollContainer) return;
    let lastScrollTop = scrollContainer.scrollTop;
    const handleScroll = () => {
      const { scrollTop } = scrollContainer;
      const distance = scrollTop - lastScrollTop;
      if (scrollTop <= SCROLL_THRESHOLD_PX) setIsScrolledDown(false);
      if (Math.abs(distance) < SCROLL_THRESHOLD_PX) return;
      if (scrollTop > SCROLL_THRESHOLD_PX) setIsScrolledDown(distance > 0);
      lastScrollTop = Math.max(scrollTop, 0);
    };
    scrollContainer.addEventListener("scroll", handleScroll, { passive: true });
    return () => scrollContainer.removeEventListener("scroll", handleScroll);
  }, [elementRef]);
  return isScrolledDown;
}
