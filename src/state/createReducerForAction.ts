import { type Action, type CaseReducer, createReducer } from "@reduxjs/toolkit";

type TypedActionCreator = ((...args: never[]) => Action) & { type: string };

/** The reducer of a slice that a single action changes. */
export const createReducerForAction = <State, On extends TypedActionCreator>(
  creator: On,
  first: State,
  change: CaseReducer<State, ReturnType<On>>,
) => createReducer(first, (builder) => builder.addCase(creator.type, change as CaseReducer<State, Action>));
