import { brandTheme } from "#brand/theme/brandTheme";

const { focusBlue, red } = brandTheme.systemColors;

/** The box of a checkbox and the ring of a radio button, drawn the same on every phone. */
export const controlBoxStyles = {
  flex: "none",
  display: "grid",
  placeContent: "center",
  boxSizing: "border-box" as const,
  width: "24px",
  height: "24px",
  margin: 0,
  border: `2px solid ${brandTheme.darkGray}`,
  background: brandTheme.white,
  appearance: "none" as const,
  cursor: "inherit",
  "&:checked": { borderColor: brandTheme.primary, background: brandTheme.primary },
  "&:focus-visible": { outline: `3px solid ${focusBlue}`, outlineOffset: "2px" },
  "&:disabled": { opacity: 0.4, cursor: "not-allowed" },
  "&[aria-invalid=true]": { borderColor: red },
  // Colours that a guest's own contrast settings replace
  "@media (forced-colors: active)": { appearance: "auto" as const },
};
