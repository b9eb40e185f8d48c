import { brandTheme } from "#brand/theme/brandTheme";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { getPlainBoxStyles } from "./fieldStyles";

const getStyles = (error?: boolean) => ({
  "--gap": "10px",
  // The margins of an inline box don't collapse. This leaves enough space above the label, which could otherwise seem
  // to belong to the previous field.
  display: "inline-flex",
  flexDirection: "column" as const,
  width: "100%",
  ".label": { display: "block", marginBottom: "7px" },
  ".input": getPlainBoxStyles(error),
  ".input::placeholder": { color: brandTheme.secondaryAccent, opacity: 0.8 },
});

/** Text field in a white box, with the label above. */
export function LabeledTextField(props: TextInputProps) {
  return (
    <BaseTextField
      {...props}
      look={getStyles(props.error)}
      labelText={{ variant: "cta" }}
      isLabelAbove
      messageTabIndex={-1}
    />
  );
}
