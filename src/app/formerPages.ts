import { placeInHistory } from "#core/placeInHistory";

/** Outlives a reload, and other tabs have their own. */
const KEY = "firstPage";

function readFirstPlace() {
  try {
    return Number(sessionStorage.getItem(KEY));
  } catch {
    return 0;
  }
}

/** The pages before this one belong to a guest who has signed out. */
let firstPlace = readFirstPlace();
/** Until a new page takes their place, those behind this one do, too. */
let hasPagesAhead = false;

/** Back must not show what the guest before was looking at: its address and what was handed to it are forgotten. */
function hideFormerPage() {
  const idx = placeInHistory();
  if (idx < firstPlace || (hasPagesAhead && idx > firstPlace)) window.history.replaceState({ idx }, "", "/landing");
}

// Opened by its address or a link from outside, a page has no number yet: it belongs to who is here now.
if (!window.history.state && firstPlace) window.history.replaceState({ idx: firstPlace }, "");
hideFormerPage();
window.addEventListener("popstate", hideFormerPage);

function beginAt(place: number) {
  firstPlace = place;
  try {
    sessionStorage.setItem(KEY, String(place));
  } catch {
    // Then it holds until a reload.
  }
}

export function leavePagesBehind() {
  beginAt(placeInHistory());
  // A reload would show it again what it was given: a letter, say.
  window.history.replaceState({ idx: firstPlace }, "");
  hasPagesAhead = true;
}

/** It has taken the place of all that were ahead, also where a guest had gone back among the former one's. */
export function pageWasAdded() {
  hasPagesAhead = false;
  if (placeInHistory() < firstPlace) beginAt(placeInHistory());
}
