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

const PAYMENT_SAVE_ACTION_TYPES = [
  setCardPaymentMethodAction,
  setPrepaidCashPaymentMethodAction,
  setCoveredPassengerAction,
  removePaymentMethodAction,
  removeCoveredPassengerAction,
].map(({ type }) => type);

const selectIsSavingPayment = (state: RootState) => selectIsWaitingForAny(state, PAYMENT_SAVE_ACTION_TYPES);

/**
 * Returns `save`, which saves or removes a payment method. It does nothing while another save is running. Otherwise, a
 * double tap or a key that is held down would create a second payer.
 */
export function useSavePayment() {
  const store = useStore<RootState>();
  const save = useCallback(
    (action: Action) => {
      if (!selectIsSavingPayment(store.getState())) store.dispatch(action);
    },
    [store],
  );
  return { save, isSaving: useSelector(selectIsSavingPayment) };
}
