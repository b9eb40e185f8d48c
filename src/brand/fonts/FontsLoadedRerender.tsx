import { type PropsWithChildren, useEffect, useReducer } from "react";
import { FONTS_ENABLED_PROPERTY, FONTS_LOADED_EVENT } from "./loadBrandFonts";

/** Renders its children again when the brand's new fonts have loaded. */
export function FontsLoadedRerender({ children }: PropsWithChildren) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    if (document.documentElement.style.getPropertyValue(FONTS_ENABLED_PROPERTY) === "1") rerender();
    window.addEventListener(FONTS_LOADED_EVENT, rerender);
    return () => window.removeEventListener(FONTS_LOADED_EVENT, rerender);
  }, []);

  return children;
}
