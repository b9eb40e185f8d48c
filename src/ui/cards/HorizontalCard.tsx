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
  /** Of the title: its level on the page. */
  component?: ElementType;
  content?: ReactNode;
  image?: { src?: string };
  /** Over the darkened picture, such as "Sold out". */
  overlayContent?: ReactNode;
  action?: { label?: string; onClick?: ClickHandler };
}

/** A picture on the left, a text that can be pressed on the right. */
export function HorizontalCard({ title, component = "h5", content, image, overlayContent, action }: Props) {
  // An address put together from a missing value names it.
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
      <TextSide role="button" {...getClickableProps(action?.onClick)}>
        <Title component={component} margin="0" fontWeight="normal" color="secondary">
          {title}
        </Title>
        <Content component="div" color="secondary">
          {content}
        </Content>
        <Link component="span" align="right" display="block" role="presentation">
          {action?.label}
        </Link>
      </TextSide>
    </Card>
  );
}

const { devices, horizontalCard, spa } = brandTheme;

/** Grows with the screen from `min` at 320px to `max` at 768px; both in rem. */
const getFluidSize = (min: number, max: number) =>
  `clamp(${min}rem, calc(${min}rem + ${max - min} * (100vw - 320px) / 28), ${max}rem)`;

const size = getFluidSize(Number.parseFloat(horizontalCard.size.min), Number.parseFloat(horizontalCard.size.max));

const fluidSpacing = getFluidSize(0.5, 1);

const limitLines = (count: number) => ({ WebkitLineClamp: count });

const lineClampStyles = { display: "-webkit-box", WebkitBoxOrient: "vertical", overflow: "hidden" } as const;

const Card = styled(BaseCard)({
  display: "grid",
  gridTemplateColumns: `min(${size} * 4 / 3, 40%) minmax(0, 1fr)`,
  minHeight: size,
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

const TextSide = styled.div({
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

// In large type a line holds a single word.
const Title = styled(H5)({ ...lineClampStyles, ...limitLines(2), "@container (max-width: 8rem)": limitLines(4) });

const Content = styled(Body3)({
  ...lineClampStyles,
  ...limitLines(2),
  alignSelf: "start",
  [`@media ${devices.tablet}`]: limitLines(5),
  [`@media ${devices.laptop}`]: limitLines(6),
});
