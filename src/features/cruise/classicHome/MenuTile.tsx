import styled from "@emotion/styled";
import type { ComponentType } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { type ClickHandler, getClickableProps } from "#ui/buttons/getClickableProps";
import { BaseCard } from "#ui/cards/BaseCard";
import { IconWrapper } from "#ui/icons/IconWrapper";
import { focusRing } from "#ui/styles/focusRing";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { Body3 } from "#ui/text/Typography";

export interface MenuTileItem {
  icon: ComponentType;
  label: string;
  onClick?: ClickHandler;
  /** Whether to show white text on a colored background instead of colored text on white. */
  invert?: boolean;
}

interface Props extends MenuTileItem {
  "aria-label"?: string;
}

const Square = styled(
  BaseCard,
  preventPropForwarding("invert"),
)<{ invert?: boolean }>(({ invert }) => {
  const colors = [brandTheme.white, brandTheme.textColorHeadingGeneral];
  const [backgroundColor, textColor] = invert ? colors.reverse() : colors;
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
    background: backgroundColor,
    color: textColor,
    cursor: "pointer",
    transition: "background-color 0.15s, color 0.15s",
    WebkitTapHighlightColor: "transparent",
    "@media (hover: hover)": { "&:hover": { background: textColor, color: backgroundColor } },
    "&:active": { background: textColor, color: backgroundColor },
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
  <Square invert={invert} role="link" aria-label={name} title={name} {...getClickableProps(onClick)}>
    <IconWrapper IconComponent={<Icon />} />
    <Label component="span" align="center" color="inherit" textTransform="capitalize">
      {label}
    </Label>
  </Square>
);
