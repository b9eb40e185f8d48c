import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** The keys of the tree that are combinations of slices. */
export type CombinedKey = "account" | "app" | "chat" | "crew" | "cruise" | "device" | "fleet" | "ship";

type Reducers<State> = { [Name in keyof State]?: Reducer<State[Name]> };

/** The slices that a feature gives to the tree; of a slice that several features share, only its own members. */
export type Slices = {
  [Key in CombinedKey]?: {
    [Name in keyof RootState[Key]]?: Reducer<RootState[Key][Name]> | Reducers<RootState[Key][Name]>;
  };
};
