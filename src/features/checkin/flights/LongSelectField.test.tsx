import { configureStore } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { Field } from "#forms/Field";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { AppForm } from "#ui/forms/AppForm";
import { LocaleProvider } from "#ui/LocaleProvider";
import { LongSelectField } from "./LongSelectField";

test("shows the code of a stored airport that isn't in the list", () => {
  const store = configureStore({
    reducer: (state: RootState = initialState, action) => ({ ...state, form: formReducer(state.form, action) }),
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <AppForm form="F" initialValues={{ airport: "XNN" }}>
          <Field component={LongSelectField} name="airport" options={[{ label: "SEATTLE (SEA)", value: "SEA" }]} />
        </AppForm>
      </LocaleProvider>
    </Provider>,
  );
  expect(screen.getByRole<HTMLSelectElement>("combobox").selectedOptions[0]?.text).toBe("XNN");
});
