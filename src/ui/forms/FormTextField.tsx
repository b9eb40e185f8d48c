import { brandTheme } from "#brand/theme/brandTheme";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { borderedBox, enteredText, floatingLabel, focusRing } from "./fieldStyles";
import { RequiredMark } from "./RequiredMark";

interface FormTextFieldProps extends TextInputProps {
  textTransform?: "uppercase" | "capitalize" | "none";
  /** Leaves the label in the box while the field is empty, also where the browser says that it isn't. */
  isLabelInside?: boolean;
}

const look = ({ error, disabled, isLabelInside }: FormTextFieldProps) => ({
  ...floatingLabel(4 / 3, 1),
  ...(isLabelInside && {
    ".input:not(:focus) ~ .label.label": { top: "calc(1.8rem - 0.6em)", transform: "scale(1.333)" },
  }),
  ...(disabled && { ".label.label.label.label": { color: brandTheme.inputFieldDisabled.color } }),
  "--gap": "20px",
  ".input": { ...enteredText, ...borderedBox(error, disabled), textAlign: "left" as const },
  ".input:focus": focusRing(error),
  // Web views centre dates and times.
  ".input::-webkit-date-and-time-value": { textAlign: "left" as const },
  ".input[type=date]": { textTransform: "uppercase" as const },
});

/** A text field in a white box, its label within. */
export function FormTextField({
  id = "filled-basic",
  label,
  inputRef,
  textTransform,
  isLabelInside,
  ...props
}: FormTextFieldProps) {
  const { error, disabled, required } = props;
  return (
    <BaseTextField
      {...props}
      id={id}
      fieldRef={inputRef}
      label={
        label && (
          <>
            {required && <RequiredMark />}
            {label}
          </>
        )
      }
      look={look({ error, disabled, isLabelInside })}
      labelText={{ variant: "navLabel", color: error ? "error" : "black", textTransform }}
      messageTabIndex={-1}
    />
  );
}
