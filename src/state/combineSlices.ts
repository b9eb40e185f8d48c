import { combineReducers, type Reducer } from "@reduxjs/toolkit";
import { initialState } from "./initialState";
import type { RootState } from "./RootState";
import type { CombinedKey, Slices } from "./Slices";

type Given = { [name: string]: Reducer | Given };

/** A member without a reducer keeps its first value. */
function combine(path: string, first: object, given: readonly Given[]): Reducer {
  const members = Object.entries(first).map(([name, value]) => {
    const parts = given.flatMap((reducers) => reducers[name] ?? []);
    const reducer = parts.find((part) => typeof part === "function");
    if (reducer && parts.length > 1) throw new Error(`Two reducers for ${path}.${name}`);
    const keepFirst: Reducer = (state = value) => state;
    return [name, reducer ?? (parts.length ? combine(`${path}.${name}`, value, parts as Given[]) : keepFirst)];
  });
  return combineReducers(Object.fromEntries(members));
}

/** A key of the tree, combined from what the features give to it. */
export const combineSlices = <Key extends CombinedKey>(key: Key, given: readonly Slices[]) =>
  combine(key, initialState[key], given.map((slices) => slices[key] ?? {}) as Given[]) as Reducer<RootState[Key]>;
