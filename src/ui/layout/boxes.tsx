import styled from "@emotion/styled";
import type { CSSProperties } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { DEFAULT_SPACER_SIZE, type SpacingProps, spacingMixin } from "../styles/spacingMixin";

/** Page section for a grid of cards. For text, forms and lists, use `PageColumn`. */
export const PaddedSection = styled.section({ padding: `1.5rem ${DEFAULT_SPACER_SIZE} 2rem` });

/** Block with padding on the given sides, e.g. `<Spacer top left="2rem">`. `true` means the default size. */
export const Spacer = styled.div<SpacingProps>(spacingMixin);

interface DividerProps {
  width?: string;
  color?: string;
  margin?: string;
}

export const Divider = ({ width, color, margin }: DividerProps) => (
  <Rule aria-hidden style={{ width, background: color, margin }} />
);

const Rule = styled.hr({
  flexShrink: 0,
  width: "100%",
  height: "1px",
  margin: "1px 0 0",
  border: "none",
  background: brandTheme.dividerColor,
  transform: "translateZ(0)",
});

// Boxes for new pages. No page uses them at the moment.

interface SpacedBlockProps {
  margin?: string;
  display?: CSSProperties["display"];
  /** Whether the text is centered. */
  center?: boolean;
}

export const SpacedBlock = styled(
  "div",
  preventPropForwarding("margin", "display", "center"),
)<SpacedBlockProps>(({ margin, display, center }) => ({ margin, display, textAlign: center ? "center" : undefined }));

/** Row of buttons, e.g. in a dialog, with equal space around them. */
export const SpacedRow = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-around" });

interface ResponsiveFlexProps {
  alignItems?: CSSProperties["alignItems"];
  direction?: CSSProperties["flexDirection"];
  flexWrap?: CSSProperties["flexWrap"];
  justifyContent?: CSSProperties["justifyContent"];
  margin?: string;
}

/** Normal block on phones, and a flex container on tablets and wider screens. */
export const ResponsiveFlex = styled(
  "div",
  preventPropForwarding("alignItems", "direction", "flexWrap", "justifyContent", "margin"),
)<ResponsiveFlexProps>(
  ({
    alignItems = "initial",
    direction = "initial",
    flexWrap = "initial",
    justifyContent = "space-between",
    margin = "initial",
  }) => ({
    [`@media ${brandTheme.devices.tablet}`]: {
      display: "flex",
      alignItems,
      flexDirection: direction,
      flexWrap,
      justifyContent,
      margin,
    },
  }),
);

interface FlexItemProps {
  flexSize?: string;
  margin?: string;
}

/** Item of a flex container, e.g. of a `ResponsiveFlex`. */
export const FlexItem = styled.div<FlexItemProps>(({ flexSize = "initial", margin = "initial" }) => ({
  flex: flexSize,
  margin,
}));

/** Positioned parent for absolutely positioned children. */
export const RelativeBox = styled.div({ position: "relative" });

export const RightAlignedBlock = styled.div({ margin: "0 auto", textAlign: "right" });
