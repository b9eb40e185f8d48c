import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import type { HTMLAttributes, ReactElement } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { Body1, PageTitle, ScreenReaderOnly } from "../text/Typography";

const ICON_COLORS = {
  primary: brandTheme.primary,
  secondary: brandTheme.secondary,
  tertiary: brandTheme.textColorHeadingGeneral,
  black: brandTheme.black,
  white: brandTheme.white,
  gray: brandTheme.iconGrey,
  grey: brandTheme.iconGrey,
  lightGrey: brandTheme.iconLightGrey,
  light: brandTheme.textColorLight,
  link: brandTheme.textLink,
  toast: brandTheme.checkMarkIconColor,
  accent: brandTheme.iconAccent,
};

const ICON_BACKGROUNDS = {
  primary: brandTheme.primary,
  secondary: brandTheme.secondary,
  tertiary: brandTheme.textColorHeadingGeneral,
  gray: brandTheme.lightGray,
  grey: brandTheme.lightGray,
  lightGrey: brandTheme.iconLightGrey,
  light: brandTheme.textColorLight,
  link: brandTheme.textLink,
  error: brandTheme.errorColor,
  red: brandTheme.errorColor,
  transparent: "transparent",
};

/** Key of `ICON_COLORS` or any CSS color. */
type IconColor = keyof typeof ICON_COLORS | (string & {});
type IconBackground = keyof typeof ICON_BACKGROUNDS;

interface Props extends HTMLAttributes<HTMLSpanElement> {
  /** Icon element, e.g. `<BellIcon />`. It is stretched to the size of the box. */
  IconComponent: ReactElement;
  color?: IconColor;
  background?: IconBackground;
  width?: string;
  height?: string;
  mb?: string;
  ml?: string;
  mr?: string;
  /** CSS margin. Overrides `mb`, `ml` and `mr`. */
  margin?: string;
  padding?: string;
  square?: boolean;
  value?: string;
  label?: string;
  /** Whether the label is only for screen readers. */
  srOnly?: boolean;
}

const Root = styled.span({ display: "inline-block", textAlign: "center" });

const Box = styled("span", preventPropForwarding("look"))<{ look: CSSObject }>(
  { display: "block", boxSizing: "border-box", "& > svg": { display: "block", width: "100%", height: "100%" } },
  ({ look }) => look,
);

/** Icon in a box, with an optional value and label below. */
export function IconWrapper({
  IconComponent,
  color,
  background,
  width = "40px",
  height = "40px",
  mb = "0",
  ml = "auto",
  mr = "auto",
  margin = `0 ${mr} ${mb} ${ml}`,
  padding = background ? "0.7rem" : "0",
  square,
  value,
  label,
  srOnly,
  className = "",
  ...attributes
}: Props) {
  const iconColor = (color && ICON_COLORS[color as keyof typeof ICON_COLORS]) || color || "inherit";
  return (
    <Root className={`icon-wrapper ${className}`}>
      <Box
        look={{
          width,
          height,
          margin,
          padding,
          color: iconColor,
          background: (background && ICON_BACKGROUNDS[background]) ?? "none",
          borderRadius: square ? 0 : "50%",
        }}
        {...attributes}
      >
        {IconComponent}
      </Box>
      {value && (
        <Body1 component="span" display="block" margin="0">
          {value}
        </Body1>
      )}
      {label &&
        (srOnly ? <ScreenReaderOnly>{label}</ScreenReaderOnly> : <PageTitle component="span">{label}</PageTitle>)}
    </Root>
  );
}

const createColoredIcon = (color: IconColor) => (props: Props) => <IconWrapper color={color} {...props} />;

export const AccentIcon = createColoredIcon("accent");
export const GrayIcon = createColoredIcon("gray");
export const LightGreyIcon = createColoredIcon("lightGrey");
export const PrimaryIcon = createColoredIcon("primary");
export const SecondaryIcon = createColoredIcon("secondary");
export const TertiaryIcon = createColoredIcon("tertiary");
export const WhiteIcon = createColoredIcon("white");
