import { type UIEvent, useRef } from "react";

/** `const [scrolling] = useScrollHandler(handler)`, to be spread on the element that scrolls. */
export function useScrollHandler<Element extends HTMLElement = HTMLDivElement>(
  handler: (event: UIEvent<Element>, element: Element | null) => void,
) {
  const ref = useRef<Element>(null);
  return [{ ref, onScroll: (event: UIEvent<Element>) => handler(event, ref.current) }];
}
