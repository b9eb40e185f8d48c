import { type PropsWithChildren, useEffect, useReducer } from "react";
import { FONTS_ENABLED_PROPERTY, FONTS_LOADED_EVENT } from "./loadBrandFonts";

/** Renders again when the brand's new fonts have come. */
export function FontsLoadedRerender({ children }: PropsWithChildren) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    const enabled = getComputedStyle(document.documentElement).getPropertyValue(FONTS_ENABLED_PROPERTY);
    if (enabled.trim() === "1") rerender();
    window.addEventListener(FONTS_LOADED_EVENT, rerender);
    return () => window.removeEventListener(FONTS_LOADED_EVENT, rerender);
  }, []);

  return children;
}
