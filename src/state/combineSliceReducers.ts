import { combineReducers, type Reducer } from "@reduxjs/toolkit";
import { initialState } from "./initialState";
import type { RootState } from "./RootState";
import type { CombinedSliceKey, SliceReducers } from "./SliceReducers";

type ReducerTree = { [name: string]: Reducer | ReducerTree };

/** A member without a reducer keeps its first value. */
function combineReducerTrees(path: string, first: object, given: readonly ReducerTree[]): Reducer {
  const reducerEntries = Object.entries(first).map(([name, value]) => {
    const memberReducers = given.flatMap((reducers) => reducers[name] ?? []);
    const reducer = memberReducers.find((part) => typeof part === "function");
    if (reducer && memberReducers.length > 1) throw new Error(`Two reducers for ${path}.${name}`);
    const keepInitialValue: Reducer = (state = value) => state;
    return [
      name,
      reducer ??
        (memberReducers.length
          ? combineReducerTrees(`${path}.${name}`, value, memberReducers as ReducerTree[])
          : keepInitialValue),
    ];
  });
  return combineReducers(Object.fromEntries(reducerEntries));
}

/** A key of the tree, combined from what the features give to it. */
export const combineSliceReducers = <Key extends CombinedSliceKey>(key: Key, given: readonly SliceReducers[]) =>
  combineReducerTrees(key, initialState[key], given.map((slices) => slices[key] ?? {}) as ReducerTree[]) as Reducer<
    RootState[Key]
  >;
