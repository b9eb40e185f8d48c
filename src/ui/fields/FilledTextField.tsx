import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { floatingLabelStyles, getFilledBoxStyles } from "./fieldStyles";

const getStyles = (error?: boolean) => ({
  ...floatingLabelStyles,
  "--gap": "10px",
  ".input": getFilledBoxStyles(error),
});

/** Text field in a gray box, with the label inside. */
export function FilledTextField({ id = "filled-basic", inputRef, ...props }: TextInputProps) {
  return (
    <BaseTextField
      {...props}
      id={id}
      fieldRef={inputRef}
      look={getStyles(props.error)}
      labelText={{ variant: "cta" }}
      messageTabIndex={0}
    />
  );
}
