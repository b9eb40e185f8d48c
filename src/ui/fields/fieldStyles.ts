import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../styles/getTypographyStyles";

// Text fields and selects come in three variants. `TextField` and `SelectField` choose one by their props:
// - LabeledTextField, PlainSelect: the label is above a white box. This is the default.
// - FormTextField, FilledSelect: the label is inside a white box. Forms choose it with `labeled`.
// - FilledTextField, NativeSelect: the label is inside a gray box. Forms choose it with `labelWithin`.
// The names can mislead: `labeled` doesn't choose `LabeledTextField`, and "Filled" means gray for text fields, but
// white for selects.

const { systemColors, typography } = brandTheme;

/** Styles for typed or selected text. Phones zoom into a field if its font is smaller than 16 pixels. */
export const fieldTextStyles = {
  color: brandTheme.black,
  fontFamily: typography.buttonFontFamily,
  fontSize: `max(16px, ${toRem(typography.mobile.body1.size)})`,
  lineHeight: 1.5,
};

const getRingShadow = (rgb: string) => `0 0 0 2px rgba(${rgb}, 0.25)`;

/** Styles for the ring around the focused field. */
export const getFieldFocusStyles = (isError = false) => ({
  borderColor: isError ? systemColors.red : systemColors.focusBlue,
  boxShadow: getRingShadow(isError ? "187, 0, 0" : "25, 121, 255"),
});

const disabledStyles = { "&:disabled": { opacity: 0.5, cursor: "not-allowed" } };

/** Styles for a white box with the label above. */
export const getPlainBoxStyles = (isError?: boolean) => ({
  ...fieldTextStyles,
  minHeight: "55px",
  padding: "0.5rem 12px",
  border: `1px solid ${isError ? brandTheme.errorColor : brandTheme.borderColor}`,
  borderRadius: "4px",
  background: brandTheme.white,
  "&:focus": { outline: "none", ...getFieldFocusStyles(isError) },
  ...disabledStyles,
});

/** Styles for a gray box with a line at the bottom and the label inside. */
export const getFilledBoxStyles = (isError?: boolean) => ({
  ...fieldTextStyles,
  minHeight: "58px",
  padding: "1.6rem 12px 0.4rem",
  border: "none",
  borderRadius: "4px 4px 0 0",
  background: brandTheme.lightGray,
  boxShadow: `inset 0 -1px ${isError ? brandTheme.errorColor : brandTheme.gray}`,
  "&:focus": { outline: "none", boxShadow: `inset 0 -2px ${brandTheme.primary}` },
  ...disabledStyles,
});

/**
 * Styles for a box with the label inside. The label is in the upper half and the value in the lower half. If the label
 * has several lines, the box grows with it so that nothing is cut off.
 */
export const labelWithinStyles = {
  ".field": { position: "relative" as const, display: "grid", gridTemplate: "1fr 1fr / minmax(0, 1fr)" },
  ".input, .select": { gridArea: "1 / 1 / span 2" },
  // `Text` doubles its class, so double the class here, too. Otherwise these styles wouldn't override those of `Text`.
  ".label.label": {
    gridArea: "1 / 1",
    alignSelf: "center",
    margin: "0 20px 0 13px",
    padding: "4px 0",
    overflowWrap: "anywhere" as const,
    fontSize: "0.75rem",
    lineHeight: 1.2,
    pointerEvents: "none" as const,
  },
};

/** Styles for the label of an empty field: larger, and in the middle of the box. */
export const restingLabelStyles = { transform: "translateY(50%) scale(1.333)" };

/**
 * Styles for a label that is in the middle of an empty field, and moves up when the field is focused or has a value.
 */
export const floatingLabelStyles = {
  ...labelWithinStyles,
  ".label.label": {
    ...labelWithinStyles[".label.label"],
    ...restingLabelStyles,
    display: "flex",
    alignItems: "center",
    alignSelf: "stretch",
    // In an empty field, the label is a third larger. Limit its width so that its lines break at the same words at
    // both sizes.
    maxWidth: "calc((100% - 26px) * 0.75)",
    marginRight: 0,
    transformOrigin: "left",
    transition: "transform 0.15s ease-out",
  },
  ".input:focus ~ .label.label, .input:not(:placeholder-shown) ~ .label.label": { transform: "none" },
  // Keep this selector in a separate rule. A browser that doesn't support one selector ignores the whole rule.
  ".input:-webkit-autofill ~ .label.label": { transform: "none" },
  ".input:not(:focus)::placeholder": { color: "transparent" },
  "@media (prefers-reduced-motion: reduce)": { ".label.label": { transition: "none" } },
};

const { inputField, inputFieldDisabled } = brandTheme;

/** Styles for a white box with a border and the label inside. */
export function getBorderedBoxStyles(isError = false, disabled = false) {
  const state = disabled ? inputFieldDisabled : inputField;
  return {
    minHeight: "58px",
    padding: "1.5rem 12px 0.25rem",
    border: `1px solid ${isError ? systemColors.red : state.borderColor}`,
    borderRadius: "4px",
    background: isError ? systemColors.lightRed : state.backgroundColor,
    color: isError ? systemColors.red : state.color,
    cursor: disabled ? "not-allowed" : undefined,
  };
}
