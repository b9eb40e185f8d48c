import styled from "@emotion/styled";
import type { ComponentPropsWithRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

/** Switch without a label, for settings that take effect immediately. Use it with `OptionLabel`. */
export const Switch = (props: ComponentPropsWithRef<"input">) => (
  <SwitchInput {...props} type="checkbox" role="switch" />
);

const SwitchInput = styled.input({
  flex: "none",
  boxSizing: "border-box",
  width: "52px",
  height: "32px",
  margin: 0,
  padding: "4px",
  border: "none",
  borderRadius: "16px",
  background: brandTheme.primaryAccent,
  appearance: "none",
  cursor: "inherit",
  transition: "background 0.15s",
  "&::before": {
    content: '""',
    display: "block",
    width: "24px",
    height: "24px",
    borderRadius: "50%",
    background: brandTheme.white,
    transition: "transform 0.15s",
  },
  "&:checked": { background: brandTheme.primary },
  "&:checked::before": { transform: "translateX(20px)" },
  "&:focus-visible": { outline: `3px solid ${brandTheme.systemColors.focusBlue}`, outlineOffset: "2px" },
  "&:disabled": { opacity: 0.4, cursor: "not-allowed" },
  "@media (forced-colors: active)": { appearance: "auto" },
  "@media (prefers-reduced-motion: reduce)": { "&, &::before": { transition: "none" } },
});
