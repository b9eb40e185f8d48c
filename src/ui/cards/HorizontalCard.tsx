import styled from "@emotion/styled";
import type { ElementType, ReactNode } from "react";
import { cardImages } from "#brand/images/cardImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { type ClickHandler, getClickableProps } from "../buttons/getClickableProps";
import { FullBleedImage } from "../images/FullBleedImage";
import { focusRing } from "../styles/focusRing";
import { Body1, Body3, H5, Link } from "../text/Typography";
import { BaseCard } from "./BaseCard";

interface Props {
  title: string;
  /** Heading element of the title, e.g. `h3`. Defaults to `h5`. */
  component?: ElementType;
  content?: ReactNode;
  image?: { src?: string };
  /** Text over the darkened image, e.g. "Sold out". */
  overlayContent?: ReactNode;
  action?: { label?: string; onClick?: ClickHandler };
}

/** Card with an image on the left and clickable text on the right. */
export function HorizontalCard({ title, component = "h5", content, image, overlayContent, action }: Props) {
  // A URL that was built from incomplete data contains "undefined". Show the fallback image instead.
  const src = image?.src?.includes("undefined") ? undefined : image?.src;
  return (
    <Card>
      <Media>
        <FullBleedImage src={src || cardImages.fallback} />
        {overlayContent && (
          <ImageOverlay>
            <Body1 component="span" color="white">
              {overlayContent}
            </Body1>
          </ImageOverlay>
        )}
      </Media>
      <ClickableText role="button" {...getClickableProps(action?.onClick)}>
        <Title component={component} margin="0" fontWeight="normal" color="secondary">
          {title}
        </Title>
        <Content component="div" color="secondary">
          {content}
        </Content>
        <Link component="span" align="right" display="block" role="presentation">
          {action?.label}
        </Link>
      </ClickableText>
    </Card>
  );
}

const { devices, horizontalCard, spa } = brandTheme;

const REM_BETWEEN_320_AND_768_PX = (768 - 320) / 16;

/** Returns a CSS size that grows with the screen's width, from `min` rem at 320px to `max` rem at 768px. */
const getFluidSize = (min: number, max: number) =>
  `clamp(${min}rem, calc(${min}rem + ${max - min} * (100vw - 320px) / ${REM_BETWEEN_320_AND_768_PX}), ${max}rem)`;

const cardHeight = getFluidSize(Number.parseFloat(horizontalCard.size.min), Number.parseFloat(horizontalCard.size.max));

const fluidSpacing = getFluidSize(0.5, 1);

const limitLines = (count: number) => ({ WebkitLineClamp: count });

const lineClampStyles = { display: "-webkit-box", WebkitBoxOrient: "vertical", overflow: "hidden" } as const;

const Card = styled(BaseCard)({
  display: "grid",
  gridTemplateColumns: `min(${cardHeight} * 4 / 3, 40%) minmax(0, 1fr)`,
  minHeight: cardHeight,
});

const Media = styled.div({
  position: "relative",
  background: spa.bookingCard.background,
});

const ImageOverlay = styled.div({
  position: "absolute",
  inset: 0,
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  padding: "0.25rem",
  background: "rgba(0, 0, 0, 0.7)",
  textAlign: "center",
});

const ClickableText = styled.div({
  containerType: "inline-size",
  display: "grid",
  gridTemplateRows: "auto 1fr auto",
  gap: fluidSpacing,
  padding: fluidSpacing,
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  "&:active": { opacity: 0.7 },
  ...focusRing,
  "&:focus-visible": { ...focusRing["&:focus-visible"], outlineOffset: "-3px", boxShadow: "none" },
});

// In a narrow card or at a large font size, a line may fit only one word, so allow more lines.
const Title = styled(H5)({ ...lineClampStyles, ...limitLines(2), "@container (max-width: 8rem)": limitLines(4) });

const Content = styled(Body3)({
  ...lineClampStyles,
  ...limitLines(2),
  alignSelf: "start",
  [`@media ${devices.tablet}`]: limitLines(5),
  [`@media ${devices.laptop}`]: limitLines(6),
});
