import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../text/typeRules";

const { systemColors, typography } = brandTheme;

/** What a guest types or chooses. Below 16 pixels a phone would zoom into the field. */
export const enteredText = {
  color: brandTheme.black,
  fontFamily: typography.buttonFontFamily,
  fontSize: `max(16px, ${toRem(typography.mobile.body1.size)})`,
  lineHeight: 1.5,
};

const ring = (rgb: string) => `0 0 0 2px rgba(${rgb}, 0.25)`;

/** The ring around the field that has the focus. */
export const fieldFocusRing = (isError = false) => ({
  borderColor: isError ? systemColors.red : systemColors.focusBlue,
  boxShadow: ring(isError ? "187, 0, 0" : "25, 121, 255"),
});

const disabled = { "&:disabled": { opacity: 0.5, cursor: "not-allowed" } };

/** The white box under its label. */
export const plainBox = (isError?: boolean) => ({
  ...enteredText,
  minHeight: "55px",
  padding: "0.5rem 12px",
  border: `1px solid ${isError ? brandTheme.errorColor : brandTheme.borderColor}`,
  borderRadius: "4px",
  background: brandTheme.white,
  "&:focus": { outline: "none", ...fieldFocusRing(isError) },
  ...disabled,
});

/** The grey box with a line at its foot and the label within. */
export const filledBox = (isError?: boolean) => ({
  ...enteredText,
  minHeight: "58px",
  padding: "1.6rem 12px 0.4rem",
  border: "none",
  borderRadius: "4px 4px 0 0",
  background: brandTheme.lightGray,
  boxShadow: `inset 0 -1px ${isError ? brandTheme.errorColor : brandTheme.gray}`,
  "&:focus": { outline: "none", boxShadow: `inset 0 -2px ${brandTheme.primary}` },
  ...disabled,
});

/** A label that lies in the empty field and moves to its upper edge once the field has the focus or a text. */
export const floatingLabel = (insideScale: number, liftedScale: number) => {
  const lifted = { top: "0.5rem", transform: `scale(${liftedScale})` };
  return {
    ".label": {
      position: "absolute" as const,
      top: "calc(1.8rem - 0.6em)",
      left: "13px",
      maxWidth: `calc((100% - 26px) / ${insideScale})`,
      margin: 0,
      overflow: "hidden",
      lineHeight: 1.2,
      whiteSpace: "nowrap" as const,
      textOverflow: "ellipsis",
      transform: `scale(${insideScale})`,
      transformOrigin: "left",
      transition: "top 0.15s ease-out, transform 0.15s ease-out",
      pointerEvents: "none" as const,
    },
    ".input:focus ~ .label, .input:not(:placeholder-shown) ~ .label": lifted,
    // A rule of its own: a browser that doesn't know the selector drops the whole rule.
    ".input:-webkit-autofill ~ .label": lifted,
    ".input:not(:focus)::placeholder": { color: "transparent" },
    "@media (prefers-reduced-motion: reduce)": { ".label": { transition: "none" } },
  };
};

const { inputField, inputFieldDisabled } = brandTheme;

/** The white box with a border that most forms are made of. */
export function borderedBox(isError = false, disabled = false) {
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
