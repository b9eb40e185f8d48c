import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import { cleanup, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { getParty } from "#state/actions/account";
import { initialState } from "#state/initialState";
import { loadInvoice } from "../actions";
import { OnboardStatement } from "./OnboardStatement";

afterEach(cleanup);

test("loads the guest's data again on a refresh if it is still missing", () => {
  const dispatched: string[] = [];
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    dispatched.push((action as Action).type);
    return next(action);
  };
  const state = { ...initialState, account: { ...initialState.account, invoice: { invoice: {} } } };
  render(
    <Provider store={configureStore({ reducer: () => state, middleware: () => new Tuple(record) })}>
      <MemoryRouter>
        <OnboardStatement />
      </MemoryRouter>
    </Provider>,
  );
  document.dispatchEvent(new Event("resume"));
  expect(dispatched).toEqual(expect.arrayContaining([getParty.type, loadInvoice.type]));
});
