import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** The card of a port on the fleet map; header and name row are its first lines. */
export const PortCardBox = styled.div({
  boxSizing: "border-box",
  width: "85vw",
  margin: "2rem auto 1rem",
  padding: "1rem",
  background: brandTheme.white,
  boxShadow: brandTheme.boxShadowBottom,
});

export const PortCardHeader = styled.div({ display: "flex", alignItems: "center", marginBottom: "1rem" });

export const PortCardNameRow = styled.div({ display: "flex", justifyContent: "center" });
