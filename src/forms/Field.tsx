import { memo, type ReactElement, useCallback, useEffect, useMemo } from "react";
import { useStore } from "react-redux";
import { useFormContext } from "./FormContext";
import { formActions } from "./formActions";
import type { WithForms } from "./formState";
import type { RenderedBy } from "./RenderedBy";
import { useFormState } from "./useFormState";
import { valueAt } from "./valuePath";

interface FieldInput {
  name: string;
  value: unknown;
  /** Takes an event or the value itself. */
  onChange(eventOrValue: unknown): void;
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

function readValue(eventOrValue: unknown) {
  const target = (eventOrValue as { target?: HTMLInputElement } | null)?.target;
  if (!target || typeof target !== "object") return eventOrValue;
  return target.type === "checkbox" ? target.checked : target.value;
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
      const previous = valueAt(store.getState().form[form]?.values, name);
      const next = normalize ? normalize(typed, previous) : typed;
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

  const input = { name, value, onChange: change, ...handlers };
  const meta = { form, touched, active, error, invalid: error !== undefined };
  return <Component {...rest} input={input} meta={meta} />;
}) as <Props extends object>(props: FieldProps<Props>) => ReactElement;
