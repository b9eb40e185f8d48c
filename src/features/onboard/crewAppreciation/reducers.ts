import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { initialState } from "#state/initialState";
import type { ContributionOption } from "./contribution";

export interface Contribution {
  /** Amount for the whole voyage, not rounded. */
  finalAmount: number;
  /** A string if the guest has entered a custom amount. */
  perPersonAmount: number | string;
  selectedOption: ContributionOption;
  optingIn: boolean;
  usingCustomAmount: boolean;
}

const crewAppreciation = createSlice({
  name: "crewAppreciation",
  initialState: initialState.account.crewAppreciation,
  reducers: {
    submitContributionFailure: {
      prepare: (hasFailed: boolean, mayHaveArrived = false) => ({ payload: hasFailed, meta: { mayHaveArrived } }),
      reducer: (_, { payload, meta }: PayloadAction<boolean, string, { mayHaveArrived: boolean }>) => ({
        error: payload,
        ...meta,
      }),
    },
    reset: () => initialState.account.crewAppreciation,
  },
});
export const crewAppreciationSubmitActions = {
  ...crewAppreciation.actions,
  submitContribution: createAction("crewAppreciation/submitContribution", (payload: Contribution) => ({
    payload,
    meta: { form: FORM_NAMES.CREW_APPRECIATION },
  })),
};
export const crewAppreciationSubmitReducer = crewAppreciation.reducer;
