import { getHistoryIndex } from "#core/getHistoryIndex";
import { SessionStore } from "#core/SessionStore";

const SESSION_START_KEY = "firstPage";
const HIDDEN_PAGES_AHEAD_KEY = "hiddenPagesAhead";

/** Returns the history index of the guest's first page. The pages before it belong to a guest who has signed out. */
const getSessionStartIndex = () => Number(SessionStore.read(SESSION_START_KEY));
const saveSessionStartIndex = (index: number) => SessionStore.write(SESSION_START_KEY, String(index));

/**
 * Whether the history entries after the current page also belong to a guest who has signed out. The browser removes
 * them when a new page opens, but not when the page reloads.
 */
const hasHiddenPagesAhead = () => SessionStore.read(HIDDEN_PAGES_AHEAD_KEY) === "true";
const saveHasHiddenPagesAhead = (hasPages: boolean) => SessionStore.write(HIDDEN_PAGES_AHEAD_KEY, String(hasPages));

/**
 * If the current history entry belongs to the previous guest, replaces it with the landing page. This also removes the
 * entry's URL and location state.
 */
function hidePageOfPreviousGuest() {
  const idx = getHistoryIndex();
  const sessionStartIndex = getSessionStartIndex();
  if (idx < sessionStartIndex || (hasHiddenPagesAhead() && idx > sessionStartIndex))
    window.history.replaceState({ idx }, "", "/landing");
}

/**
 * Keeps the browser's Back and Forward buttons from showing the previous guest's pages. Call this before the router's
 * history is created.
 */
export function startHidingPreviousGuestPages() {
  const sessionStartIndex = getSessionStartIndex();
  // A page that was opened through its URL or an external link has no index yet. It belongs to the current guest.
  if (!window.history.state && sessionStartIndex) window.history.replaceState({ idx: sessionStartIndex }, "");
  hidePageOfPreviousGuest();
  window.addEventListener("popstate", hidePageOfPreviousGuest);
}

export function hideVisitedPages() {
  const currentIndex = getHistoryIndex();
  saveSessionStartIndex(currentIndex);
  // Remove the page's location state, e.g. the text of a letter. Otherwise, the page would show it again after a
  // reload.
  window.history.replaceState({ idx: currentIndex }, "");
  saveHasHiddenPagesAhead(true);
}

/**
 * Called when a new page opens, which removes all later pages from the history. If the guest has gone back to the
 * previous guest's pages, the current guest's pages now start here.
 */
export function handlePagePushed() {
  saveHasHiddenPagesAhead(false);
  if (getHistoryIndex() < getSessionStartIndex()) saveSessionStartIndex(getHistoryIndex());
}
