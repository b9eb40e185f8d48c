import styled from "@emotion/styled";
import type { ComponentType, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1, CTA } from "#ui/text/Typography";

interface Props {
  Icon: ComponentType<{ width?: string; height?: string }>;
  value: ReactNode;
  label: string;
}

/** Tile with a figure about a ship, e.g. its length. */
export const StatTile = ({ Icon, value, label }: Props) => (
  <Tile>
    <Icon width="40px" height="42px" />
    <Body1 component="span" color="inherit">
      {value}
    </Body1>
    <CTA component="span" color="inherit">
      {label}
    </CTA>
  </Tile>
);

const Tile = styled.div({
  display: "inline-flex",
  flexDirection: "column",
  alignItems: "center",
  minWidth: "80px",
  minHeight: "85px",
  color: brandTheme.primary,
  "& > span": { fontFamily: brandTheme.typography.mediumFontFamily },
});
