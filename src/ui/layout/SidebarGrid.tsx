import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** A narrow column beside a wide one. */
export const SidebarGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "1fr",
  [`@media ${brandTheme.devices.tablet}`]: { gridTemplateColumns: "1fr 2fr", gap: brandTheme.grid.gap },
});
