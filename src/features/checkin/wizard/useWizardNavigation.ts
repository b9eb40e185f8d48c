import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { go } from "redux-first-history";
import { getHistoryIndex } from "#core/getHistoryIndex";
import { routerReplace } from "#state/actions/router";

/** Outlives a reload, and other tabs have their own. */
const WIZARD_ENTRY_KEY = "checkinEntry";

function readWizardEntryIndex() {
  try {
    return Number(sessionStorage.getItem(WIZARD_ENTRY_KEY) ?? Number.NaN);
  } catch {
    return Number.NaN;
  }
}

/** Where the wizard begins in the history; not a number until it has been opened. */
let entry = readWizardEntryIndex();

/** Notes where the wizard begins in the history, unless the guest has come back into it. */
export function saveWizardEntryIndex(isNewPage: boolean) {
  const place = getHistoryIndex();
  entry = isNewPage || Number.isNaN(entry) ? place : Math.min(entry, place);
  try {
    sessionStorage.setItem(WIZARD_ENTRY_KEY, String(entry));
  } catch {
    // Then it holds until a reload.
  }
}

/** The ways out of a page of the wizard: to the choice of guests, and to the page from which the wizard was opened. */
export function useWizardNavigation() {
  const dispatch = useDispatch();
  const onBack = useCallback(() => void dispatch(routerReplace("/checkin/select")), [dispatch]);
  const onClose = useCallback(() => {
    dispatch(entry > 0 ? go(entry - 1 - getHistoryIndex()) : routerReplace("/"));
  }, [dispatch]);
  return { onBack, onClose };
}
