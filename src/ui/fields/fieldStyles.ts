import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../styles/getTypographyStyles";

// Text fields and selects come in three variants:
// - LabeledTextField, PlainSelect: the label is above a white box. This is the default in forms.
// - FormTextField, FilledSelect: the label is inside a white box. Forms choose it with `labeled`.
// - FilledTextField, NativeSelect: the label is inside a grey box. Forms choose it with `labelWithin`.

const { systemColors, typography } = brandTheme;

/** What a guest types or chooses. Below 16 pixels a phone would zoom into the field. */
export const fieldTextStyles = {
  color: brandTheme.black,
  fontFamily: typography.buttonFontFamily,
  fontSize: `max(16px, ${toRem(typography.mobile.body1.size)})`,
  lineHeight: 1.5,
};

const getRingShadow = (rgb: string) => `0 0 0 2px rgba(${rgb}, 0.25)`;

/** The ring around the field that has the focus. */
export const getFieldFocusStyles = (isError = false) => ({
  borderColor: isError ? systemColors.red : systemColors.focusBlue,
  boxShadow: getRingShadow(isError ? "187, 0, 0" : "25, 121, 255"),
});

const disabled = { "&:disabled": { opacity: 0.5, cursor: "not-allowed" } };

/** The white box under its label. */
export const getPlainBoxStyles = (isError?: boolean) => ({
  ...fieldTextStyles,
  minHeight: "55px",
  padding: "0.5rem 12px",
  border: `1px solid ${isError ? brandTheme.errorColor : brandTheme.borderColor}`,
  borderRadius: "4px",
  background: brandTheme.white,
  "&:focus": { outline: "none", ...getFieldFocusStyles(isError) },
  ...disabled,
});

/** The grey box with a line at its foot and the label within. */
export const getFilledBoxStyles = (isError?: boolean) => ({
  ...fieldTextStyles,
  minHeight: "58px",
  padding: "1.6rem 12px 0.4rem",
  border: "none",
  borderRadius: "4px 4px 0 0",
  background: brandTheme.lightGray,
  boxShadow: `inset 0 -1px ${isError ? brandTheme.errorColor : brandTheme.gray}`,
  "&:focus": { outline: "none", boxShadow: `inset 0 -2px ${brandTheme.primary}` },
  ...disabled,
});

/**
 * For a box with its label within: the label has the upper half, what was entered the lower one. A label of several
 * lines makes the box higher, so that nothing is cut.
 */
export const labelWithinStyles = {
  ".field": { position: "relative" as const, display: "grid", gridTemplate: "1fr 1fr / minmax(0, 1fr)" },
  ".input, .select": { gridArea: "1 / 1 / span 2" },
  // The doubled class overrides the variant of `Text`, which has a doubled class, too.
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

/** Of a label that has an empty field for itself. */
export const restingLabelStyles = { transform: "translateY(50%) scale(1.333)" };

/** A label within that lies in the middle of the empty field, and moves up once the field has the focus or a text. */
export const floatingLabelStyles = {
  ...labelWithinStyles,
  ".label.label": {
    ...labelWithinStyles[".label.label"],
    ...restingLabelStyles,
    display: "flex",
    alignItems: "center",
    alignSelf: "stretch",
    // As wide as it may be at rest: it must not wrap anew when it moves.
    maxWidth: "calc((100% - 26px) * 0.75)",
    marginRight: 0,
    transformOrigin: "left",
    transition: "transform 0.15s ease-out",
  },
  ".input:focus ~ .label.label, .input:not(:placeholder-shown) ~ .label.label": { transform: "none" },
  // A rule of its own: a browser that doesn't know the selector drops the whole rule.
  ".input:-webkit-autofill ~ .label.label": { transform: "none" },
  ".input:not(:focus)::placeholder": { color: "transparent" },
  "@media (prefers-reduced-motion: reduce)": { ".label.label": { transition: "none" } },
};

const { inputField, inputFieldDisabled } = brandTheme;

/** The white box with a border that most forms are made of. */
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
