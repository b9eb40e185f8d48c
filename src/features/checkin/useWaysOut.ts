import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { go } from "redux-first-history";
import { placeInHistory } from "#core/placeInHistory";
import { routerReplace } from "#state/actions/router";

/** Outlives a reload, and other tabs have their own. */
const ENTRY_KEY = "checkinEntry";

function readEntry() {
  try {
    return Number(sessionStorage.getItem(ENTRY_KEY) ?? Number.NaN);
  } catch {
    return Number.NaN;
  }
}

/** Where the wizard begins in the history; not a number until it has been opened. */
let entry = readEntry();

/** Notes where the wizard begins in the history, unless the guest has come back into it. */
export function noteEntry(isNewPage: boolean) {
  const place = placeInHistory();
  entry = isNewPage || Number.isNaN(entry) ? place : Math.min(entry, place);
  try {
    sessionStorage.setItem(ENTRY_KEY, String(entry));
  } catch {
    // Then it holds until a reload.
  }
}

/** The ways out of a page of the wizard: to the choice of guests, and to the page from which the wizard was opened. */
export function useWaysOut() {
  const dispatch = useDispatch();
  const onBack = useCallback(() => void dispatch(routerReplace("/checkin/select")), [dispatch]);
  const onClose = useCallback(() => {
    dispatch(entry > 0 ? go(entry - 1 - placeInHistory()) : routerReplace("/"));
  }, [dispatch]);
  return { onBack, onClose };
}
