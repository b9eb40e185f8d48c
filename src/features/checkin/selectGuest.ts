import type { Store } from "@reduxjs/toolkit";
import { formActions } from "#forms/formActions";
import type { RootState } from "#state/RootState";
import { selectOlciSelectedGuest } from "#state/selectors/checkin";
import { olciGuestSelection } from "./actions";

/**
 * Returns the names of all forms of the wizard. Forms of guests who aren't selected end with the guest's index, e.g.
 * "OLCI_GUEST_INFO@2".
 */
const getStepFormNames = ({ form }: RootState) => Object.keys(form).filter((name) => /OLCI|^VERIFY_/.test(name));

/** Returns actions that remove all forms of the wizard. Used for a new booking, because it may have other guests. */
export const getDestroyStepFormActions = (state: RootState) =>
  getStepFormNames(state).map((name) => formActions.destroy(name));

/**
 * Selects the guest whose check-in is edited and saved. The previous guest's forms are renamed, so that unsaved values
 * are still there when that guest is selected again.
 */
export function selectGuest(store: Pick<Store<RootState>, "getState" | "dispatch">, guestIndex: number) {
  const state = store.getState();
  const previousIndex = selectOlciSelectedGuest(state);
  if (previousIndex !== guestIndex) {
    const names = getStepFormNames(state);
    const nameSuffix = `@${guestIndex}`;
    for (const name of names.filter((form) => !form.includes("@"))) {
      store.dispatch(formActions.rename(name, `${name}@${previousIndex}`));
    }
    for (const name of names.filter((form) => form.endsWith(nameSuffix))) {
      store.dispatch(formActions.rename(name, name.slice(0, -nameSuffix.length)));
    }
  }
  store.dispatch(olciGuestSelection(guestIndex));
}
