import { useEffect } from "react";
import { placeInHistory } from "#core/placeInHistory";

/** What lies over a page, the last opened on top, each with the place that its page has in the history. */
const openLayers: { place: number }[] = [];
let asked: object | undefined;
let isReturning = false;

/** From a place without a number, nothing is to be counted. */
const here = () => placeInHistory(Number.NaN);

/** Back from the app's first page leaves the app, and nobody can undo that: the page gets a second place behind its own. */
function leaveRoomBehind() {
  if (here() === 0) window.history.pushState({ ...window.history.state, idx: 0.5 }, "");
}

/** While it is open, the phone's Back closes this and not the page. It must close with Esc. */
export function useClosedByBack(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    leaveRoomBehind();
    const layer = { place: here() };
    openLayers.push(layer);
    return () => {
      openLayers.splice(openLayers.indexOf(layer), 1);
    };
  }, [isOpen]);
}

/**
 * Asks the top layer to close. Each is asked once: what is still there at the next Back is a page of its own, which
 * answers by going back, or can't be closed.
 */
export function closeTopLayer() {
  const top = openLayers.at(-1);
  if (!top || top === asked) return false;
  asked = top;
  const escapeKey = new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true });
  (document.activeElement ?? document.body).dispatchEvent(escapeKey);
  return true;
}

/** The browser has gone back already. It is sent to the page again, before the router hears of anything. */
window.addEventListener("popstate", (event) => {
  const top = openLayers.at(-1);
  const steps = top && top !== asked && Math.ceil(top.place - here());
  if (isReturning) closeTopLayer();
  else if (steps) window.history.go(steps);
  else return;
  isReturning = !isReturning;
  event.stopImmediatePropagation();
});
