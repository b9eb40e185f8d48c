import type { ReactNode } from "react";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { getPlainBoxStyles } from "./fieldStyles";

const getStyles = (error: boolean | undefined, hasLabel: boolean) => ({
  margin: hasLabel ? "10px 0" : undefined,
  ".label": { display: "block", marginBottom: "7px" },
  ".select": { ...getPlainBoxStyles(error), paddingRight: "28px" },
});

/** Select in a white box, with the label above. */
export function PlainSelect({ helperText, ...props }: SelectProps & { helperText?: ReactNode }) {
  const { label, showLabel = true, error } = props;
  return (
    <BaseSelect
      {...props}
      look={getStyles(error, !!label && showLabel)}
      isLabelAbove
      message={helperText}
      labelText={{ variant: "cta" }}
    />
  );
}
