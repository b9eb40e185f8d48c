import styled from "@emotion/styled";
import type { HTMLAttributes, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../styles/getTypographyStyles";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { safeAreaInsets } from "../styles/safeAreaInsets";

interface HeaderBarStyleProps {
  /** With "header", the bar has the brand's header color. Otherwise, it is white. */
  variant?: "header";
  /** Whether to keep the text's original case. By default, some brands show the text in capitals. */
  chat?: boolean;
}

interface Props extends HeaderBarStyleProps, HTMLAttributes<HTMLElement> {
  left?: ReactNode;
  center?: ReactNode;
  right?: ReactNode;
}

/** Bar at the top of a page, with content on the left, in the center and on the right. */
export const HeaderBar = ({ left, center, right, ...attributes }: Props) => (
  <Bar {...attributes}>
    <SideSlot>{left}</SideSlot>
    <CenterSlot>{center}</CenterSlot>
    <SideSlot style={{ justifyContent: "flex-end" }}>{right}</SideSlot>
  </Bar>
);

const { headerBackground, headerColor, header, typography, titleUppercaseTransform, sendButton } = brandTheme;

const Bar = styled(
  "div",
  preventPropForwarding("variant", "chat"),
)<HeaderBarStyleProps>(({ variant, chat }) => ({
  boxSizing: "border-box",
  display: "flex",
  flexShrink: 0,
  alignItems: "center",
  justifyContent: "space-between",
  width: "100%",
  height: `calc(${header.height} + ${safeAreaInsets.top})`,
  padding:
    variant === "header"
      ? `calc(0.4rem + ${safeAreaInsets.top}) calc(1.5rem + ${safeAreaInsets.right}) 0.3rem calc(1.5rem + ${safeAreaInsets.left})`
      : "0 env(safe-area-inset-right, 0px) 0 env(safe-area-inset-left, 0px)",
  background: variant === "header" ? headerBackground : brandTheme.white,
  color: headerColor,
  fill: headerColor,
  fontSize: toRem(typography.mobile.body3.size),
  textTransform: chat ? undefined : titleUppercaseTransform,
}));

const SideSlot = styled.div({
  display: "flex",
  flex: 1,
  minWidth: 0,
  alignItems: "center",
  "& a, & button": {
    cursor: "pointer",
    transition: "color 0.15s, fill 0.15s",
    "&:hover, &:focus": { color: brandTheme.white, fill: brandTheme.white },
    "&.edit:hover, &.edit:focus": { color: sendButton.color, fill: brandTheme.black },
  },
});

const CenterSlot = styled.div({
  display: "flex",
  flex: 2,
  minWidth: 0,
  alignItems: "center",
  justifyContent: "center",
  textAlign: "center",
});
