import { memo, type ReactElement, useCallback, useEffect, useMemo } from "react";
import { useStore } from "react-redux";
import { useFormContext } from "./FormContext";
import { formActions } from "./formActions";
import { emptyForm, type WithForms } from "./formState";
import type { RenderedBy } from "./RenderedBy";
import { useFormState } from "./useFormState";
import { valueAt } from "./valuePath";

interface FieldInput {
  name: string;
  value: unknown;
  /** Takes an event or the value itself. */
  onChange(eventOrValue: unknown): void;
  onCompositionEnd(event: unknown): void;
  onBlur(): void;
  onFocus(): void;
}

export interface FieldMeta {
  form: string;
  touched: boolean;
  invalid: boolean;
  error?: unknown;
  active: boolean;
}

export interface FieldRenderProps {
  input: FieldInput;
  meta: FieldMeta;
}

interface OwnProps {
  name: string;
  /** Shapes what was typed before it is stored. */
  normalize?: (value: unknown, previous: unknown) => unknown;
  /** Called with the new value once it is stored. */
  onChange?: (value: unknown) => void;
}

type FieldProps<Props> = OwnProps & RenderedBy<Props, keyof FieldRenderProps | keyof OwnProps>;

const LINES_OF_TEXT = ["text", "email", "tel", "password"];

/** What a phone fills in or copies from its contacts looks right, but has signs in it that no server knows. */
const withoutPhoneSigns = (text: string) =>
  text
    .replace(/[\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g, "")
    .replace(/\u00a0/g, " ")
    .replace(/\u2011/g, "-")
    .replace(/\u2019/g, "'");

/** Whether the keyboard is still at the word. Some write it once more when it is changed meanwhile. */
const isComposing = (eventOrValue: unknown) =>
  !!(eventOrValue as { nativeEvent?: InputEvent } | null)?.nativeEvent?.isComposing;

function readValue(eventOrValue: unknown) {
  const target = (eventOrValue as { target?: HTMLInputElement } | null)?.target;
  if (!target || typeof target !== "object") return eventOrValue;
  if (target.type === "checkbox") return target.checked;
  const isWritten = LINES_OF_TEXT.includes(target.type) && !isComposing(eventOrValue);
  return isWritten ? withoutPhoneSigns(target.value) : target.value;
}

/** Binds a control to a field of the form around it. Typing renders this field only. */
export const Field = memo(function Field({
  name,
  component: Component,
  normalize,
  onChange,
  ...rest
}: FieldProps<FieldRenderProps>) {
  const { form, register, fieldChanged, fieldBlurred } = useFormContext();
  const store = useStore<WithForms>();
  const value = useFormState(form, ({ values }) => valueAt(values, name)) ?? "";
  const touched = useFormState(form, (state) => !!state.touched[name]);
  const active = useFormState(form, (state) => state.active === name);
  const error = useFormState(
    form,
    ({ submitErrors, asyncErrors, syncErrors }) =>
      submitErrors[name] ?? asyncErrors[name] ?? syncErrors[name] ?? valueAt(syncErrors, name),
  );

  useEffect(() => register(name), [register, name]);

  const change = useCallback(
    (eventOrValue: unknown) => {
      const typed = readValue(eventOrValue);
      const { values, initial } = store.getState().form[form] ?? emptyForm;
      const previous = valueAt(values, name);
      const next = normalize && !isComposing(eventOrValue) ? normalize(typed, previous) : typed;
      // A keyboard also ends a word that was only tapped at: it stays as it was filled in, and no error goes away.
      const isSettled = next === previous || previous === valueAt(initial, name);
      if (isSettled && (eventOrValue as Event | null)?.type === "compositionend") return;
      store.dispatch(formActions.change(form, name, next));
      fieldChanged(name);
      onChange?.(next);
    },
    [store, form, name, normalize, onChange, fieldChanged],
  );
  const handlers = useMemo(
    () => ({
      onBlur() {
        store.dispatch(formActions.blur(form, name));
        fieldBlurred(name);
      },
      onFocus: () => store.dispatch(formActions.focus(form, name)),
    }),
    [store, form, name, fieldBlurred],
  );

  const input = { name, value, onChange: change, onCompositionEnd: change, ...handlers };
  const meta = { form, touched, active, error, invalid: error !== undefined };
  return <Component {...rest} input={input} meta={meta} />;
}) as <Props extends object>(props: FieldProps<Props>) => ReactElement;
