import { useEffect } from "react";
import { getHistoryIndex } from "#core/getHistoryIndex";

/**
 * Open dialogs and drawers that Back can close, in the order in which they were opened. `historyIndex` is the index of
 * their page's history entry.
 */
const layersClosedByBack: { historyIndex: number }[] = [];
let lastLayerAskedToClose: object | undefined;
let isRestoringPage = false;

/** Returns the index of the current history entry, or NaN if it is unknown. */
const getCurrentHistoryIndex = () => getHistoryIndex(Number.NaN);

/** Index of the first page's second entry. Its first entry has the index 0, and the next page at least 1. */
const DUPLICATE_ENTRY_INDEX = 0.5;

/**
 * Gives the app's first page a second history entry. Without it, Back would leave the app instead of closing a dialog
 * on this page.
 */
function duplicateFirstPageEntry() {
  if (getCurrentHistoryIndex() !== 0) return;
  window.history.pushState({ ...window.history.state, idx: DUPLICATE_ENTRY_INDEX }, "");
}

/**
 * While a dialog or drawer is open, makes the Back button close it instead of leaving the page. The dialog or drawer
 * must close on Esc, because Back simulates this key.
 */
export function useCloseOnBack(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    duplicateFirstPageEntry();
    const layer = { historyIndex: getCurrentHistoryIndex() };
    layersClosedByBack.push(layer);
    return () => {
      layersClosedByBack.splice(layersClosedByBack.indexOf(layer), 1);
    };
  }, [isOpen]);
}

/**
 * Returns the dialog or drawer that Back should close. Each one is asked to close only once. If it is still open the
 * next time the guest presses Back, either it can't be closed, or it handles Back itself.
 */
function getLayerToClose() {
  const topLayer = layersClosedByBack.at(-1);
  return topLayer === lastLayerAskedToClose ? undefined : topLayer;
}

/** Closes the top dialog or drawer by sending it an Esc key press. Returns false if there is none to close. */
export function closeTopLayer() {
  const layer = getLayerToClose();
  if (!layer) return false;
  const escapeEvent = new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true });
  // If a list or tooltip is open in the dialog, only that closes, and it cancels the event. The next Back must then
  // close the dialog.
  const isForDialog = (document.activeElement ?? document.body).dispatchEvent(escapeEvent);
  lastLayerAskedToClose = isForDialog ? layer : undefined;
  return true;
}

/**
 * Makes Back close the top dialog or drawer instead of leaving its page. Call this function before the router's history
 * is created. Its listener must run before the router's so that it can withhold "popstate" events from the router.
 */
export function startClosingLayersOnBack() {
  // When "popstate" fires, the browser has already left the page. If a dialog or drawer is open, first return to its
  // page, which fires a second "popstate", and then close it. The router receives neither event.
  window.addEventListener("popstate", (event) => {
    if (isRestoringPage) {
      isRestoringPage = false;
      event.stopImmediatePropagation();
      closeTopLayer();
      return;
    }
    const layer = getLayerToClose();
    // The index of the first page's second entry isn't a whole number, so round up.
    const stepsToPage = layer ? Math.ceil(layer.historyIndex - getCurrentHistoryIndex()) : 0;
    // 0 means that the guest is still on the page. NaN means that the index is unknown, e.g. after a link within the
    // page.
    if (!stepsToPage) return;
    isRestoringPage = true;
    event.stopImmediatePropagation();
    window.history.go(stepsToPage);
  });
}
