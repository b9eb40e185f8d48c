import { brandTheme } from "#brand/theme/brandTheme";

const { focusBlue, red } = brandTheme.systemColors;

/** Styles that make checkboxes and radio buttons look the same on all devices. */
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
  // Use the browser's own control if the guest has turned on high-contrast colors.
  "@media (forced-colors: active)": { appearance: "auto" as const },
};
