import { combineReducers, type Reducer } from "@reduxjs/toolkit";
import { initialState } from "./initialState";
import type { RootState } from "./RootState";
import type { CombinedSliceKey, SliceReducers } from "./SliceReducers";

type ReducerTree = { [name: string]: Reducer | ReducerTree };

/**
 * Returns the reducer for a slice or for a member of a slice. If features only provide reducers for its members,
 * combines those reducers. If there is no reducer at all, the value never changes.
 */
function createMemberReducer(
  path: string,
  initialValue: unknown,
  provided: readonly (Reducer | ReducerTree)[],
): Reducer {
  if (provided.length === 0) return (state = initialValue) => state;
  const reducer = provided.find((part) => typeof part === "function");
  if (!reducer) return combineReducerTrees(path, initialValue as object, provided as ReducerTree[]);
  if (provided.length > 1) throw new Error(`Several features provide a reducer for ${path}`);
  return reducer;
}

const combineReducerTrees = (path: string, initialValues: object, trees: readonly ReducerTree[]): Reducer =>
  combineReducers(
    Object.fromEntries(
      Object.entries(initialValues).map(([name, initialValue]) => {
        const provided = trees.flatMap((tree) => tree[name] ?? []);
        return [name, createMemberReducer(`${path}.${name}`, initialValue, provided)];
      }),
    ),
  );

/** Combines all features' reducers for a top-level key of the state, e.g. "account". */
export function combineSliceReducers<Key extends CombinedSliceKey>(key: Key, features: readonly SliceReducers[]) {
  const trees = features.map((reducers) => reducers[key] ?? {}) as ReducerTree[];
  return combineReducerTrees(key, initialState[key], trees) as Reducer<RootState[Key]>;
}
