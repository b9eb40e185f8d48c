import { useLayoutEffect, useState } from "react";

const measureScrollbarWidth = (element: HTMLElement | null) =>
  element ? element.offsetWidth - element.clientWidth : 0;

/** Returns the width of an element's vertical scroll bar in pixels. It is 0 if the scroll bar overlays the content. */
export function useScrollbarWidth(element: HTMLElement | null = document.body) {
  const [scrollBarWidth, setScrollBarWidth] = useState(0);
  useLayoutEffect(() => {
    const updateWidth = () => setScrollBarWidth(measureScrollbarWidth(element));
    updateWidth();
    window.addEventListener("resize", updateWidth);
    return () => window.removeEventListener("resize", updateWidth);
  }, [element]);
  return { scrollBarWidth };
}
