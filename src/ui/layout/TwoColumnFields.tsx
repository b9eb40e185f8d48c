import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Two hosted payment fields side by side. */
export const TwoColumnFields = styled.div({
  display: "grid",
  gridTemplateColumns: "1fr 1fr",
  gap: brandTheme.grid.gap,
  "& > * > iframe": { maxWidth: "43vw" },
});
