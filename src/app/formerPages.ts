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

export function leavePagesBehind() {
  firstPlace = placeInHistory();
  // A reload would show it again what it was given: a letter, say.
  window.history.replaceState({ idx: firstPlace }, "");
  hasPagesAhead = true;
  try {
    sessionStorage.setItem(KEY, String(firstPlace));
  } catch {
    // Then it holds until a reload.
  }
}

export function pageWasAdded() {
  hasPagesAhead = false;
}
