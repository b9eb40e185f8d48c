import { useLocation } from "react-router";

/** Saves the guest's choices in the page's history entry so that they can be restored when the guest comes back. */
export function saveChoiceToHistory(chosen: object) {
  const { state } = window.history;
  // Bypass the router, because it would treat the change as a new page. The router keeps its location state in `usr`.
  window.history.replaceState({ ...state, usr: { ...state?.usr, chosen } }, "");
}

/** Returns the choices that `saveChoiceToHistory` saved for this history entry, or `undefined` on a new visit. */
export const useChoiceFromHistory = <Values>() => (useLocation().state as { chosen?: Values } | null)?.chosen;
