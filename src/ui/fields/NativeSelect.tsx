import { brandTheme } from "#brand/theme/brandTheme";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { getFilledBoxStyles, labelWithinStyles } from "./fieldStyles";

interface NativeSelectProps extends SelectProps {
  /** Whether the text is white, for a select on top of a picture. */
  transparent?: boolean;
}

const whiteTextStyles = { color: brandTheme.white, textShadow: brandTheme.textShadow };

const getStyles = (error?: boolean, transparent?: boolean, showLabel = true) => ({
  ...labelWithinStyles,
  margin: transparent || !showLabel ? undefined : "10px 0",
  color: transparent ? brandTheme.white : undefined,
  ".select": {
    ...getFilledBoxStyles(error),
    padding: showLabel ? "1.6rem 28px 0.4rem 12px" : "0.5rem 28px 0.5rem 12px",
    // On a picture, keep the browser's own focus ring.
    ...(transparent && { ...whiteTextStyles, background: "none", boxShadow: "none", "&:focus": {} }),
  },
  // The device shows the open list on white, so the options need dark text.
  ".select option": { color: brandTheme.black, textShadow: "none" },
  ".field::after": transparent ? { filter: "drop-shadow(2px 2px 2px rgba(0, 0, 0, 0.75))" } : {},
});

/** Select in a gray box with the label inside, or without the box if `transparent`. */
export function NativeSelect({ transparent, ...props }: NativeSelectProps) {
  return (
    <BaseSelect
      {...props}
      look={getStyles(props.error, transparent, props.showLabel)}
      labelText={{ variant: "cta", style: transparent ? whiteTextStyles : undefined }}
    />
  );
}
