import type { Store } from "@reduxjs/toolkit";
import { formActions } from "#forms/formActions";
import type { RootState } from "#state/RootState";
import { selectOlciSelectedGuest } from "#state/selectors/checkin";
import { olciGuestSelection } from "./actions";

/** The steps' forms, and what was typed there for the guests who aren't selected: "OLCI_GUEST_INFO@2". */
const getStepFormNames = ({ form }: RootState) => Object.keys(form).filter((name) => /OLCI|^VERIFY_/.test(name));

/** For another voyage, where perhaps others travel along. */
export const getDestroyStepFormActions = (state: RootState) =>
  getStepFormNames(state).map((name) => formActions.destroy(name));

/** From now on saves go to this guest. What was typed for the last one waits until he or she is selected again. */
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
