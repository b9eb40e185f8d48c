import type { Store } from "@reduxjs/toolkit";
import { formActions } from "#forms/formActions";
import type { RootState } from "#state/RootState";
import { selectOlciSelectedGuest } from "#state/selectors/checkin";
import { olciGuestSelection } from "./actions";

/** The steps' forms, and what was typed there for the guests who aren't selected: "OLCI_GUEST_INFO@2". */
const stepForms = ({ form }: RootState) => Object.keys(form).filter((name) => /OLCI|^VERIFY_/.test(name));

/** For another voyage, where perhaps others travel along. */
export const forgetTyped = (state: RootState) => stepForms(state).map((name) => formActions.destroy(name));

/** From now on saves go to this guest. What was typed for the last one waits until he or she is selected again. */
export function selectGuest(store: Pick<Store<RootState>, "getState" | "dispatch">, guestIndex: number) {
  const state = store.getState();
  const last = selectOlciSelectedGuest(state);
  if (last !== guestIndex) {
    const names = stepForms(state);
    const own = `@${guestIndex}`;
    for (const name of names.filter((form) => !form.includes("@"))) {
      store.dispatch(formActions.rename(name, `${name}@${last}`));
    }
    for (const name of names.filter((form) => form.endsWith(own))) {
      store.dispatch(formActions.rename(name, name.slice(0, -own.length)));
    }
  }
  store.dispatch(olciGuestSelection(guestIndex));
}
