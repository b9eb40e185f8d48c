import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  width?: string;
  color?: string;
  margin?: string;
}

const Rule = styled.hr({
  flexShrink: 0,
  width: "100%",
  height: "1px",
  margin: "1px 0 0",
  border: "none",
  background: brandTheme.dividerColor,
  transform: "translateZ(0)",
});

export const Divider = ({ width, color, margin }: Props) => (
  <Rule aria-hidden style={{ width, background: color, margin }} />
);
