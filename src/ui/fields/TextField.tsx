import { type ComponentType, useId } from "react";
import type { FieldMeta, FieldRenderProps } from "#forms/Field";
import type { TextInputProps } from "./BaseTextField";
import { FieldHelperText } from "./FieldHelperText";
import { FilledTextField } from "./FilledTextField";
import { FormTextField } from "./FormTextField";
import { LabeledTextField } from "./LabeledTextField";

interface TextFieldProps extends Omit<TextInputProps, "form" | "error" | "helperText">, FieldRenderProps {
  /** Shows a gray box with the label inside. */
  labelWithin?: boolean;
  /** Shows a white box with the label inside. By default, the label is above the box. */
  labeled?: boolean;
  /** Component that renders the error from the field's `meta`. */
  helperText?: ComponentType<FieldMeta>;
}

/** Form field for text. Usage: `<Field name="email" component={TextField} label=… />` */
export function TextField({ input, meta, labelWithin, labeled, helperText, ...rest }: TextFieldProps) {
  const HelperText = helperText ?? FieldHelperText;
  const props = {
    id: useId(),
    type: "text",
    ...input,
    value: input.value as string,
    ...rest,
    error: meta.touched && meta.invalid,
    helperText: <HelperText {...meta} />,
  };
  if (labelWithin) return <FilledTextField {...props} />;
  return labeled ? <FormTextField {...props} /> : <LabeledTextField {...props} />;
}
