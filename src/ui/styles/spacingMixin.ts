/** Limited to a share of the screen's width, to leave enough space for large text on phones. */
export const DEFAULT_SPACER_SIZE = "min(1.5rem, 7.5vw)";

/** `true` means the default size. */
type SpacingValue = boolean | string;

export interface SpacingProps {
  top?: SpacingValue;
  right?: SpacingValue;
  bottom?: SpacingValue;
  left?: SpacingValue;
}

const toPadding = (space?: SpacingValue) => (space === true ? DEFAULT_SPACER_SIZE : space || undefined);

export const spacingMixin = ({ top, right, bottom, left }: SpacingProps) => ({
  paddingBottom: toPadding(bottom),
  paddingLeft: toPadding(left),
  paddingRight: toPadding(right),
  paddingTop: toPadding(top),
});

export const noSpacing = () => ({ margin: 0, padding: 0 });
