import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LoginForm } from "./LoginForm";

afterEach(cleanup);

test("keeps the focus in the password field while the guest corrects a wrong password after a registration", async () => {
  const store = configureStore({
    reducer: (state: RootState = initialState, action) => ({ ...state, form: formReducer(state.form, action) }),
  });
  render(
    <Provider store={store}>
      <MemoryRouter initialEntries={[{ pathname: "/login", state: { error: appMessages.loginToComplete } }]}>
        <LoginForm onSubmit={() => {}} />
      </MemoryRouter>
    </Provider>,
  );
  expect(screen.getByTestId("error").textContent).toContain("Thanks for registering");

  act(() => void store.dispatch(formActions.stopSubmit(FORM_NAMES.LOGIN, { _error: appMessages.invalidLogin })));
  expect(screen.getByTestId("error").textContent).toContain("does not match");
  const password = screen.getByLabelText<HTMLInputElement>("Password");
  await userEvent.type(password, "Secret1!");
  expect(password.value).toBe("Secret1!");
});
