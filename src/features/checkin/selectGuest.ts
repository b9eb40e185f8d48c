import type { Store } from "@reduxjs/toolkit";
import { formActions } from "#forms/formActions";
import { olciGuestSelection } from "#state/actions/checkin";
import type { RootState } from "#state/RootState";
import { selectOlciSelectedGuest } from "#state/selectors/checkin";

const isCheckinForm = (name: string) => /OLCI|^VERIFY_/.test(name);

/** From now on saves go to this guest. What was typed for another one, and has outlived a reload, is forgotten. */
export function selectGuest(store: Pick<Store<RootState>, "getState" | "dispatch">, guestIndex: number) {
  const state = store.getState();
  if (selectOlciSelectedGuest(state) !== guestIndex) {
    for (const name of Object.keys(state.form).filter(isCheckinForm)) store.dispatch(formActions.destroy(name));
  }
  store.dispatch(olciGuestSelection(guestIndex));
}
