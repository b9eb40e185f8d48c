import type { Action } from "@reduxjs/toolkit";
import { useCallback } from "react";
import { useSelector, useStore } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import {
  removeCoveredPassengerAction,
  removePaymentMethodAction,
  setCardPaymentMethodAction,
  setCoveredPassengerAction,
  setPrepaidCashPaymentMethodAction,
} from "../actions";

const SAVES = [
  setCardPaymentMethodAction,
  setPrepaidCashPaymentMethodAction,
  setCoveredPassengerAction,
  removePaymentMethodAction,
  removeCoveredPassengerAction,
].map(({ type }) => type);

const selectIsSaving = (state: RootState) => selectIsWaitingForAny(state, SAVES);

/** Sends one change at a time: a second press, also of a key that is held down, would make a second payer. */
export function useSavePayment() {
  const store = useStore<RootState>();
  const save = useCallback(
    (action: Action) => {
      if (!selectIsSaving(store.getState())) store.dispatch(action);
    },
    [store],
  );
  return { save, isSaving: useSelector(selectIsSaving) };
}
