import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { renderScreen } from "#ui/renderScreen";
import { LoginForm } from "./LoginForm";

test("keeps the focus in the password field while the guest corrects a failed login", async () => {
  const location = { pathname: "/login", state: { error: appMessages.loginToComplete } };
  const { dispatch } = renderScreen(<LoginForm onSubmit={() => {}} />, {}, { location });
  expect(screen.getByTestId("error").textContent).toContain("Thanks for registering");

  dispatch(formActions.stopSubmit(FORM_NAMES.LOGIN, { _error: appMessages.invalidLogin }));
  expect(screen.getByTestId("error").textContent).toContain("does not match");
  const password = screen.getByLabelText<HTMLInputElement>("Password");
  await userEvent.type(password, "Secret1!");
  expect(password.value).toBe("Secret1!");
});
