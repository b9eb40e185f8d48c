import { memo, type ReactElement, useCallback, useEffect, useMemo } from "react";
import { useStore } from "react-redux";
import type { CustomComponentProps } from "./CustomComponentProps";
import { useFormContext } from "./FormContext";
import { formActions } from "./formActions";
import { emptyForm, type StateWithForms } from "./formState";
import { useFormState } from "./useFormState";
import { getValueAt } from "./valuePath";

interface FieldInput {
  name: string;
  value: unknown;
  /** Accepts an event or the value itself. */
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

interface FieldOwnProps {
  name: string;
  /** Converts the typed value before it is stored. */
  normalize?: (value: unknown, previous: unknown) => unknown;
  /** Called with the new value after it has been stored. */
  onChange?: (value: unknown) => void;
}

type FieldProps<Props> = FieldOwnProps & CustomComponentProps<Props, keyof FieldRenderProps | keyof FieldOwnProps>;

const TEXT_INPUT_TYPES = ["text", "email", "tel", "password"];

/**
 * Replaces characters that phones insert when they fill in, paste or correct text, such as invisible characters and
 * curly quotes. The servers don't recognize them.
 */
const replaceSpecialCharacters = (text: string) =>
  text
    .replace(/[\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g, "")
    .replace(/\u00a0/g, " ")
    .replace(/\u2011/g, "-")
    .replace(/[\u2018\u2019]/g, "'")
    .replace(/[\u201c\u201d]/g, '"');

/**
 * Whether the keyboard is still composing a word. If the value changes before the word is finished, some keyboards
 * insert the word twice.
 */
const isComposing = (eventOrValue: unknown) =>
  !!(eventOrValue as { nativeEvent?: InputEvent } | null)?.nativeEvent?.isComposing;

function readInputValue(eventOrValue: unknown) {
  const target = (eventOrValue as { target?: HTMLInputElement } | null)?.target;
  if (!target || typeof target !== "object") return eventOrValue;
  if (target.type === "checkbox") return target.checked;
  const isFinishedText = TEXT_INPUT_TYPES.includes(target.type) && !isComposing(eventOrValue);
  return isFinishedText ? replaceSpecialCharacters(target.value) : target.value;
}

/** Connects an input component to a field in the surrounding form. When the guest types, only this field re-renders. */
export const Field = memo(function Field({
  name,
  component: Component,
  normalize,
  onChange,
  ...rest
}: FieldProps<FieldRenderProps>) {
  const { form, register, fieldChanged, fieldBlurred } = useFormContext();
  const store = useStore<StateWithForms>();
  const value = useFormState(form, ({ values }) => getValueAt(values, name)) ?? "";
  const touched = useFormState(form, (state) => !!state.touched[name]);
  const active = useFormState(form, (state) => state.active === name);
  // `syncErrors` may have the field's full name as the key, or be nested like the values.
  const error = useFormState(
    form,
    ({ submitErrors, asyncErrors, syncErrors }) =>
      submitErrors[name] ?? asyncErrors[name] ?? syncErrors[name] ?? getValueAt(syncErrors, name),
  );

  useEffect(() => register(name), [register, name]);

  // While the keyboard composes a word, this function stores the text as typed. When the word is finished
  // ("compositionend"), it runs again, replaces special characters and normalizes the value.
  const change = useCallback(
    (eventOrValue: unknown) => {
      const typed = readInputValue(eventOrValue);
      const { values, initial } = store.getState().form[form] ?? emptyForm;
      const previous = getValueAt(values, name);
      const next = normalize && !isComposing(eventOrValue) ? normalize(typed, previous) : typed;
      // Keyboards also fire "compositionend" when the guest taps a word without changing it. In that case, keep the
      // prefilled value and its errors.
      const isUnedited = next === previous || previous === getValueAt(initial, name);
      if (isUnedited && (eventOrValue as Event | null)?.type === "compositionend") return;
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
