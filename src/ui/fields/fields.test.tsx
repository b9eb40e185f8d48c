import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { type ReactNode, useState } from "react";
import { Provider } from "react-redux";
import { afterEach, describe, expect, it, vi } from "vitest";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { emptyForm } from "#forms/formState";
import { type NamedFormOptions, useNamedForm } from "#forms/useNamedForm";
import { initialState } from "#state/initialState";
import { AppForm } from "../forms/AppForm";
import { StepForm } from "../forms/StepForm";
import { useSyncGuestsWithParty } from "../forms/useSyncGuestsWithParty";
import { LocaleProvider } from "../LocaleProvider";
import { Dropdown, type DropdownOption } from "./Dropdown";
import { PlainSelect } from "./PlainSelect";
import { TextField } from "./TextField";

// jsdom doesn't implement `scrollIntoView`.
Element.prototype.scrollIntoView = () => {};
afterEach(cleanup);

describe("Dropdown", () => {
  const options: DropdownOption[] = [
    { value: "", label: "Choose" },
    { value: "window", label: "Window" },
    { value: "bar", label: "Bar", disabled: true },
    { value: "terrace", label: "Terrace" },
  ];
  const disabledOptions = options.map((option) => ({ ...option, disabled: true }));

  it.each([
    ["opens and selects the first option when Enter is pressed twice", "{Enter}{Enter}", options, "window"],
    ["skips disabled options when the Down key is pressed", "{ArrowDown}{ArrowDown}{Enter}", options, "terrace"],
    [
      "moves from the last option to the first with the Down key",
      "{ArrowDown}{ArrowDown}{ArrowDown} ",
      options,
      "window",
    ],
    ["moves from the first option to the last with the Up key", " {ArrowUp} ", options, "terrace"],
    ["jumps to the last option with the End key", " {End}{Enter}", options, "terrace"],
    ["closes without selecting an option when Esc is pressed", " {End}{Escape}", options, undefined],
    ["selects nothing if all options are disabled", " {Home}{ArrowDown}{Enter}", disabledOptions, undefined],
  ])("%s", async (_case, keys, given, expected) => {
    const onChange = vi.fn();
    render(<Dropdown input={{ value: "", onChange }} options={given} label="Table" />);
    screen.getByRole("button", { name: "Table, Choose selected" }).focus();
    await userEvent.keyboard(keys);
    expect(onChange.mock.calls).toEqual(expected ? [[expected]] : []);
  });

  it("closes the list of options when Tab moves focus to the next field", async () => {
    render(<Dropdown input={{ value: "", onChange() {} }} options={options} label="Table" />);
    await userEvent.tab();
    await userEvent.keyboard("{Enter}");
    expect(screen.queryByRole("listbox")).toBeTruthy();
    await userEvent.tab();
    expect(screen.queryByRole("listbox")).toBeNull();
  });
});

it.each([
  ["an empty box if nothing is chosen", "", ""],
  ["the label of the chosen option", "nz", "New Zealand"],
  ["an empty box if the stored value isn't an option", "NZL", ""],
])("a select shows %s", (_case, value, shown) => {
  const options = [
    { value: "au", title: "Australia" },
    { value: "nz", title: "New Zealand" },
  ];
  render(<PlainSelect label="Country" options={options} value={value} onChange={() => {}} />);
  expect(screen.getByLabelText<HTMLSelectElement>("Country").selectedOptions[0]?.textContent).toBe(shown);
});

const validate = ({ firstName, year }: Record<string, unknown>) => ({
  ...(!year && { year: "missing" }),
  ...(!firstName && { firstName: "missing" }),
});

type StepOptions = Pick<NamedFormOptions<Record<string, unknown>>, "onSubmit" | "validate" | "asyncValidate">;

function LastStep(options: StepOptions) {
  const { provide, ...form } = useNamedForm({ form: "REGISTRATION", validate, ...options });
  return provide(
    <StepForm {...form} activeStep={1} stepsLength={2}>
      <Field name="year" component={TextField} id="year" label="Year" />
      <Field name="firstName" component={TextField} id="firstName" label="First name" />
      <Field name="postalCode" component={TextField} label="Postal code" />
    </StepForm>,
  );
}

function renderForm(form: ReactNode, before = initialState) {
  const store = configureStore({
    reducer: (state = before, action) => ({ ...state, form: formReducer(state.form, action) }),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  render(
    <Provider store={store}>
      <LocaleProvider>{form}</LocaleProvider>
    </Provider>,
  );
  const submit = () => act(async () => fireEvent.click(screen.getByRole("button", { name: "Submit" })));
  return { store, submit };
}

it("focuses the first invalid field when an incomplete form is submitted", async () => {
  const { submit } = renderForm(
    <AppForm form="FEEDBACK" validate={validate}>
      <Field name="cabin" component={TextField} label="Cabin" />
      <Field name="year" component={TextField} label="Year" />
      <button type="submit">Submit</button>
    </AppForm>,
  );
  await submit();
  expect(document.activeElement).toBe(screen.getByLabelText("Year"));
});

const createParty = (...ids: string[]) => ids.map((userID) => ({ userID, firstName: "Ada", lastName: "Lind" }));

function FormWithChangingParty() {
  const [party, setParty] = useState(createParty("2", "4", "3"));
  useSyncGuestsWithParty("BOOK_NOW", party);
  return <button type="button" aria-label="Next list" onClick={() => setParty(createParty("3", "1"))} />;
}

it("keeps the same guests selected when the party reloads in a different order", () => {
  const guests = ["1", "2", "3"].map((userID) => ({ userID, checked: userID !== "2" }));
  const form = { BOOK_NOW: { ...emptyForm, error: "Sold out", values: { guests } } };
  const { store } = renderForm(<FormWithChangingParty />, { ...initialState, form });
  const expected = { error: "Sold out", values: { guests: [guests[1], { userID: "4" }, guests[2]] } };
  expect(store.getState().form.BOOK_NOW).toMatchObject(expected);
  // Guest 1 was missing from the previous list, but is still selected.
  fireEvent.click(screen.getByRole("button", { name: "Next list" }));
  expect(store.getState().form.BOOK_NOW?.values.guests).toEqual([guests[2], guests[0]]);
});

it("doesn't reselect a guest who reappears in the list after the selection has changed", () => {
  const guests = [{ userID: "1", checked: true }, { userID: "2" }, { userID: "3" }];
  const form = { BOOK_NOW: { ...emptyForm, values: { guests } } };
  const { store } = renderForm(<FormWithChangingParty />, { ...initialState, form });
  act(() => void store.dispatch(formActions.change("BOOK_NOW", "guests[2].checked", true)));
  fireEvent.click(screen.getByRole("button", { name: "Next list" }));
  expect(store.getState().form.BOOK_NOW?.values.guests).toEqual([{ userID: "3", checked: true }, { userID: "1" }]);
});

it.each([
  ["doesn't submit a form again while it is still being submitted", "BOOK", 0],
  ["submits a form while an unrelated request is running", "REFRESH", 1],
])("%s", async (_case, waiting, times) => {
  const onSubmit = vi.fn();
  const state = { ...initialState, app: { ...initialState.app, waiting: [waiting] } };
  renderForm(
    <AppForm form="BOOK_NOW" isSubmittingAction="BOOK" onSubmit={onSubmit}>
      <Field name="weight" component={TextField} label="Weight" />
      <button type="submit">Submit</button>
    </AppForm>,
    state,
  );
  await userEvent.type(screen.getByLabelText("Weight"), "80{Enter}");
  expect(onSubmit).toHaveBeenCalledTimes(times);
});

describe("StepForm", () => {
  function openStep(options?: StepOptions) {
    const onSubmit = vi.fn();
    return { onSubmit, ...renderForm(<LastStep onSubmit={onSubmit} {...options} />) };
  }

  it("shows all errors and focuses the first invalid field when an incomplete step is submitted", async () => {
    const { onSubmit, submit } = openStep();
    await submit();
    expect(onSubmit).not.toHaveBeenCalled();
    expect(screen.getAllByText("missing")).toHaveLength(2);
    expect(document.activeElement?.id).toBe("firstName");
  });

  it("focuses the first invalid field, even if it exists only in the last step", async () => {
    const { submit } = openStep({ validate: () => ({ postalCode: "missing" }) });
    await submit();
    expect(document.activeElement).toBe(screen.getByLabelText("Postal code"));
  });

  it("focuses the first invalid field when the asynchronous validation fails", async () => {
    const { onSubmit, submit } = openStep({ asyncValidate: async () => ({ firstName: "taken" }) });
    await userEvent.type(screen.getByLabelText("First name"), "Ann");
    await userEvent.type(screen.getByLabelText("Year"), "1950");
    await submit();
    expect(onSubmit).not.toHaveBeenCalled();
    expect(document.activeElement?.id).toBe("firstName");
  });

  it("keeps the typed values and shows the server's error after a failed submission", async () => {
    const { store, onSubmit, submit } = openStep();
    await userEvent.type(screen.getByLabelText("Year"), "1950");
    await userEvent.type(screen.getByLabelText("First name"), "Ann");
    await submit();
    expect(onSubmit.mock.calls[0]?.[0]).toEqual({ year: "1950", firstName: "Ann" });
    expect(screen.queryByLabelText("Year")).toBeNull();

    const error = { status: 400, data: { secondaryStatusCode: "1708", mdcKey: "K7" } };
    act(() => void store.dispatch(formActions.stopSubmit("REGISTRATION", { _error: error })));
    expect(screen.getByLabelText<HTMLInputElement>("Year").value).toBe("1950");
    expect(document.activeElement?.textContent).toMatch(/ {2}\(K7\)$/);
  });
});
