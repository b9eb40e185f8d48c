import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  width?: string;
  children?: ReactNode;
}

/** What the fleet map tells about a ship or a place, in a frame of the brand's colour. */
export const BoxedPanel = ({ width = "85vw", children }: Props) => (
  <Panel style={{ width }}>
    <Frame>{children}</Frame>
  </Panel>
);

const Panel = styled.div({
  boxSizing: "border-box",
  // On the picture's lower edge, if there is one.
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
