import styled from "@emotion/styled";
import type { ComponentType } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { focusRing } from "../buttons/focusRing";
import { type PressHandler, pressProps } from "../buttons/pressProps";
import { IconWrapper } from "../icons/IconWrapper";
import { ownProps } from "../layout/ownProps";
import { Body3 } from "../text/Typography";
import { BaseCard } from "./BaseCard";

export interface MenuTileItem {
  icon: ComponentType;
  label: string;
  onClick?: PressHandler;
  /** White on the brand's colour. */
  invert?: boolean;
}

interface Props extends MenuTileItem {
  "aria-label"?: string;
}

const Square = styled(
  BaseCard,
  ownProps("invert"),
)<{ invert?: boolean }>(({ invert }) => {
  const colors = [brandTheme.white, brandTheme.textColorHeadingGeneral];
  const [ground, ink] = invert ? colors.reverse() : colors;
  return {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    gap: "0.35rem",
    width: "6.5rem",
    height: "6.5rem",
    margin: "4px 0",
    padding: "0.5rem",
    background: ground,
    color: ink,
    cursor: "pointer",
    transition: "background-color 0.15s, color 0.15s",
    WebkitTapHighlightColor: "transparent",
    "@media (hover: hover)": { "&:hover": { background: ink, color: ground } },
    "&:active": { background: ink, color: ground },
    ...focusRing,
  };
});

const Label = styled(Body3)({
  display: "-webkit-box",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 2,
  overflow: "hidden",
});

export const MenuTile = ({ icon: Icon, label, onClick, invert, "aria-label": name }: Props) => (
  <Square invert={invert} role="link" aria-label={name} title={name} {...pressProps(onClick)}>
    <IconWrapper IconComponent={<Icon />} />
    <Label component="span" align="center" color="inherit" textTransform="capitalize">
      {label}
    </Label>
  </Square>
);
