import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { backgroundImages } from "#brand/images/backgroundImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../styles/cssUrl";
import { edgeToEdgeStyles } from "./safeArea";

interface BackgroundImageProps {
  backgroundImage?: string;
  /** Whether the background stays in place while the page scrolls. */
  fixed?: boolean;
  /** Opacity of the brand's color over the image, from 0 to 1, at the top (`from`) and bottom (`to`). */
  gradient?: { from: number; to: number };
  /** Uniform opacity of the brand's color, from 0 to 1. Overrides `gradient`. */
  overlay?: number;
  children?: ReactNode;
}

const getBrandColorWithAlpha = (alpha: number) => {
  const alphaByte = Math.round(Math.min(1, Math.max(0, alpha)) * 255);
  return brandTheme.primary + alphaByte.toString(16).padStart(2, "0");
};

/** Background image, optionally tinted with the brand's color. */
export function BackgroundImage({ backgroundImage, fixed, gradient, overlay, children }: BackgroundImageProps) {
  const { from, to } = overlay ? { from: overlay, to: overlay } : (gradient ?? {});
  const tint =
    from !== undefined &&
    to !== undefined &&
    `linear-gradient(to bottom, ${getBrandColorWithAlpha(from)}, ${getBrandColorWithAlpha(to)})`;
  const backgroundLayers = [tint, backgroundImage && cssUrl(backgroundImage)].filter(Boolean).join(", ");
  return (
    <Block
      style={{ backgroundImage: backgroundLayers || undefined, backgroundAttachment: fixed ? "fixed" : undefined }}
    >
      {children}
    </Block>
  );
}

const Block = styled.div({
  ...edgeToEdgeStyles,
  height: "100%",
  background: `${brandTheme.primary} center / cover no-repeat`,
});

interface BackgroundWithLogoProps {
  imgSrc: string;
  imgAlt?: string;
  logo?: string;
  logoAlt?: string;
}

/** Dimmed background image that fills its positioned parent, with an optional logo. */
export const BackgroundWithLogo = ({ imgSrc, imgAlt, logo, logoAlt }: BackgroundWithLogoProps) => (
  <>
    <Layer
      role={imgAlt ? "img" : undefined}
      aria-label={imgAlt || undefined}
      style={{ backgroundImage: cssUrl(imgSrc) }}
    />
    <Layer style={{ background: brandTheme.overlay.color, opacity: brandTheme.overlay.opacity }} />
    {logo && <Logo src={logo} alt={logoAlt ?? ""} />}
  </>
);

const Layer = styled.div({
  position: "absolute",
  inset: 0,
  minWidth: "100%",
  minHeight: "100%",
  zIndex: -1,
  background: "center / cover no-repeat",
});

const Logo = styled.img({ position: "absolute", top: "10vh", left: "25vw", width: "50vw", zIndex: 1 });

/** The brand's background image, which fills its positioned parent. */
export const AccountBackground = styled.div({
  position: "absolute",
  inset: 0,
  background: `${cssUrl(backgroundImages.background)} center / cover`,
});

interface AccentImageLayoutProps {
  accentImage: string;
  children?: ReactNode;
}

/** Shows its children next to an image. On phones, the image is hidden. */
export const AccentImageLayout = ({ accentImage, children }: AccentImageLayoutProps) => (
  <Columns>
    <Accent style={{ backgroundImage: cssUrl(accentImage) }} />
    <Content>{children}</Content>
  </Columns>
);

const fromTablet = `@media ${brandTheme.devices.tablet}`;

const Columns = styled.div({
  display: "grid",
  width: "100%",
  height: "100%",
  gridTemplateColumns: "1fr",
  [fromTablet]: { gridTemplateColumns: "30% 70%" },
});

const Accent = styled.div({
  display: "none",
  background: "center / cover no-repeat",
  [fromTablet]: { display: "block" },
});

const Content = styled.div({ height: "100%", minWidth: 0 });
