import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { fieldTextStyles, getBorderedBoxStyles, getFieldFocusStyles, labelWithinStyles } from "./fieldStyles";
import { RequiredMark } from "./RequiredMark";

interface FilledSelectProps extends SelectProps {
  helperText?: ReactNode;
  textTransform?: "uppercase" | "capitalize" | "none";
}

const getStyles = (error?: boolean, disabled?: boolean, showLabel = true) => {
  const { backgroundColor, borderColor, color } = brandTheme.selectField.disabled;
  return {
    ...labelWithinStyles,
    margin: "20px 0",
    ".select": {
      ...fieldTextStyles,
      ...getBorderedBoxStyles(error),
      ...(disabled && { background: backgroundColor, borderColor, color, cursor: "not-allowed" }),
      ...(!showLabel && { paddingTop: "0.25rem" }),
      paddingRight: "28px",
    },
    ".select:focus": { outline: "none", ...getFieldFocusStyles(error) },
  };
};

/** Select in a white box, with the label inside. */
export function FilledSelect({ helperText, textTransform, ...props }: FilledSelectProps) {
  const { error, disabled, required, showLabel } = props;
  return (
    <BaseSelect
      {...props}
      look={getStyles(error, disabled, showLabel)}
      message={helperText}
      labelText={{ variant: "navLabel", color: error ? "error" : "black", textTransform }}
      labelMark={required && <RequiredMark />}
    />
  );
}
