import { getHistoryIndex } from "#core/getHistoryIndex";

/** Outlives a reload, and other tabs have their own. */
const SESSION_START_KEY = "firstPage";

function readSessionStartIndex() {
  try {
    return Number(sessionStorage.getItem(SESSION_START_KEY));
  } catch {
    return 0;
  }
}

/** The pages before this one belong to a guest who has signed out. */
let sessionStartIndex = readSessionStartIndex();
/** Until a new page takes their place, those behind this one do, too. */
let hasHiddenPagesAhead = false;

/** Back must not show what the guest before was looking at: its address and what was handed to it are forgotten. */
function hidePageOfPreviousGuest() {
  const idx = getHistoryIndex();
  if (idx < sessionStartIndex || (hasHiddenPagesAhead && idx > sessionStartIndex))
    window.history.replaceState({ idx }, "", "/landing");
}

// Opened by its address or a link from outside, a page has no number yet: it belongs to who is here now.
if (!window.history.state && sessionStartIndex) window.history.replaceState({ idx: sessionStartIndex }, "");
hidePageOfPreviousGuest();
window.addEventListener("popstate", hidePageOfPreviousGuest);

function saveSessionStartIndex(place: number) {
  sessionStartIndex = place;
  try {
    sessionStorage.setItem(SESSION_START_KEY, String(place));
  } catch {
    // Then it holds until a reload.
  }
}

export function hideVisitedPages() {
  saveSessionStartIndex(getHistoryIndex());
  // A reload would show it again what it was given: a letter, say.
  window.history.replaceState({ idx: sessionStartIndex }, "");
  hasHiddenPagesAhead = true;
}

/** It has taken the place of all that were ahead, also where a guest had gone back among the former one's. */
export function handlePagePushed() {
  hasHiddenPagesAhead = false;
  if (getHistoryIndex() < sessionStartIndex) saveSessionStartIndex(getHistoryIndex());
}
