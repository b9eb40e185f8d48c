import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "#ui/styles/layers";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";

const { top, right, bottom } = safeAreaInsets;

/** Panel that slides in from the right, above the footer. Set `inert` to close it. */
export const SideMenuDrawer = styled.nav({
  position: "fixed",
  top,
  right: 0,
  zIndex: LAYERS.dialog,
  boxSizing: "border-box",
  width: "100%",
  height: ["100vh", "100dvh"].map((screen) => `calc(${screen} - ${top} - ${bottom} - ${brandTheme.footer.height})`),
  overflowY: "auto",
  overscrollBehavior: "contain",
  background: brandTheme.white,
  boxShadow: "-2px 0 8px rgba(51, 51, 51, 0.12)",
  // Don't delay `visibility` when the panel opens, because hidden elements can't receive focus.
  transition: "translate 0.25s cubic-bezier(0.2, 0, 0, 1)",
  "&[inert]": {
    translate: "100% 0",
    visibility: "hidden",
    boxShadow: "none",
    transition: "translate 0.25s cubic-bezier(0.2, 0, 0, 1), visibility 0s 0.25s",
  },
  [`@media ${brandTheme.devices.tablet}`]: { maxWidth: `calc(400px + ${right})` },
  "@media (prefers-reduced-motion: reduce)": { "&, &[inert]": { transition: "none" } },
});
