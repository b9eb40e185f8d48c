import styled from "@emotion/styled";
import { type ReactNode, useEffect, useRef, useState } from "react";

interface Props {
  /** Drawn at once. */
  isFirst: boolean;
  /** What the rows will take up, about, in rem. */
  height: number;
  children: () => ReactNode;
}

/** Rows that are drawn when they come near the screen, and stay. A day has hundreds of them. */
export function LazyRows({ isFirst, height, children }: Props) {
  const [isNear, setIsNear] = useState(isFirst || !("IntersectionObserver" in window));
  const placeholderRef = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = placeholderRef.current;
    if (isNear || !element) return;
    const observer = new IntersectionObserver(([entry]) => entry?.isIntersecting && setIsNear(true), {
      // Margins count for the box that scrolls alone.
      root: element.closest("#scroll-container"),
      rootMargin: "1000px 0px",
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [isNear]);
  const size = `${height}rem`;
  if (!isNear) return <div ref={placeholderRef} style={{ height: size }} />;
  return <Rows style={{ containIntrinsicHeight: `auto ${size}` }}>{children()}</Rows>;
}

/** What has been scrolled away costs the browser nothing. */
const Rows = styled.div({
  contentVisibility: "auto",
  "& > * + *": { marginTop: "0.75rem" },
  // For the shadows of the cards, which it would cut off.
  margin: "0 -6px",
  padding: "0 6px 6px",
});
