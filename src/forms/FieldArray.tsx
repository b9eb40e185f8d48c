import { type ComponentType, useEffect } from "react";
import type { CustomComponentProps } from "./CustomComponentProps";
import type { FieldMeta } from "./Field";
import { useFormContext } from "./FormContext";
import { useFormState } from "./useFormState";
import { getValueAt } from "./valuePath";

export interface FieldArrayRenderProps {
  /** Names of the entries, e.g. `guests[0]`. */
  fields: string[];
  meta: Pick<FieldMeta, "form" | "error">;
}

type FieldArrayProps<Props> = { name: string } & CustomComponentProps<Props, keyof FieldArrayRenderProps | "name">;

/**
 * Connects a component to a list in the form's values, e.g. `guests`. The component renders the fields of each entry.
 */
export function FieldArray<Props>({ name, component, ...rest }: FieldArrayProps<Props>) {
  const Component = component as ComponentType<FieldArrayRenderProps>;
  const { form, register } = useFormContext();
  const length = useFormState(form, ({ values }) => {
    const list = getValueAt(values, name);
    return Array.isArray(list) ? list.length : 0;
  });
  const error = useFormState(form, ({ syncErrors }) => {
    const fieldError = getValueAt(syncErrors, name) as { _error?: unknown } | undefined;
    return Array.isArray(fieldError) ? undefined : (fieldError?._error ?? fieldError);
  });
  useEffect(() => register(name), [register, name]);
  const fields = Array.from({ length }, (_, index) => `${name}[${index}]`);
  return <Component {...rest} fields={fields} meta={{ form, error }} />;
}
