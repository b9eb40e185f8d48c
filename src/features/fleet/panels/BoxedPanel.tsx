import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  width?: string;
  children?: ReactNode;
}

/** Framed panel with information about a ship or a place on the fleet map. */
export const BoxedPanel = ({ width = "85vw", children }: Props) => (
  <Panel style={{ width }}>
    <Frame>{children}</Frame>
  </Panel>
);

const Panel = styled.div({
  boxSizing: "border-box",
  // Let the frame overlap the lower edge of a picture above the panel.
  position: "relative",
  maxWidth: "40rem",
  margin: "0 auto 1.5rem",
  padding: "8px",
  background: brandTheme.white,
  boxShadow: brandTheme.boxShadowBottom,
  "img + &": { marginTop: "-2.5rem" },
});

const Frame = styled.div({
  display: "grid",
  justifyItems: "center",
  gap: "0.75rem",
  padding: "1.25rem 1rem",
  border: `1px solid ${brandTheme.primary}`,
  textAlign: "center",
});
