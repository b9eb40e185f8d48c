import { type Action, type CaseReducer, createReducer } from "@reduxjs/toolkit";

type TypedActionCreator = ((...args: never[]) => Action) & { type: string };

/** Creates a reducer for a slice that only one action can change. */
export const createReducerForAction = <State, Creator extends TypedActionCreator>(
  actionCreator: Creator,
  initialState: State,
  reduce: CaseReducer<State, ReturnType<Creator>>,
) =>
  createReducer(initialState, (builder) => builder.addCase(actionCreator.type, reduce as CaseReducer<State, Action>));
