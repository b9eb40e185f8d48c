import { brandTheme } from "#brand/theme/brandTheme";
import { CTA } from "../text/Typography";
import { BaseSelect, type SelectProps } from "./BaseSelect";
import { enteredText } from "./fieldStyles";

interface NativeSelectProps extends SelectProps {
  /** White on whatever lies behind it, such as a picture. */
  transparent?: boolean;
}

const look = (transparent = false, showLabel = true) => ({
  color: transparent ? brandTheme.white : undefined,
  ".label": { position: "absolute" as const, top: "0.5rem", left: "12px", pointerEvents: "none" as const },
  ".label.label.label.label": {
    fontSize: "0.75rem",
    ...(transparent && { color: brandTheme.white, textShadow: brandTheme.textShadow }),
  },
  ".select": {
    ...enteredText,
    minHeight: "56px",
    padding: showLabel ? "1.5rem 40px 0.4rem 12px" : "0.5rem 40px 0.5rem 12px",
    border: "none",
    borderRadius: "4px 4px 0 0",
    background: transparent ? "transparent" : brandTheme.lightGray,
    ...(transparent && { color: brandTheme.white, textShadow: brandTheme.textShadow }),
  },
  ".select:focus": transparent ? {} : { outline: "none", boxShadow: `inset 0 -2px ${brandTheme.primary}` },
  // The list itself is drawn by the phone, on white.
  ".select option": { color: brandTheme.black, textShadow: "none" },
  ".field::after": transparent ? { filter: "drop-shadow(2px 2px 2px rgba(0, 0, 0, 0.75))" } : {},
});

/** A filled select; `transparent` for the one that lies over a picture. */
export function NativeSelect({ transparent, ...props }: NativeSelectProps) {
  return (
    <BaseSelect
      {...props}
      look={look(transparent, props.showLabel)}
      renderLabel={(attributes) => (
        <CTA component="label" {...attributes}>
          {props.label}
        </CTA>
      )}
    />
  );
}
