import { type RefObject, useLayoutEffect, useRef } from "react";

/** The open dialogs and drawers, the last opened on top. */
const openLayers: HTMLElement[] = [];

/** Only the topmost layer can be used, heard and scrolled. */
function arrange() {
  const top = openLayers.at(-1);
  for (const element of [document.getElementById("root"), ...openLayers]) {
    element?.toggleAttribute("inert", !!top && element !== top);
  }
  if (top) document.body.style.overflow = "hidden";
  else document.body.removeAttribute("style");
}

/**
 * Makes an element the one thing on the page while it is open. The focus goes into it, stays there, and comes back to
 * where it was. The element stands outside of the app's root, in a portal.
 */
export function useModalLayer(layer: RefObject<HTMLElement | null>, isOpen: boolean) {
  const opener = useRef<Element>(null);
  // Asked for while rendering: a field that takes the focus by itself does so before any effect.
  if (isOpen) opener.current ??= document.activeElement;

  useLayoutEffect(() => {
    const element = layer.current;
    if (!isOpen || !element) return;
    opener.current ??= document.activeElement;
    openLayers.push(element);
    arrange();
    if (!element.contains(document.activeElement)) {
      const first = element.querySelector<HTMLElement>("[data-autofocus]") ?? element.querySelector("[role$=dialog]");
      (first as HTMLElement | null)?.focus({ preventScroll: true });
    }
    return () => {
      openLayers.splice(openLayers.indexOf(element), 1);
      arrange();
      if (opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
      opener.current = null;
    };
  }, [layer, isOpen]);
}
