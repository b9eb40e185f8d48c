import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { filledBox, floatingLabel } from "./fieldStyles";

const look = (error?: boolean) => ({ ...floatingLabel, "--gap": "10px", ".input": filledBox(error) });

/** A text field with its label within. */
export function FilledTextField({ id = "filled-basic", inputRef, ...props }: TextInputProps) {
  return (
    <BaseTextField
      {...props}
      id={id}
      fieldRef={inputRef}
      look={look(props.error)}
      labelText={{ variant: "cta" }}
      messageTabIndex={0}
    />
  );
}
