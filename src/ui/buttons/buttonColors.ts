import type { CSSObject } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

type ButtonStateColors = (typeof brandTheme.buttons.primaryCTA)["default"];
type ButtonColorGroup = "primaryCTA" | "secondaryCTA" | "tertiaryCTA" | "selectable" | "day_select";

const { buttons, white, inactive, textColorBody } = brandTheme;

/** Of disabled buttons, where the brand's tokens leave no word readable. */
const disabledTextColors = byBrand<Partial<Record<ButtonColorGroup, string>>>({
  QMR: {},
  VRX: { selectable: inactive, day_select: inactive },
  LKQ: { primaryCTA: textColorBody },
});

/** White buttons have no edge of their own in this brand. */
const hasBorderedWhiteButtons = byBrand({ QMR: false, VRX: false, LKQ: true });

const toStateStyles = ({ background, borderColor, textColor, opacity = "1.0" }: ButtonStateColors) => ({
  backgroundColor: background,
  borderColor: hasBorderedWhiteButtons && background === white ? textColor : borderColor,
  color: textColor,
  opacity,
});

/**
 * The colours of a group of the theme's buttons in each state. In this order, so that a disabled button never looks
 * hovered or pressed. With `isActive` the colours of the active state show at rest, too.
 */
export function buttonColors(group: ButtonColorGroup = "primaryCTA", { isActive = false } = {}): CSSObject {
  const { default: atRest, hovered, active, disabled } = buttons[group];
  const textColor = disabledTextColors[group] ?? disabled.textColor;
  return {
    ...toStateStyles(isActive ? active : atRest),
    // A touch leaves the last pressed button "hovered".
    "@media (hover: hover)": { "&:hover": toStateStyles(hovered) },
    "&:active": toStateStyles(active),
    "&:disabled, &:disabled:hover": toStateStyles({ ...disabled, textColor }),
  };
}
