import type { CSSObject } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

type ButtonStateColors = (typeof brandTheme.buttons.primaryCTA)["default"];
type ButtonColorGroup = "primaryCTA" | "secondaryCTA" | "tertiaryCTA" | "selectable" | "day_select";

const { buttons, white, inactive, textColorBody } = brandTheme;

/** Text colors of disabled buttons, for groups where the theme's own color would be unreadable. */
const disabledTextColors = byBrand<Partial<Record<ButtonColorGroup, string>>>({
  QMR: {},
  VRX: { selectable: inactive, day_select: inactive },
  LKQ: { primaryCTA: textColorBody },
});

/** Whether the brand's white buttons need a border in their text color, because the theme doesn't define a border. */
const hasBorderedWhiteButtons = byBrand({ QMR: false, VRX: false, LKQ: true });

const toStateStyles = ({ background, borderColor, textColor, opacity = "1.0" }: ButtonStateColors) => ({
  backgroundColor: background,
  borderColor: hasBorderedWhiteButtons && background === white ? textColor : borderColor,
  color: textColor,
  opacity,
});

/**
 * Returns the colors of a button group for each state. Keep the order of the states so that a disabled button never
 * looks hovered or pressed. If `isActive` is true, the button always has the colors of the active state.
 */
export function buttonColors(group: ButtonColorGroup = "primaryCTA", { isActive = false } = {}): CSSObject {
  const { default: atRest, hovered, active, disabled } = buttons[group];
  const textColor = disabledTextColors[group] ?? disabled.textColor;
  return {
    ...toStateStyles(isActive ? active : atRest),
    // On touch screens, the last tapped button stays in the hover state. So apply the hover colors only on devices
    // with a mouse.
    "@media (hover: hover)": { "&:hover": toStateStyles(hovered) },
    "&:active": toStateStyles(active),
    "&:disabled, &:disabled:hover": toStateStyles({ ...disabled, textColor }),
  };
}
