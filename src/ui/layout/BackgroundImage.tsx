import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../media/cssUrl";
import { edgeToEdge } from "./edgeToEdge";

interface Props {
  backgroundImage?: string;
  /** The background stays while the page scrolls. */
  fixed?: boolean;
  /** How much of the brand's colour lies over the picture, from top to bottom: 0 none, 1 all. */
  gradient?: { from: number; to: number };
  /** The same everywhere, in place of a gradient. */
  overlay?: number;
  children?: ReactNode;
}

const Block = styled.div({
  ...edgeToEdge,
  height: "100%",
  background: `${brandTheme.primary} center / cover no-repeat`,
});

const withAlpha = (alpha: number) => {
  const byte = Math.round(Math.min(1, Math.max(0, alpha)) * 255);
  return brandTheme.primary + byte.toString(16).padStart(2, "0");
};

export function BackgroundImage({ backgroundImage, fixed, gradient, overlay, children }: Props) {
  const { from, to } = overlay ? { from: overlay, to: overlay } : (gradient ?? {});
  const veil =
    from !== undefined && to !== undefined && `linear-gradient(to bottom, ${withAlpha(from)}, ${withAlpha(to)})`;
  const layers = [veil, backgroundImage && cssUrl(backgroundImage)].filter(Boolean).join(", ");
  return (
    <Block style={{ backgroundImage: layers || undefined, backgroundAttachment: fixed ? "fixed" : undefined }}>
      {children}
    </Block>
  );
}
