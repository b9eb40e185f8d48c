import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { NavLabel } from "../text/Typography";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { borderedBox, enteredText, fieldFocusRing } from "./fieldStyles";
import { RequiredMark } from "./RequiredMark";

interface FilledSelectProps extends SelectProps {
  helperText?: ReactNode;
  textTransform?: "uppercase" | "capitalize" | "none";
}

const look = (error?: boolean, disabled?: boolean, showLabel = true) => {
  const { backgroundColor, borderColor, color } = brandTheme.selectField.disabled;
  return {
    margin: "20px 0",
    ".label": {
      position: "absolute" as const,
      top: "0.4rem",
      left: "13px",
      maxWidth: "calc(100% - 41px)",
      overflow: "hidden",
      textOverflow: "ellipsis",
      // A second line would lie on the value.
      whiteSpace: "nowrap" as const,
      pointerEvents: "none" as const,
    },
    ".select": {
      ...enteredText,
      ...borderedBox(error),
      ...(disabled && { background: backgroundColor, borderColor, color, cursor: "not-allowed" }),
      ...(!showLabel && { paddingTop: "0.25rem" }),
      paddingRight: "28px",
    },
    ".select:focus": { outline: "none", ...fieldFocusRing(error) },
  };
};

/** A select in a white box, its label within. */
export function FilledSelect({ helperText, textTransform, ...props }: FilledSelectProps) {
  const { error, disabled, required, label, showLabel } = props;
  return (
    <BaseSelect
      {...props}
      look={look(error, disabled, showLabel)}
      message={helperText}
      renderLabel={(attributes) => (
        <NavLabel {...attributes} margin="4px 0" color={error ? "error" : "black"} textTransform={textTransform}>
          {required && <RequiredMark />}
          {label}
        </NavLabel>
      )}
    />
  );
}
