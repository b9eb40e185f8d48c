import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** The keys of the tree that are combinations of slices. */
export type CombinedKey = "account" | "app" | "chat" | "crew" | "cruise" | "device" | "fleet" | "ship";

/** The slices that a feature gives to the tree. */
export type Slices = { [Key in CombinedKey]?: { [Name in keyof RootState[Key]]?: Reducer<RootState[Key][Name]> } };
