import { type CSSProperties, useCallback, useRef } from "react";

/** A place in the page to scroll to: `[scrollToAnchor, Anchor]`. `style` moves the place away from the anchor. */
export function useScrollAnchor(style?: CSSProperties) {
  const anchor = useRef<HTMLDivElement>(null);
  const latestStyle = useRef(style);
  latestStyle.current = style;
  const scrollToAnchor = useCallback(() => {
    // Newer browsers answer with a promise, which an effect would take for its clean-up.
    anchor.current?.scrollIntoView();
  }, []);
  const Anchor = useCallback(
    () => (
      <div style={{ position: "relative" }}>
        <div ref={anchor} style={{ position: "absolute", inset: 0, ...latestStyle.current }} />
      </div>
    ),
    [],
  );
  return [scrollToAnchor, Anchor] as const;
}
