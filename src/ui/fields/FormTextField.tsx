import { brandTheme } from "#brand/theme/brandTheme";
import { deviceDetect } from "#core/deviceDetect";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import {
  fieldTextStyles,
  floatingLabelStyles,
  getBorderedBoxStyles,
  getFieldFocusStyles,
  restingLabelStyles,
} from "./fieldStyles";
import { RequiredMark } from "./RequiredMark";

interface FormTextFieldProps extends TextInputProps {
  textTransform?: "uppercase" | "capitalize" | "none";
}

interface State extends Pick<FormTextFieldProps, "error" | "disabled" | "multiline"> {
  isBlankDate: boolean;
}

/**
 * Styles for a textarea. The label has its own row with an opaque background so that scrolled text disappears behind
 * it.
 */
const getMultilineStyles = (error?: boolean) => ({
  ".field": { ...floatingLabelStyles[".field"], gridTemplateRows: "minmax(1.8rem, auto) 1fr" },
  ".field::after": {
    content: '""',
    gridArea: "1 / 1",
    margin: "1px 1px 0",
    borderRadius: "3px 3px 0 0",
    background: getBorderedBoxStyles(error).background,
    pointerEvents: "none" as const,
  },
  ".label": { zIndex: 1 },
});

const getStyles = ({ error, disabled, multiline, isBlankDate }: State) => ({
  ...floatingLabelStyles,
  ...(multiline && getMultilineStyles(error)),
  // This must come after `floatingLabelStyles`, which would move the label up. A date field never shows its
  // placeholder, so those styles can't tell that it is empty. For the doubled class, see `labelWithinStyles`.
  ...(isBlankDate && { ".input:not(:focus) ~ .label.label": restingLabelStyles }),
  "--gap": "20px",
  ".input": { ...fieldTextStyles, ...getBorderedBoxStyles(error, disabled), textAlign: "left" as const },
  ".input:focus": getFieldFocusStyles(error),
  // By default, web views center dates and times.
  ".input::-webkit-date-and-time-value": { textAlign: "left" as const },
  ".input[type=date]": { textTransform: "uppercase" as const },
});

/** Text field in a white box, with the label inside. */
export function FormTextField({ id = "filled-basic", label, inputRef, textTransform, ...props }: FormTextFieldProps) {
  const { error, disabled, multiline, required, type, value } = props;
  // An empty date field is blank on iOS, so the label can use the whole box.
  const isBlankDate = type === "date" && !value && deviceDetect().isIOS;
  return (
    <BaseTextField
      {...props}
      id={id}
      fieldRef={inputRef}
      label={
        label && (
          <span>
            {required && <RequiredMark />}
            {label}
          </span>
        )
      }
      look={getStyles({ error, disabled, multiline, isBlankDate })}
      labelText={{
        variant: "navLabel",
        color: error ? "error" : "black",
        textTransform,
        style: disabled ? { color: brandTheme.inputFieldDisabled.color } : undefined,
      }}
      messageTabIndex={-1}
    />
  );
}
