import { type ReactNode, useEffect, useRef, useState } from "react";

interface Props {
  /** Drawn at once. */
  isFirst: boolean;
  /** What the rows will take up, about, in rem. */
  height: number;
  children: () => ReactNode;
}

/** Rows that are drawn when they come near the screen, and stay. A day has hundreds of them. */
export function NearScreen({ isFirst, height, children }: Props) {
  const [isNear, setIsNear] = useState(isFirst || !("IntersectionObserver" in window));
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = place.current;
    if (isNear || !element) return;
    const observer = new IntersectionObserver(([entry]) => entry?.isIntersecting && setIsNear(true), {
      // Margins count for the box that scrolls alone.
      root: element.closest("#scroll-container"),
      rootMargin: "1000px 0px",
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [isNear]);
  return isNear ? children() : <div ref={place} style={{ height: `${height}rem` }} />;
}
