import styled from "@emotion/styled";
import { type ReactNode, useEffect, useRef, useState } from "react";

interface Props {
  /** Whether the guest sees these rows first, when the list opens. They are rendered immediately. */
  isFirst: boolean;
  /** Estimated height of all rows, in rem. */
  height: number;
  children: () => ReactNode;
}

/** List rows that aren't rendered until the guest scrolls near them, because a day can have hundreds of rows. */
export function LazyRows({ isFirst, height, children }: Props) {
  const [isNear, setIsNear] = useState(isFirst || !("IntersectionObserver" in window));
  const placeholderRef = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = placeholderRef.current;
    if (isNear || !element) return;
    // On a busy phone, the observer reports several changes at once, the oldest first.
    const observer = new IntersectionObserver((entries) => setIsNear(entries.some((entry) => entry.isIntersecting)), {
      // `rootMargin` only works if `root` is the element that scrolls.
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

/** With `contentVisibility`, the browser skips the layout of rows that are off-screen. */
const Rows = styled.div({
  contentVisibility: "auto",
  "& > * + *": { marginTop: "0.75rem" },
  // Leave room for the cards' shadows, which `contentVisibility` would cut off.
  margin: "0 -6px",
  padding: "0 6px 6px",
});
