import { useLocation } from "react-router";

/** Leaves what the guest has chosen at the page's place in the history: who comes back to it finds it again. */
export function saveChoiceToHistory(chosen: object) {
  const { state } = window.history;
  // Not by the router, for which this would be another page.
  window.history.replaceState({ ...state, usr: { ...state?.usr, chosen } }, "");
}

/** What was kept here. Who opens the page anew begins anew. */
export const useChoiceFromHistory = <Values>() => (useLocation().state as { chosen?: Values } | null)?.chosen;
