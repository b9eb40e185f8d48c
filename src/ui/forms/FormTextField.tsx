import { brandTheme } from "#brand/theme/brandTheme";
import { deviceDetect } from "#core/deviceDetect";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { borderedBox, enteredText, fieldFocusRing, floatingLabel } from "./fieldStyles";
import { RequiredMark } from "./RequiredMark";

interface FormTextFieldProps extends TextInputProps {
  textTransform?: "uppercase" | "capitalize" | "none";
}

const look = ({ error, disabled, isBlankDate }: { error?: boolean; disabled?: boolean; isBlankDate: boolean }) => ({
  ...floatingLabel(4 / 3, 1),
  ...(isBlankDate && {
    ".input:not(:focus) ~ .label.label": { top: "calc(1.8rem - 0.6em)", transform: "scale(1.333)" },
  }),
  ...(disabled && { ".label.label.label.label": { color: brandTheme.inputFieldDisabled.color } }),
  "--gap": "20px",
  ".input": { ...enteredText, ...borderedBox(error, disabled), textAlign: "left" as const },
  ".input:focus": fieldFocusRing(error),
  // Web views centre dates and times.
  ".input::-webkit-date-and-time-value": { textAlign: "left" as const },
  ".input[type=date]": { textTransform: "uppercase" as const },
});

/** A text field in a white box, its label within. */
export function FormTextField({ id = "filled-basic", label, inputRef, textTransform, ...props }: FormTextFieldProps) {
  const { error, disabled, required, type, value } = props;
  // There an empty date shows nothing, so that the label has the place for itself.
  const isBlankDate = type === "date" && !value && deviceDetect().isIOS;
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
      look={look({ error, disabled, isBlankDate })}
      labelText={{ variant: "navLabel", color: error ? "error" : "black", textTransform }}
      messageTabIndex={-1}
    />
  );
}
