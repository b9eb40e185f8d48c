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
  margin: "0 auto",
  padding: "8px",
  background: brandTheme.white,
  boxShadow: brandTheme.boxShadowBottom,
});

const Frame = styled.div({ padding: "1rem", border: `1px solid ${brandTheme.primary}`, textAlign: "center" });
