import { useEffect } from "react";
import { getHistoryIndex } from "#core/getHistoryIndex";

/**
 * Open dialogs and drawers, in the order in which they were opened. `place` is the position of their page in the
 * history.
 */
const layersClosedByBack: { place: number }[] = [];
let lastLayerAskedToClose: object | undefined;
let isRestoringPage = false;

/** Returns NaN if the history entry has no number. The distance to another entry is then unknown. */
const getCurrentPlace = () => getHistoryIndex(Number.NaN);

const SECOND_PLACE_OF_FIRST_PAGE = 0.5;

/**
 * Gives the app's first page a second history entry. Without it, Back would leave the app, and the app couldn't return
 * to the page to close the layer.
 */
function duplicateFirstPageEntry() {
  if (getCurrentPlace() !== 0) return;
  window.history.pushState({ ...window.history.state, idx: SECOND_PLACE_OF_FIRST_PAGE }, "");
}

/**
 * While a dialog or drawer is open, makes the Back button close it instead of leaving the page. The dialog or drawer
 * must close on Esc.
 */
export function useCloseOnBack(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    duplicateFirstPageEntry();
    const layer = { place: getCurrentPlace() };
    layersClosedByBack.push(layer);
    return () => {
      layersClosedByBack.splice(layersClosedByBack.indexOf(layer), 1);
    };
  }, [isOpen]);
}

/**
 * Returns the layer that Back closes next. Each layer is asked only once: if it is still open at the next Back, it
 * can't be closed, or it is a page of its own that handles Back itself.
 */
function getLayerToClose() {
  const top = layersClosedByBack.at(-1);
  return top === lastLayerAskedToClose ? undefined : top;
}

/** Sends Esc to the top layer. Returns false if there is no layer to close. */
export function closeTopLayer() {
  const layer = getLayerToClose();
  if (!layer) return false;
  lastLayerAskedToClose = layer;
  const escapeEvent = new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true });
  (document.activeElement ?? document.body).dispatchEvent(escapeEvent);
  return true;
}

/**
 * Makes Back close the top layer instead of leaving its page. Call this before the router's history is created: this
 * listener must run before the router's, to withhold "popstate" from it.
 */
export function startClosingLayersOnBack() {
  // At "popstate" the browser has already left the page. While a layer is open, first return to the page, which causes
  // a second "popstate", then close the layer. The router notices neither event.
  window.addEventListener("popstate", (event) => {
    if (isRestoringPage) {
      isRestoringPage = false;
      event.stopImmediatePropagation();
      closeTopLayer();
      return;
    }
    const layer = getLayerToClose();
    const stepsToPage = layer ? Math.ceil(layer.place - getCurrentPlace()) : 0;
    // 0: the guest is still on the page. NaN: the history entry has no number, e.g. after a link within the page.
    if (!stepsToPage) return;
    isRestoringPage = true;
    event.stopImmediatePropagation();
    window.history.go(stepsToPage);
  });
}
