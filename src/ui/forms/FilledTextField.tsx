import { brandTheme } from "#brand/theme/brandTheme";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { enteredText, floatingLabel } from "./fieldStyles";

const look = (error?: boolean) => ({
  ...floatingLabel(0.8, 0.6),
  "--gap": "10px",
  ".input": {
    ...enteredText,
    minHeight: "58px",
    padding: "1.6rem 12px 0.4rem",
    border: "none",
    borderRadius: "4px 4px 0 0",
    background: brandTheme.lightGray,
    boxShadow: `inset 0 -1px ${error ? brandTheme.errorColor : brandTheme.gray}`,
  },
  ".input:focus": { boxShadow: `inset 0 -2px ${brandTheme.primary}` },
});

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
