import styled from "@emotion/styled";
import { type ComponentProps, useId } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { ActionLink } from "../buttons/ActionLink";
import { FullBleedImage } from "../images/FullBleedImage";
import { focusRing } from "../styles/focusRing";
import { toRem } from "../styles/getTypographyStyles";
import { Body3 } from "../text/Typography";

interface Props {
  /** URL of the image, or a list of URLs that are tried in order until one loads. */
  backgroundImage?: string | readonly string[];
  tileTitle: string;
  tileTitleSecondLine?: string;
  clickHandler: ComponentProps<typeof ActionLink>["callback"];
}

/** Clickable tile with an image and a caption. */
export function ImageTile({ backgroundImage = [], tileTitle, tileTitleSecondLine, clickHandler }: Props) {
  const captionId = useId();
  return (
    <TileLink callback={clickHandler} aria-labelledby={captionId}>
      <Box>
        <Picture data-x-automate={tileTitle}>
          <FullBleedImage src={backgroundImage} />
        </Picture>
        <Caption id={captionId}>
          <span className="tile-title">{tileTitle}</span>
          {tileTitleSecondLine && (
            <Body3 component="span" display="block" color="inherit" italic>
              {tileTitleSecondLine}
            </Body3>
          )}
        </Caption>
      </Box>
    </TileLink>
  );
}

const { typography, secondary, labelColorPrimary, backgroundColorPrimary } = brandTheme;

const { size, lineHeight } = typography.mobile.body1;

const TileLink = styled(ActionLink)({
  display: "block",
  color: "inherit",
  textDecoration: "none",
  WebkitTapHighlightColor: "transparent",
  ...focusRing,
});

const Box = styled.div({
  position: "relative",
  overflow: "hidden",
  height: "100%",
  fontFamily: typography.bookFontFamily,
  cursor: "pointer",
  border: byBrand({ QMR: `1px solid ${secondary}` }),
});

const Picture = styled.div({
  position: "relative",
  width: "100%",
  paddingTop: "80%",
  transition: "scale 0.3s",
  "a:active &": { scale: "1.03" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none", "a:active &": { scale: "none" } },
});

const Caption = styled.span(
  {
    display: "block",
    position: "relative",
    boxSizing: "border-box",
    width: "100%",
    padding: "0.5rem 0.75rem",
    // In one brand's theme, the label and the background have the same color. Use white text in that case.
    color: labelColorPrimary === backgroundColorPrimary ? brandTheme.white : labelColorPrimary,
    background: backgroundColorPrimary,
    fontSize: toRem(size),
    lineHeight,
  },
  byBrand({
    QMR: { textAlign: "center", fontFamily: typography.headingFontFamily, fontWeight: 400 },
    VRX: { position: "absolute", bottom: 0, textAlign: "right", opacity: 0.8 },
    LKQ: { position: "absolute", bottom: 0, textAlign: "right", opacity: 0.8 },
  }),
);
