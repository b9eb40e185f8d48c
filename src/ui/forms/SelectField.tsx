import type { FieldRenderProps } from "#forms/Field";
import type { SelectProps } from "./BaseSelect";
import { FieldHelperText } from "./FieldHelperText";
import { FilledSelect } from "./FilledSelect";
import { NativeSelect } from "./NativeSelect";
import { PlainSelect } from "./PlainSelect";

interface SelectFieldProps extends Omit<SelectProps, "options" | "form">, FieldRenderProps {
  options: readonly { label: string; value: string; disabled?: boolean }[];
  labelWithin?: boolean;
  labeled?: boolean;
  /** White on whatever lies behind it; with `labelWithin` only. */
  transparent?: boolean;
}

/** Renders a choice of a form, out of the phone's own list. */
export function SelectField({ input, meta, options, labelWithin, labeled, transparent, ...rest }: SelectFieldProps) {
  const props = {
    ...input,
    value: input.value as string,
    ...rest,
    error: meta.touched && !!meta.error,
    options: options.map(({ label, ...option }) => ({ ...option, key: label, title: label })),
  };
  if (labelWithin) return <NativeSelect {...props} transparent={transparent} />;
  return labeled ? <FilledSelect {...props} helperText={<FieldHelperText {...meta} />} /> : <PlainSelect {...props} />;
}
