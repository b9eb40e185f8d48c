import { type RefObject, useLayoutEffect, useRef } from "react";
import { focusPageTitle } from "../hooks/focusPageTitle";
import { useCloseOnBack } from "./backButton";
import { suppressDoubleTap } from "./strayTaps";

/** The open dialogs and drawers, the last opened on top. */
const openDialogs: HTMLElement[] = [];
/** Where the focus last was in the page itself, for a dialog that was opened by one which is gone. */
let lastFocusedInPage: Element | null = null;

const getAppRoot = () => document.getElementById("root");

/** Only the topmost layer can be used, heard and scrolled. */
function activateTopDialog() {
  suppressDoubleTap();
  const top = openDialogs.at(-1);
  for (const element of [getAppRoot(), ...openDialogs]) element?.toggleAttribute("inert", !!top && element !== top);
  if (top) document.body.style.overflow = "hidden";
  else document.body.removeAttribute("style");
}

/** Whether the element has the focus now. What rests doesn't get it, in older web views neither. */
function focus(element: Element | null) {
  if (element instanceof HTMLElement && !element.closest("[inert]")) element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Calls a dialog that its caller gave no name as its heading. Answers with the way to take that back. */
function ensureDialogLabel(dialog: Element | null) {
  if (!dialog || dialog.getAttribute("aria-label") || dialog.hasAttribute("aria-labelledby")) return;
  dialog.setAttribute("aria-label", dialog.querySelector("h1, h2, h3")?.textContent || "Dialog");
  return () => dialog.removeAttribute("aria-label");
}

interface ModalLayerOptions {
  isOpen: boolean;
  /** Whether the layer is a page of its own: Back then navigates instead of closing the layer. */
  isPage?: boolean;
}

/**
 * Makes an element the one thing on the page while it is open. The focus goes into it, stays there, and comes back to
 * where it was. The element stands outside of the app's root, in a portal.
 */
export function useModalLayer(layer: RefObject<HTMLElement | null>, { isOpen, isPage = false }: ModalLayerOptions) {
  const opener = useRef<Element>(null);
  // Asked for while rendering: a field that takes the focus by itself does so before any effect.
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
    if (!element.contains(document.activeElement)) focus(element.querySelector("[data-autofocus]") ?? dialog);
    // What had the focus may have gone or been disabled since: then keys reach nothing but the page.
    const forwardKeyToDialog = (event: KeyboardEvent) => {
      if (event.target !== document.body || openDialogs.at(-1) !== element) return;
      focus(dialog);
      dialog?.dispatchEvent(new KeyboardEvent(event.type, event));
    };
    document.addEventListener("keydown", forwardKeyToDialog);
    return () => {
      document.removeEventListener("keydown", forwardKeyToDialog);
      removeDialogLabel?.();
      openDialogs.splice(openDialogs.indexOf(element), 1);
      activateTopDialog();
      opener.current = null;
      // React itself puts the focus back to where it was before the change that runs now.
      queueMicrotask(() => {
        if (focus(previousFocus) || focus(lastFocusedInPage)) return;
        // The button that opened the dialog is gone, too.
        if (document.activeElement === document.body) focusPageTitle();
      });
    };
  }, [layer, isOpen]);
}
