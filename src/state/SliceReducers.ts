import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** The keys of the tree that are combinations of slices. */
export type CombinedSliceKey = "account" | "app" | "chat" | "crew" | "cruise" | "device" | "fleet" | "ship";

type MemberReducers<State> = { [Name in keyof State]?: Reducer<State[Name]> };

/** The slices that a feature gives to the tree; of a slice that several features share, only its own members. */
export type SliceReducers = {
  [Key in CombinedSliceKey]?: {
    [Name in keyof RootState[Key]]?: Reducer<RootState[Key][Name]> | MemberReducers<RootState[Key][Name]>;
  };
};
