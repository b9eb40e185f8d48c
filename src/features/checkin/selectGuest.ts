import type { Store } from "@reduxjs/toolkit";
import { formActions } from "#forms/formActions";
import { isSameValue } from "#forms/valuePath";
import type { RootState } from "#state/RootState";
import { olciGuestSelection } from "./actions";
import { selectOlciSelectedGuest } from "./selectors";

/**
 * Returns the names of all wizard forms. If a form belongs to a guest who isn't selected, its name ends with that
 * guest's index, e.g. "OLCI_GUEST_INFO@2".
 */
const getStepFormNames = ({ form }: RootState) => Object.keys(form).filter((name) => /OLCI|^VERIFY_/.test(name));

/** Returns actions that remove the wizard forms of some guests. `shouldRemove` gets a guest's index. */
export const getDestroyStepFormActions = (state: RootState, shouldRemove: (guestIndex: number) => boolean) =>
  getStepFormNames(state)
    .filter((name) => shouldRemove(Number(name.split("@")[1] ?? selectOlciSelectedGuest(state))))
    .map((name) => formActions.destroy(name));

/**
 * Returns the current name of a submitted form. Selecting another guest renames the form. Returns undefined if the form
 * has been edited since it was submitted. `before` is the state when the form was submitted.
 */
export function findSubmittedForm(form: string, before: RootState, now: RootState) {
  const guestIndex = selectOlciSelectedGuest(before);
  const name = guestIndex === selectOlciSelectedGuest(now) ? form : `${form}@${guestIndex}`;
  const isUnedited = name in now.form && isSameValue(now.form[name]?.values, before.form[form]?.values);
  return isUnedited ? name : undefined;
}

/**
 * Selects the guest whose check-in is edited and saved. The previous guest's forms are renamed so that their unsaved
 * values are still there when that guest is selected again.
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
