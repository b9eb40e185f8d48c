import { type UIEvent, useRef } from "react";

/**
 * Calls `handler` when an element is scrolled. Spread the returned props on that element:
 * `const [scrollProps] = useScrollHandler(handler)`.
 */
export function useScrollHandler<Element extends HTMLElement = HTMLDivElement>(
  handler: (event: UIEvent<Element>, element: Element | null) => void,
) {
  const ref = useRef<Element>(null);
  return [{ ref, onScroll: (event: UIEvent<Element>) => handler(event, ref.current) }];
}
