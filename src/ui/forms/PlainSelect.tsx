import { brandTheme } from "#brand/theme/brandTheme";
import { Label } from "../text/Typography";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { enteredText, focusRing } from "./fieldStyles";

const look = (error?: boolean) => ({
  ".label": { marginBottom: "6px" },
  ".select": {
    ...enteredText,
    minHeight: "48px",
    padding: "0.5rem 40px 0.5rem 12px",
    border: `1px solid ${error ? brandTheme.errorColor : brandTheme.borderColor}`,
    borderRadius: "4px",
    background: brandTheme.white,
  },
  ".select:focus": { outline: "none", ...focusRing(error) },
});

/** A select with its label above. */
export function PlainSelect(props: SelectProps) {
  return (
    <BaseSelect
      {...props}
      look={look(props.error)}
      isLabelAbove
      renderLabel={(attributes) => <Label {...attributes}>{props.label}</Label>}
    />
  );
}
