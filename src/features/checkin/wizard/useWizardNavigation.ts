import { useDispatch } from "react-redux";
import { go } from "redux-first-history";
import { getHistoryIndex } from "#core/getHistoryIndex";
import { SessionStore } from "#core/SessionStore";
import { routerReplace } from "#state/actions/router";

/** Key in the session storage for the position in the browser history at which the guest entered the wizard. */
const WIZARD_ENTRY_KEY = "checkinEntry";

/** Saves the current history index as the wizard's entry, unless the guest has come back to a page inside the wizard. */
export function saveWizardEntryIndex(isNewPage: boolean) {
  const currentIndex = getHistoryIndex();
  const savedIndex = SessionStore.read(WIZARD_ENTRY_KEY);
  const isNewEntry = isNewPage || savedIndex === null;
  const entryIndex = isNewEntry ? currentIndex : Math.min(Number(savedIndex), currentIndex);
  SessionStore.write(WIZARD_ENTRY_KEY, String(entryIndex));
}

/** Returns the handlers that leave a page of the wizard: back to the list of guests, or to the page before the wizard. */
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
