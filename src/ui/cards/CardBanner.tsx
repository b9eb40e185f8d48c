import styled from "@emotion/styled";
import type { ElementType } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Label } from "../text/Typography";
import type { TextColor } from "../text/textColors";

export const CARD_BANNER_TYPE = { PRIMARY: "PRIMARY", SECONDARY: "SECONDARY", TERTIARY: "TERTIARY" } as const;
export type CardBannerType = keyof typeof CARD_BANNER_TYPE;

export interface Banner {
  label: string;
  type?: CardBannerType;
}

interface Props extends Banner {
  /** Element or component that renders the label. Defaults to a `<label>` element. */
  component?: ElementType;
}

const { primary, secondary, tertiary, padding } = brandTheme.cardBanner;
const bannerStyles: Record<CardBannerType, { text: TextColor; background: string }> = {
  PRIMARY: primary,
  SECONDARY: secondary,
  TERTIARY: tertiary,
};

/** Ribbon with a label, centered on the top edge of a card. */
export function CardBanner({ label, type = "PRIMARY", component }: Props) {
  const { text, background } = bannerStyles[type] ?? bannerStyles.PRIMARY;
  return (
    <RibbonPosition>
      <Ribbon style={{ background }}>
        <Label component={component ?? "label"} color={text} textTransform="uppercase" margin="0">
          {label}
        </Label>
      </Ribbon>
    </RibbonPosition>
  );
}

const RibbonPosition = styled.div({
  position: "absolute",
  top: 0,
  left: "50%",
  // Move the ribbon up by 62 % of its height so that it doesn't cover the card's text at large font sizes.
  transform: "translate(-50%, -62%)",
  filter: "drop-shadow(0 0 8px rgba(0, 0, 0, 0.3))",
});

const Ribbon = styled.div({
  display: "inline-block",
  boxSizing: "border-box",
  minWidth: "140px",
  padding,
  textAlign: "center",
  whiteSpace: "nowrap",
  clipPath: "polygon(0 0, 100% 0, calc(100% - 10px) 50%, 100% 100%, 0 100%, 10px 50%)",
});
