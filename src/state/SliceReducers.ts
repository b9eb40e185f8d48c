import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** Keys of the state that consist of several slices. */
export type CombinedSliceKey = "account" | "app" | "chat" | "crew" | "cruise" | "device" | "fleet" | "ship";

type MemberReducers<State> = { [Name in keyof State]?: Reducer<State[Name]> };

/**
 * Reducers that a feature provides, by their path in the state. Several features can each provide some members of a
 * slice.
 */
export type SliceReducers = {
  [Key in CombinedSliceKey]?: {
    [Name in keyof RootState[Key]]?: Reducer<RootState[Key][Name]> | MemberReducers<RootState[Key][Name]>;
  };
};
