import { getHistoryIndex } from "#core/getHistoryIndex";
import { SessionStore } from "#core/SessionStore";

const GUEST_NUMBER_KEY = "guestNumber";

/**
 * Returns the number of sign-outs in this browser tab. It is also stored in the history entries of the pages that the
 * current guest opens, which shows whose pages they are.
 */
const getGuestNumber = () => Number(SessionStore.read(GUEST_NUMBER_KEY));

/** Returns the number of the guest who opened the current history entry. The first guest's entries have no number. */
const getEntryGuestNumber = () => (window.history.state as { guest?: number } | null)?.guest ?? 0;

/** Marks the current history entry as a page of the current guest. Called after each navigation. */
export function markPageAsOwn() {
  const guest = getGuestNumber();
  if (getEntryGuestNumber() !== guest) window.history.replaceState({ ...window.history.state, guest }, "");
}

/**
 * If the current history entry belongs to a guest who has signed out, replaces it with the landing page. This also
 * removes the entry's URL and location state.
 */
function hidePageOfPreviousGuest() {
  const guest = getGuestNumber();
  if (getEntryGuestNumber() !== guest) window.history.replaceState({ idx: getHistoryIndex(), guest }, "", "/landing");
}

/**
 * Keeps the browser's Back and Forward buttons from showing the previous guest's pages. Call this before the router's
 * history is created.
 */
export function startHidingPreviousGuestPages() {
  // A page that was opened through its URL or an external link has no state yet. It belongs to the current guest.
  if (!window.history.state) markPageAsOwn();
  hidePageOfPreviousGuest();
  window.addEventListener("popstate", hidePageOfPreviousGuest);
}

/**
 * Called when a guest has signed out. The earlier history entries then belong to a previous guest. The current entry
 * stays, but without its location state.
 */
export function hideVisitedPages() {
  const guest = getGuestNumber() + 1;
  SessionStore.write(GUEST_NUMBER_KEY, String(guest));
  // Remove the page's location state, e.g. the text of a letter. Otherwise, the page would show it again after a
  // reload.
  window.history.replaceState({ idx: getHistoryIndex(), guest }, "");
}
