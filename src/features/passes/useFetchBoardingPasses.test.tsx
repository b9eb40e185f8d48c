import { configureStore } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { getBoardingPassAction } from "#state/actions/account";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { useFetchBoardingPasses } from "./useFetchBoardingPasses";

test("loads the boarding passes again if they are removed while the page is open", () => {
  const actionTypes: string[] = [];
  const withPasses = { ...initialState, account: { ...initialState.account, boardingPass: [{}] } } as RootState;
  const store = configureStore({
    reducer: (state: RootState = withPasses, { type }) => {
      actionTypes.push(type);
      return type === "remove passes" ? initialState : state;
    },
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(() => useFetchBoardingPasses("Q1"), { wrapper });
  act(() => void store.dispatch({ type: "remove passes" }));
  expect(actionTypes.slice(1)).toEqual([getBoardingPassAction.type, "remove passes", getBoardingPassAction.type]);
});
