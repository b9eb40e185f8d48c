import styled from "@emotion/styled";
import { Link } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { type ClickHandler, getClickableProps } from "../buttons/getClickableProps";
import { FullBleedImage } from "../images/FullBleedImage";
import { focusRing } from "../styles/focusRing";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { Body2, Body3, H5 } from "../text/Typography";
import { BaseCard } from "./BaseCard";
import { TILE_SIZE, type TileSize } from "./tileSizes";

interface Props {
  title: string;
  subTitle?: string;
  /** URL of the image. */
  image?: string;
  /** Path within the app, e.g. "/spa", or an external URL. */
  link?: string;
  onClick?: ClickHandler;
  size?: TileSize;
  badgeContent?: string;
  showBadge?: boolean;
  /** Text over the blurred image, e.g. "Closed". Shown if `showOverlay` is set. */
  overlayText?: string;
  showOverlay?: boolean;
}

/** Tile with an image and a title. The tile is a link if `link` is set, or a button if only `onClick` is set. */
export function MediaTile(props: Props) {
  const { title, subTitle, image, link, onClick, size = TILE_SIZE.SMALL } = props;
  const { badgeContent, showBadge = false, overlayText, showOverlay } = props;
  const label = [title, subTitle, showBadge && badgeContent, showOverlay && overlayText].filter(Boolean).join(", ");
  const linkProps = link?.startsWith("/") ? { as: Link, to: link } : { as: "a" as const, href: link };
  const interactiveProps = link ? { ...linkProps, onClick } : { role: "button", ...getClickableProps(onClick) };
  const tileElementProps = link || onClick ? interactiveProps : { role: "img" };
  return (
    <Tile size={size} aria-label={label} title={label} {...tileElementProps}>
      <BaseCard data-media>
        <Picture data-veiled={showOverlay || undefined}>{image && <FullBleedImage src={image} />}</Picture>
        {showOverlay && (
          <Overlay aria-hidden>
            <H5 component="span" margin="0">
              {overlayText}
            </H5>
          </Overlay>
        )}
        {showBadge && (
          <Badge
            component="span"
            aria-hidden
            textTransform="capitalize"
            color={byBrand({ LKQ: "secondary" }) ?? "white"}
          >
            {badgeContent}
          </Badge>
        )}
      </BaseCard>
      <Body2 aria-hidden color="secondary" margin="0.4rem 0 0">
        {title}
      </Body2>
      {subTitle && (
        <Body3 aria-hidden color="primary">
          {subTitle}
        </Body3>
      )}
    </Tile>
  );
}

const Tile = styled(
  "div",
  preventPropForwarding("size"),
)<{ size: TileSize }>(({ size }) => {
  const getMediaSize = (height: string) => ({ height, width: `calc(${height} * 16 / 9)` });
  return {
    display: "block",
    // Make the tile as wide as its image so that a long title wraps.
    width: "min-content",
    overflowWrap: "anywhere",
    borderRadius: "4px",
    color: "inherit",
    textDecoration: "none",
    "&:not([role=img])": { cursor: "pointer" },
    WebkitTapHighlightColor: "transparent",
    ...focusRing,
    "& > [data-media]": { position: "relative", transition: "scale 0.15s", ...getMediaSize(size) },
    "&:not([role=img]):active > [data-media]": { scale: "0.98" },
    [`@media ${brandTheme.devices.tablet}`]: { "& > [data-media]": getMediaSize(`calc(${size} * 2)`) },
    "@media (prefers-reduced-motion: reduce)": { "& > [data-media]": { transition: "none" } },
  };
});

const Picture = styled.div({
  position: "absolute",
  inset: 0,
  background: brandTheme.insetBorderColor,
  "&[data-veiled]": { filter: "blur(2px)", opacity: 0.2 },
});

const Overlay = styled.div({
  position: "absolute",
  inset: 0,
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  padding: "0.25rem",
  textAlign: "center",
});

const Badge = styled(Body3)({
  position: "absolute",
  right: 0,
  bottom: 0,
  padding: "0.1rem 0.5rem",
  background: brandTheme.tileBadge.background,
});
