import { useEffect } from "react";
import { getHistoryIndex } from "#core/getHistoryIndex";

/** What lies over a page, the last opened on top, each with the place that its page has in the history. */
const layersClosedByBack: { place: number }[] = [];
let lastLayerAskedToClose: object | undefined;
let isRestoringPage = false;

/** From a place without a number, nothing is to be counted. */
const getCurrentPlace = () => getHistoryIndex(Number.NaN);

/** Back from the app's first page leaves the app, and nobody can undo that: the page gets a second place behind its own. */
function duplicateFirstPageEntry() {
  if (getCurrentPlace() === 0) window.history.pushState({ ...window.history.state, idx: 0.5 }, "");
}

/** While it is open, the phone's Back closes this and not the page. It must close with Esc. */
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
 * Asks the top layer to close. Each is asked once: what is still there at the next Back is a page of its own, which
 * answers by going back, or can't be closed.
 */
export function closeTopLayer() {
  const top = layersClosedByBack.at(-1);
  if (!top || top === lastLayerAskedToClose) return false;
  lastLayerAskedToClose = top;
  const escapeEvent = new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true });
  (document.activeElement ?? document.body).dispatchEvent(escapeEvent);
  return true;
}

/** The browser has gone back already. It is sent to the page again, before the router hears of anything. */
window.addEventListener("popstate", (event) => {
  const top = layersClosedByBack.at(-1);
  const steps = top && top !== lastLayerAskedToClose && Math.ceil(top.place - getCurrentPlace());
  if (isRestoringPage) closeTopLayer();
  else if (steps) window.history.go(steps);
  else return;
  isRestoringPage = !isRestoringPage;
  event.stopImmediatePropagation();
});
