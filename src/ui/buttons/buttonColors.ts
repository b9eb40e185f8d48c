import type { CSSObject } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";

type ButtonState = (typeof brandTheme.buttons.primaryCTA)["default"];

const stateRules = ({ background, borderColor, textColor, opacity = "1.0" }: ButtonState) => ({
  backgroundColor: background,
  borderColor,
  color: textColor,
  opacity,
});

/**
 * The colours of a group of the theme's buttons in each state. In this order, so that a disabled button never looks
 * hovered or pressed. With `isActive` the colours of the active state show at rest, too.
 */
export function buttonColors(
  group: "primaryCTA" | "secondaryCTA" | "tertiaryCTA" | "selectable" | "day_select" = "primaryCTA",
  isActive = false,
): CSSObject {
  const { default: atRest, hovered, active, disabled } = brandTheme.buttons[group];
  return {
    ...stateRules(isActive ? active : atRest),
    // A touch leaves the last pressed button "hovered".
    "@media (hover: hover)": { "&:hover": stateRules(hovered) },
    "&:active": stateRules(active),
    "&:disabled, &:disabled:hover": stateRules(disabled),
  };
}
