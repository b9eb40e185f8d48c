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
import { useNamedForm } from "#forms/useNamedForm";
import { initialState } from "#state/initialState";
import { AppForm } from "../forms/AppForm";
import { StepForm } from "../forms/StepForm";
import { useSyncGuestsWithParty } from "../forms/useSyncGuestsWithParty";
import { LocaleProvider } from "../LocaleProvider";
import { Dropdown, type DropdownOption } from "./Dropdown";
import { PlainSelect } from "./PlainSelect";
import { TextField } from "./TextField";

// Nothing has a place on a page without layout.
Element.prototype.scrollIntoView = () => {};
afterEach(cleanup);

describe("the dropdown with the keyboard", () => {
  const options: DropdownOption[] = [
    { value: "", label: "Choose" },
    { value: "window", label: "Window" },
    { value: "bar", label: "Bar", disabled: true },
    { value: "terrace", label: "Terrace" },
  ];
  const allTaken = options.map((option) => ({ ...option, disabled: true }));

  it.each([
    ["opens on the first", "{Enter}{Enter}", options, "window"],
    ["passes what can't be had", "{ArrowDown}{ArrowDown}{Enter}", options, "terrace"],
    ["goes round the end", "{ArrowDown}{ArrowDown}{ArrowDown} ", options, "window"],
    ["goes round the start", " {ArrowUp} ", options, "terrace"],
    ["goes to the end", " {End}{Enter}", options, "terrace"],
    ["closes without a choice", " {End}{Escape}", options, undefined],
    ["chooses nothing that is taken", " {Home}{ArrowDown}{Enter}", allTaken, undefined],
  ])("%s", async (_case, keys, given, expected) => {
    const onChange = vi.fn();
    render(<Dropdown input={{ value: "", onChange }} options={given} label="Table" />);
    screen.getByRole("button", { name: "Table, Choose selected" }).focus();
    await userEvent.keyboard(keys);
    expect(onChange.mock.calls).toEqual(expected ? [[expected]] : []);
  });

  it("doesn't cover the next field", async () => {
    render(<Dropdown input={{ value: "", onChange() {} }} options={options} label="Table" />);
    await userEvent.tab();
    await userEvent.keyboard("{Enter}");
    expect(screen.queryByRole("listbox")).toBeTruthy();
    await userEvent.tab();
    expect(screen.queryByRole("listbox")).toBeNull();
  });
});

it.each([
  ["nothing chosen", "", ""],
  ["a choice", "nz", "New Zealand"],
  ["a stored value that the list doesn't have", "NZL", ""],
])("a select shows %s as it is", (_case, value, shown) => {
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

function LastStep({ onSubmit }: { onSubmit: () => void }) {
  const { provide, ...form } = useNamedForm({ form: "REGISTRATION", validate, onSubmit });
  return provide(
    <StepForm {...form} activeStep={1} stepsLength={2}>
      <Field name="year" component={TextField} id="year" label="Year" />
      <Field name="firstName" component={TextField} id="firstName" label="First name" />
    </StepForm>,
  );
}

function show(form: ReactNode, before = initialState) {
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

it("leads from a refused form to the first field that is wrong", async () => {
  const { submit } = show(
    <AppForm form="FEEDBACK" validate={validate}>
      <Field name="cabin" component={TextField} label="Cabin" />
      <Field name="year" component={TextField} label="Year" />
      <button type="submit">Submit</button>
    </AppForm>,
  );
  await submit();
  expect(document.activeElement).toBe(screen.getByLabelText("Year"));
});

const partyOf = (...ids: string[]) => ids.map((userID) => ({ userID, firstName: "Ada", lastName: "Lind" }));

function LaterParty() {
  const [party, setParty] = useState(partyOf("2", "4", "3"));
  useSyncGuestsWithParty("BOOK_NOW", party);
  return <button type="button" aria-label="Next list" onClick={() => setParty(partyOf("3", "1"))} />;
}

it("leaves each tick with its guest when the party comes in another order, without one who has left", () => {
  const guests = ["1", "2", "3"].map((userID) => ({ userID, checked: userID !== "2" }));
  const form = { BOOK_NOW: { ...emptyForm, error: "Sold out", values: { guests } } };
  const { store } = show(<LaterParty />, { ...initialState, form });
  const expected = { error: "Sold out", values: { guests: [guests[1], { userID: "4" }, guests[2]] } };
  expect(store.getState().form.BOOK_NOW).toMatchObject(expected);
  // And who was only missing for a while has it still.
  fireEvent.click(screen.getByRole("button", { name: "Next list" }));
  expect(store.getState().form.BOOK_NOW?.values.guests).toEqual([guests[2], guests[0]]);
});

it("ticks nobody again who was missing when the guest chose anew: a tour with one price would be paid twice", () => {
  const guests = [{ userID: "1", checked: true }, { userID: "2" }, { userID: "3" }];
  const form = { BOOK_NOW: { ...emptyForm, values: { guests } } };
  const { store } = show(<LaterParty />, { ...initialState, form });
  act(() => void store.dispatch(formActions.change("BOOK_NOW", "guests[2].checked", true)));
  fireEvent.click(screen.getByRole("button", { name: "Next list" }));
  expect(store.getState().form.BOOK_NOW?.values.guests).toEqual([{ userID: "3", checked: true }, { userID: "1" }]);
});

it.each([
  ["isn't sent again while its answer is on its way", "BOOK", 0],
  ["is sent while something else is on its way", "REFRESH", 1],
])("%s", async (_case, waiting, times) => {
  const onSubmit = vi.fn();
  const state = { ...initialState, app: { ...initialState.app, waiting: [waiting] } };
  show(
    <AppForm form="BOOK_NOW" isSubmittingAction="BOOK" onSubmit={onSubmit}>
      <Field name="weight" component={TextField} label="Weight" />
      <button type="submit">Submit</button>
    </AppForm>,
    state,
  );
  await userEvent.type(screen.getByLabelText("Weight"), "80{Enter}");
  expect(onSubmit).toHaveBeenCalledTimes(times);
});

describe("a step of a form", () => {
  function openStep() {
    const onSubmit = vi.fn();
    return { onSubmit, ...show(<LastStep onSubmit={onSubmit} />) };
  }

  it("that is refused shows what is wrong and leads to the first field by the fixed order", async () => {
    const { onSubmit, submit } = openStep();
    await submit();
    expect(onSubmit).not.toHaveBeenCalled();
    expect(screen.getAllByText("missing")).toHaveLength(2);
    expect(document.activeElement?.id).toBe("firstName");
  });

  it("makes way for the busy layer, and comes back with what was typed and the server's answer", async () => {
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
