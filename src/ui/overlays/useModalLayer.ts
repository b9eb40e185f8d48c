import { type RefObject, useLayoutEffect, useRef } from "react";
import { focusPageTitle } from "../hooks/focusPageTitle";
import { useCloseOnBack } from "./backButton";
import { suppressDoubleTap } from "./strayTaps";

/** Open dialogs and drawers, in the order in which they were opened. */
const openDialogs: HTMLElement[] = [];
/**
 * Last focused element outside all dialogs. Focus returns to it if a dialog was opened from another dialog that no
 * longer exists.
 */
let lastFocusedInPage: Element | null = null;

const getAppRoot = () => document.getElementById("root");

/** Makes everything but the top dialog inert, and stops the page from scrolling. */
function activateTopDialog() {
  suppressDoubleTap();
  const top = openDialogs.at(-1);
  for (const element of [getAppRoot(), ...openDialogs]) element?.toggleAttribute("inert", !!top && element !== top);
  if (top) document.body.style.overflow = "hidden";
  else document.body.removeAttribute("style");
}

/**
 * Tries to focus an element, and returns whether it now has focus. Skips inert elements, because older web views would
 * focus them.
 */
function tryToFocus(element: Element | null) {
  if (element instanceof HTMLElement && !element.closest("[inert]")) element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/**
 * Labels a dialog with its heading's text, unless it already has a label. Returns a function that removes the label.
 */
function ensureDialogLabel(dialog: Element | null) {
  if (!dialog || dialog.getAttribute("aria-label") || dialog.hasAttribute("aria-labelledby")) return;
  dialog.setAttribute("aria-label", dialog.querySelector("h1, h2, h3")?.textContent || "Dialog");
  return () => dialog.removeAttribute("aria-label");
}

interface ModalLayerOptions {
  isOpen: boolean;
  /** Whether the dialog acts as a full page. If so, Back opens the previous page instead of closing the dialog. */
  isPage?: boolean;
}

/**
 * Makes a dialog or drawer the only usable part of the page while it is open. Focus moves into the layer, stays there,
 * and returns to the previously focused element when the layer closes. The layer must be in a portal, outside the app's
 * root element.
 */
export function useModalLayer(layer: RefObject<HTMLElement | null>, { isOpen, isPage = false }: ModalLayerOptions) {
  const opener = useRef<Element>(null);
  // Read the focused element while rendering. A field with `autoFocus` takes focus before any effect runs.
  if (isOpen) opener.current ??= document.activeElement;
  useCloseOnBack(isOpen && !isPage);

  useLayoutEffect(() => {
    const element = layer.current;
    if (!isOpen || !element) return;
    const previousFocus = opener.current;
    if (getAppRoot()?.contains(previousFocus)) lastFocusedInPage = previousFocus;
    openDialogs.push(element);
    activateTopDialog();
    const dialog = element.querySelector("[role$=dialog]");
    const removeDialogLabel = ensureDialogLabel(dialog);
    if (!element.contains(document.activeElement)) tryToFocus(element.querySelector("[data-autofocus]") ?? dialog);
    // If the focused element was removed or disabled, key events only reach the page. Forward them to the dialog.
    const forwardKeyToDialog = (event: KeyboardEvent) => {
      if (event.target !== document.body || openDialogs.at(-1) !== element) return;
      tryToFocus(dialog);
      dialog?.dispatchEvent(new KeyboardEvent(event.type, event));
    };
    document.addEventListener("keydown", forwardKeyToDialog);
    return () => {
      document.removeEventListener("keydown", forwardKeyToDialog);
      removeDialogLabel?.();
      openDialogs.splice(openDialogs.indexOf(element), 1);
      activateTopDialog();
      opener.current = null;
      // Wait until React has restored focus itself, which it does at the end of each commit.
      queueMicrotask(() => {
        if (tryToFocus(previousFocus) || tryToFocus(lastFocusedInPage)) return;
        // The button that opened the dialog no longer exists, so focus the page's title.
        if (document.activeElement === document.body) focusPageTitle();
      });
    };
  }, [layer, isOpen]);
}
