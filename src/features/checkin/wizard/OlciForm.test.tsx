import { configureStore } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { OlciForm } from "./OlciForm";

test("new check-in data updates either all fields in a field group or none", () => {
  const store = configureStore({
    reducer: (state: RootState = initialState, action) => ({ ...state, form: formReducer(state.form, action) }),
  });
  const fill = (record: Record<string, string>) => (
    <Provider store={store}>
      <LocaleProvider>
        <OlciForm form="F" initialValues={record} fieldGroups={[["code", "number"]]} />
      </LocaleProvider>
    </Provider>
  );
  const values = () => store.getState().form.F?.values;
  const type = (name: string, text: string) => act(() => void store.dispatch(formActions.change("F", name, text)));

  const page = render(fill({ code: "1", number: "2065550142", city: "Portland", street: "" }));
  type("number", "2065550199");
  type("street", "18 Lantern Quay");
  const later = { code: "44", number: "7700900123", city: "Tacoma", street: "Attic" };
  page.rerender(fill(later));
  expect(values()).toEqual({ code: "1", number: "2065550199", city: "Tacoma", street: "18 Lantern Quay" });

  // Once the guest has restored the original number, the group is updated with the new data.
  type("number", "2065550142");
  expect(values()).toMatchObject({ code: "44", number: "7700900123" });
});
