import { useDispatch } from "react-redux";
import { go } from "redux-first-history";
import { getHistoryIndex } from "#core/getHistoryIndex";
import { SessionStore } from "#core/SessionStore";
import { routerReplace } from "#state/actions/router";

/** Session storage key for the history index of the wizard's first page. */
const WIZARD_ENTRY_KEY = "checkinEntry";

/**
 * Saves the history index of the wizard's first page when the guest enters the wizard. If the guest goes back into the
 * wizard or reloads it, the saved index is kept, unless the current one is smaller.
 */
export function saveWizardEntryIndex(isNewPage: boolean) {
  const currentIndex = getHistoryIndex();
  const savedIndex = SessionStore.read(WIZARD_ENTRY_KEY);
  const isNewEntry = isNewPage || savedIndex === null;
  const entryIndex = isNewEntry ? currentIndex : Math.min(Number(savedIndex), currentIndex);
  SessionStore.write(WIZARD_ENTRY_KEY, String(entryIndex));
}

/**
 * Returns the handlers for the wizard's back and close buttons. `onBack` opens the list of guests. `onClose` returns to
 * the page before the wizard.
 */
export function useWizardNavigation() {
  const dispatch = useDispatch();
  const onBack = () => void dispatch(routerReplace("/checkin/select"));
  const onClose = () => {
    const entryIndex = Number(SessionStore.read(WIZARD_ENTRY_KEY));
    const hasPreviousPage = entryIndex > 0;
    const previousPageIndex = entryIndex - 1;
    dispatch(hasPreviousPage ? go(previousPageIndex - getHistoryIndex()) : routerReplace("/"));
  };
  return { onBack, onClose };
}
