import { getHistoryIndex } from "#core/getHistoryIndex";
import { SessionStore } from "#core/SessionStore";

const SESSION_START_KEY = "firstPage";

/** Returns the history index of the guest's first page. The pages before it belong to a guest who has signed out. */
const getSessionStartIndex = () => Number(SessionStore.read(SESSION_START_KEY));
const saveSessionStartIndex = (index: number) => SessionStore.write(SESSION_START_KEY, String(index));

/** Whether the pages after the current one belong to that guest, too. They are gone as soon as a new page opens. */
let hasHiddenPagesAhead = false;

/** Back must not show what the guest before was looking at: its address and what was handed to it are forgotten. */
function hidePageOfPreviousGuest() {
  const idx = getHistoryIndex();
  const sessionStartIndex = getSessionStartIndex();
  if (idx < sessionStartIndex || (hasHiddenPagesAhead && idx > sessionStartIndex))
    window.history.replaceState({ idx }, "", "/landing");
}

/** Hides the previous guest's pages from Back and Forward. Call this before the router's history is created. */
export function startHidingPreviousGuestPages() {
  const sessionStartIndex = getSessionStartIndex();
  // A page that was opened by its URL or by a link from outside has no index yet. It belongs to the current guest.
  if (!window.history.state && sessionStartIndex) window.history.replaceState({ idx: sessionStartIndex }, "");
  hidePageOfPreviousGuest();
  window.addEventListener("popstate", hidePageOfPreviousGuest);
}

export function hideVisitedPages() {
  const currentIndex = getHistoryIndex();
  saveSessionStartIndex(currentIndex);
  // A reload would show it again what it was given: a letter, say.
  window.history.replaceState({ idx: currentIndex }, "");
  hasHiddenPagesAhead = true;
}

/** It has taken the place of all that were ahead, also where a guest had gone back among the former one's. */
export function handlePagePushed() {
  hasHiddenPagesAhead = false;
  if (getHistoryIndex() < getSessionStartIndex()) saveSessionStartIndex(getHistoryIndex());
}
