import { type CSSProperties, useCallback, useRef } from "react";

/**
 * Returns `[scrollToAnchor, Anchor]`. Render `<Anchor />` where the page should scroll to. `style` can shift that
 * position, e.g. `{ top: "-1rem" }`.
 */
export function useScrollAnchor(style?: CSSProperties) {
  const anchor = useRef<HTMLDivElement>(null);
  const latestStyle = useRef(style);
  latestStyle.current = style;
  const scrollToAnchor = useCallback(() => {
    // Don't return the result: in newer browsers it is a promise, which `useEffect` would mistake for a clean-up
    // function.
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
