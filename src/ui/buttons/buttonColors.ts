import type { CSSObject } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

type ButtonState = (typeof brandTheme.buttons.primaryCTA)["default"];
type Group = "primaryCTA" | "secondaryCTA" | "tertiaryCTA" | "selectable" | "day_select";

const { buttons, white, inactive, textColorBody } = brandTheme;

/** Of disabled buttons, where the brand's tokens leave no word readable. */
const disabledText = byBrand<Partial<Record<Group, string>>>({
  QMR: {},
  VRX: { selectable: inactive, day_select: inactive },
  LKQ: { primaryCTA: textColorBody },
});

/** White buttons have no edge of their own in this brand. */
const hasFrames = byBrand({ QMR: false, VRX: false, LKQ: true });

const stateRules = ({ background, borderColor, textColor, opacity = "1.0" }: ButtonState) => ({
  backgroundColor: background,
  borderColor: hasFrames && background === white ? textColor : borderColor,
  color: textColor,
  opacity,
});

/**
 * The colours of a group of the theme's buttons in each state. In this order, so that a disabled button never looks
 * hovered or pressed. With `isActive` the colours of the active state show at rest, too.
 */
export function buttonColors(group: Group = "primaryCTA", isActive = false): CSSObject {
  const { default: atRest, hovered, active, disabled } = buttons[group];
  const textColor = disabledText[group] ?? disabled.textColor;
  return {
    ...stateRules(isActive ? active : atRest),
    // A touch leaves the last pressed button "hovered".
    "@media (hover: hover)": { "&:hover": stateRules(hovered) },
    "&:active": stateRules(active),
    "&:disabled, &:disabled:hover": stateRules({ ...disabled, textColor }),
  };
}
