import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { CrewAppreciationForm } from "./CrewAppreciationForm";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const week = { estimatedEmbarkationDate: "2026-03-07", estimatedDisembarkationDate: "2026-03-14" };

afterEach(cleanup);

test.each([
  ["sends the contribution", 16, week, [submitContribution.type]],
  ["shows an error if the daily rates are missing", 0, week, [submitContributionFailure.type]],
  ["shows an error if the dates of the voyage are missing", 16, {}, [submitContributionFailure.type]],
])("%s when the guest opts in", async (_title, rate, dates, expected) => {
  vi.useFakeTimers();
  vi.stubGlobal("matchMedia", () => new EventTarget());
  const { account, app } = initialState;
  const rates = { standardContribution: rate, suiteContribution: rate };
  const start: RootState = {
    ...initialState,
    account: {
      ...account,
      user: { ...account.user, principal: "7", party: [{ userID: "7", firstName: "Ada", lastName: "Lind", ...dates }] },
    },
    app: { ...app, homepage: { ...app.homepage, crewAppreciation: { DEFAULT: rates } } },
  };
  const dispatched: string[] = [];
  const reducer = (state = start, action: UnknownAction): RootState => {
    dispatched.push(action.type);
    return { ...state, form: formReducer(state.form, action) };
  };
  render(
    <Provider store={configureStore({ reducer })}>
      <LocaleProvider>
        <MemoryRouter>
          <CrewAppreciationForm />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  await act(async () => void fireEvent.click(screen.getByRole("button")));
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(dispatched.filter((type) => type.startsWith("crewAppreciation/submit"))).toEqual(expected);
});
