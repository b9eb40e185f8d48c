import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** Top-level keys of the state that consist of several slices. */
export type CombinedSliceKey = "account" | "app" | "chat" | "crew" | "cruise" | "device" | "fleet" | "ship";

type MemberReducers<State> = { [Name in keyof State]?: Reducer<State[Name]> };

/**
 * Reducers that a feature provides, by their path in the state. If several features share a slice, each can provide
 * reducers for some of its members.
 */
export type SliceReducers = {
  [Key in CombinedSliceKey]?: {
    [Name in keyof RootState[Key]]?: Reducer<RootState[Key][Name]> | MemberReducers<RootState[Key][Name]>;
  };
};
