import { brandTheme } from "#brand/theme/brandTheme";
import { BaseTextField, type TextInputProps } from "./BaseTextField";
import { getPlainBoxStyles } from "./fieldStyles";

const getStyles = (error?: boolean) => ({
  "--gap": "10px",
  // As a flex box it keeps its distance: a label must not look as if it belonged to the field above.
  display: "inline-flex",
  flexDirection: "column" as const,
  width: "100%",
  ".label": { display: "block", marginBottom: "7px" },
  ".input": getPlainBoxStyles(error),
  ".input::placeholder": { color: brandTheme.secondaryAccent, opacity: 0.8 },
});

/** A text field with its label above. */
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
