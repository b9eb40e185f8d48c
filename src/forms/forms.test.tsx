import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { Provider } from "react-redux";
import { LOCATION_CHANGE } from "redux-first-history";
import { afterEach, describe, expect, it, vi } from "vitest";
import { Field, type FieldRenderProps } from "./Field";
import { FieldArray, type FieldArrayRenderProps } from "./FieldArray";
import { formActions } from "./formActions";
import { formReducer } from "./formReducer";
import { selectFormValues, selectIsFormInvalid, selectIsFormUnchanged } from "./formSelectors";
import { type NamedFormOptions, useNamedForm } from "./useNamedForm";
import { getValueAt, isSameValue, setValueAt } from "./valuePath";

afterEach(cleanup);

describe("form field names", () => {
  it.each([
    ["email", { email: "x" }],
    ["after.carrierCode", { after: { carrierCode: "x" } }],
    ["guests[1].weight", { guests: [undefined, { weight: "x" }] }],
    ["Tea (0.5 l) [hot]", { "Tea (0.5 l) [hot]": "x" }],
    ["No.7 soda", { "No.7 soda": "x" }],
  ])("reads and writes the value of the field %s", (name, values) => {
    expect(setValueAt({}, name, "x")).toEqual(values);
    expect(getValueAt(values, name)).toBe("x");
    expect(isSameValue(setValueAt(values, name, ""), {}) || name.includes("guests")).toBe(true);
  });
});

/** Field names, in the order the fields were rendered. */
const renderedFields: string[] = [];

function Input({ input, meta, label }: FieldRenderProps & { label: string }) {
  renderedFields.push(input.name);
  return (
    <label>
      {label}
      <input {...input} value={String(input.value)} />
      {meta.touched && meta.invalid && <i>{String(meta.error)}</i>}
    </label>
  );
}

const Guests = ({ fields }: FieldArrayRenderProps) =>
  fields.map((field) => <Field key={field} name={`${field}.weight`} component={Input} label={field} />);

const toUppercase = (text: unknown) => String(text).toUpperCase();
const storedValues = { name: "O\u2019Hara" };
const UppercaseForm = () =>
  useNamedForm({ form: "F", initialValues: storedValues }).provide(
    <Field name="name" component={Input} label="Name" normalize={toUppercase} />,
  );

type Options = Partial<NamedFormOptions<Record<string, unknown>>>;

function Screen({ options }: { options: Options }) {
  const [showsName, setShowsName] = useState(true);
  const [limit, setLimit] = useState(3);
  const { handleSubmit, provide } = useNamedForm({ form: "F", props: { limit }, ...options });
  return provide(
    <form onSubmit={handleSubmit}>
      {showsName && <Field name="name" component={Input} label="Name" />}
      <Field name="city" component={Input} label="City" />
      <FieldArray name="guests" component={Guests} />
      <button type="submit">Send</button>
      <button type="button" onClick={() => setShowsName(!showsName)}>
        Toggle
      </button>
      <button type="button" onClick={() => setLimit(9)}>
        Widen
      </button>
    </form>,
  );
}

function openForm(options: Options = {}, before: UnknownAction[] = []) {
  const store = configureStore({ reducer: { form: formReducer } });
  for (const action of before) store.dispatch(action);
  const page = render(
    <Provider store={store}>
      <Screen options={options} />
    </Provider>,
  );
  return { store, page, press: (name: string) => act(async () => fireEvent.click(screen.getByText(name))) };
}

describe("useNamedForm", () => {
  it("submits the form only if its mounted fields have no errors", async () => {
    const onSubmit = vi.fn();
    const validate = ({ name }: Record<string, unknown>) => (name ? {} : { name: "missing" });
    const { store, press } = openForm({ onSubmit, validate, initialValues: { city: "Vell", guests: [{}, {}] } });
    await press("Send");
    expect(onSubmit).not.toHaveBeenCalled();
    expect(screen.getByText("missing")).toBeTruthy();
    expect(selectIsFormInvalid(store.getState(), "F")).toBe(true);

    await userEvent.type(screen.getByLabelText("guests[1]"), "80");
    await press("Toggle");
    expect(selectIsFormInvalid(store.getState(), "F")).toBe(false);
    await press("Send");
    expect(onSubmit.mock.calls[0]?.[0]).toEqual({ city: "Vell", guests: [{}, { weight: "80" }] });
  });

  it.each([
    ["a phone number copied from the contacts", "\u202d+1 (503)\u00a0555\u20110188\u202c", "+1 (503) 555-0188"],
    ["a name autofilled by an iPhone", "O\u2019Brien", "O'Brien"],
    ["a name with quotes typed on an iPhone", "\u2018t Hart \u201cTim\u201d", `'t Hart "Tim"`],
  ])("replaces the special characters in %s", (_what, typed, expected) => {
    const { store } = openForm();
    fireEvent.input(screen.getByLabelText("Name"), { target: { value: typed } });
    expect(selectFormValues(store.getState(), "F")).toEqual({ name: expected });
  });

  it("normalizes a word only after the guest finishes typing it", () => {
    const store = configureStore({ reducer: { form: formReducer } });
    render(<UppercaseForm />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
    const input = screen.getByLabelText<HTMLInputElement>("Name");
    fireEvent.compositionEnd(input);
    expect(input.value).toBe(storedValues.name);
    fireEvent.input(input, { target: { value: "o\u2019hara" }, isComposing: true });
    expect(input.value).toBe("o\u2019hara");
    fireEvent.compositionEnd(input);
    expect(input.value).toBe("O'HARA");
  });

  it("keeps the values of hidden fields until the form unmounts", async () => {
    const { store, page, press } = openForm();
    await userEvent.type(screen.getByLabelText("Name"), "Ann");
    await press("Toggle");
    expect(selectFormValues(store.getState(), "F")).toEqual({ name: "Ann" });
    page.unmount();
    expect(store.getState().form).toEqual({});
  });

  it("renders only the changed field when the guest types", () => {
    openForm();
    renderedFields.length = 0;
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "A" } });
    expect(renderedFields).toEqual(["name"]);
  });

  it("validates the form again when the `props` for its validators change", async () => {
    const validate = (values: Record<string, unknown>, { limit }: Record<string, unknown>) =>
      String(values.name ?? "").length > Number(limit) ? { name: "too long" } : {};
    const { press } = openForm({ validate });
    await userEvent.type(screen.getByLabelText("Name"), "Annabel");
    fireEvent.blur(screen.getByLabelText(/Name/));
    expect(screen.getByText("too long")).toBeTruthy();
    await press("Widen");
    expect(screen.queryByText("too long")).toBeNull();
  });

  it("ignores the result of an asynchronous check if the field has changed since", async () => {
    const resolveChecks: ((errors: Record<string, unknown>) => void)[] = [];
    const asyncValidate = () => new Promise<Record<string, unknown>>((resolve) => resolveChecks.push(resolve));
    const { store } = openForm({ asyncValidate, asyncChangeFields: ["name"] });
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "taken" } });
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "free" } });
    await act(async () => resolveChecks[1]?.({}));
    await act(async () => resolveChecks[0]?.({ name: "exists" }));
    expect(selectIsFormInvalid(store.getState(), "F")).toBe(false);
  });

  it("shows the error from an asynchronous check even if the guest has moved on to the next field", async () => {
    let resolveCheck = (_errors: Record<string, unknown>) => {};
    const asyncValidate = () => new Promise<Record<string, unknown>>((resolve) => (resolveCheck = resolve));
    openForm({ asyncValidate, asyncChangeFields: ["name"] });
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "taken" } });
    fireEvent.blur(screen.getByLabelText("Name"));
    fireEvent.change(screen.getByLabelText("City"), { target: { value: "V" } });
    await act(async () => resolveCheck({ name: "exists" }));
    expect(screen.getByText("exists")).toBeTruthy();
  });

  it("keeps the error from a failed submission until the guest changes a field", () => {
    const { store } = openForm();
    const error = { status: 401, data: { secondaryStatusCode: "X" } };
    act(() => void store.dispatch(formActions.stopSubmit("F", { _error: error })));
    expect(store.getState().form.F?.error).toBe(error);
    fireEvent.change(screen.getByLabelText("City"), { target: { value: "V" } });
    expect(store.getState().form.F?.error).toBeUndefined();
    expect(selectIsFormUnchanged(store.getState(), "F")).toBe(false);
    fireEvent.change(screen.getByLabelText("City"), { target: { value: "" } });
    expect(selectIsFormUnchanged(store.getState(), "F")).toBe(true);
  });

  it("keeps a form error that was set just before the form opened", () => {
    const error = formActions.stopSubmit("F", { _error: "refused" });
    const { store } = openForm({ initialValues: { city: "Vell" } }, [error]);
    expect(store.getState().form.F).toMatchObject({ error: "refused", values: { city: "Vell" } });
    cleanup();
    expect(openForm({}, [error, { type: LOCATION_CHANGE }]).store.getState().form.F?.error).toBeUndefined();
  });

  it("doesn't reuse the values of a previous form with the same name", async () => {
    const { store, page, press } = openForm({ initialValues: { city: "Vell" } });
    page.rerender(
      <Provider store={store}>
        <Screen key="next" options={{ initialValues: { name: "Ann" } }} />
      </Provider>,
    );
    expect(selectFormValues(store.getState(), "F")).toEqual({ name: "Ann" });
    await press("Toggle");
  });

  it("keeps a cleared field empty when new initial values arrive", () => {
    const options: Options = { enableReinitialize: true, keepDirtyOnReinitialize: true };
    const { store, page } = openForm({ ...options, initialValues: { name: "Ann", city: "Vell" } });
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "" } });
    page.rerender(
      <Provider store={store}>
        <Screen options={{ ...options, initialValues: { name: "Bea", city: "Tor" } }} />
      </Provider>,
    );
    expect(selectFormValues(store.getState(), "F")).toEqual({ city: "Tor" });
  });

  it("submits the form if the validator returns a list that contains no errors", async () => {
    const onSubmit = vi.fn();
    const validate = () => ({ guests: [undefined, {}] });
    const { press } = openForm({ initialValues: { guests: [{}, {}] }, validate, onSubmit });
    await press("Send");
    expect(onSubmit).toHaveBeenCalledOnce();
  });

  it("shows errors for empty fields when the guest submits the form after a reset", async () => {
    const { store, press } = openForm({ validate: () => ({ name: "missing" }), props: {} });
    act(() => void store.dispatch(formActions.reset("F")));
    await press("Send");
    expect(screen.getByText("missing")).toBeTruthy();
  });

  it("submits the form once if the guest taps twice during an asynchronous check", async () => {
    const onSubmit = vi.fn();
    let resolveCheck = (_errors: Record<string, unknown>) => {};
    const { press } = openForm({ onSubmit, asyncValidate: () => new Promise((resolve) => (resolveCheck = resolve)) });
    await press("Send");
    const resolveFirstCheck = resolveCheck;
    await press("Send");
    await act(async () => {
      resolveFirstCheck({});
      resolveCheck({});
    });
    expect(onSubmit).toHaveBeenCalledOnce();
  });

  it("doesn't submit the form if the guest leaves the page during an asynchronous check", async () => {
    const onSubmit = vi.fn();
    let resolveCheck = (_errors: Record<string, unknown>) => {};
    const { page, press } = openForm({
      onSubmit,
      asyncValidate: () => new Promise((resolve) => (resolveCheck = resolve)),
    });
    await press("Send");
    page.unmount();
    await act(async () => resolveCheck({}));
    expect(onSubmit).not.toHaveBeenCalled();
  });

  it("submits the form even if a field changes during an asynchronous check", async () => {
    const onSubmit = vi.fn();
    // A new check replaces this function, so the previous check never resolves.
    let resolveCheck = (_errors: Record<string, unknown>) => {};
    const asyncValidate = () => new Promise<Record<string, unknown>>((resolve) => (resolveCheck = resolve));
    const names = ["name"];
    const { press } = openForm({ onSubmit, asyncValidate, asyncChangeFields: names, asyncBlurFields: names });
    await press("Send");
    fireEvent.blur(screen.getByLabelText("Name"));
    await act(async () => resolveCheck({}));
    expect(onSubmit).toHaveBeenCalledTimes(1);

    await press("Send");
    fireEvent.change(screen.getByLabelText("Name"), { target: { value: "Ann" } });
    await press("Send");
    await act(async () => resolveCheck({}));
    expect(onSubmit.mock.calls.map(([{ name }]) => name)).toEqual([undefined, "Ann"]);
  });
});
