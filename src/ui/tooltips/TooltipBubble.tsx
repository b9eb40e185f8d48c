import styled from "@emotion/styled";
import Popper, { type PopperProps } from "@mui/material/Popper";
import { type ReactNode, type Ref, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../overlays/layers";
import { Body3 } from "../text/Typography";

export type TooltipPlacement = PopperProps["placement"];

interface Props {
  title: ReactNode;
  anchor: HTMLElement | null;
  open: boolean;
  id?: string;
  className?: string;
  /** Settings of the floating layer, such as `placement`. */
  layer?: Partial<PopperProps>;
  ref?: Ref<HTMLDivElement>;
}

const GAP = 9;
const shadow = "drop-shadow(0 1px 3px rgba(0, 0, 0, 0.25)) drop-shadow(0 -1px 1px rgba(0, 0, 0, 0.06))";

const Layer = styled(Popper)({
  zIndex: LAYERS.tooltip,
  "&[data-popper-placement^=right] [data-arrow]": { left: "-4px" },
  "&[data-popper-placement^=left] [data-arrow]": { right: "-4px" },
  "&[data-popper-placement^=top] [data-arrow]": { bottom: "-4px" },
  "&[data-popper-placement^=bottom] [data-arrow]": { top: "-4px" },
  // The pointer can cross the gap between trigger and bubble.
  "&::before": { content: '""', position: "absolute", inset: `-${GAP}px` },
  filter: shadow,
  // Clear of the finger on an iPhone, where a tap keeps covering what it has opened.
  "@supports (-webkit-touch-callout: none)": { marginTop: "-20px !important" },
});

const Bubble = styled.div({
  position: "relative",
  boxSizing: "border-box",
  width: "max-content",
  maxWidth: "min(254px, 80vw)",
  padding: "0.5rem 0.75rem",
  borderRadius: "4px",
  background: brandTheme.white,
  textAlign: "left",
  textTransform: "none",
});

const Arrow = styled.span({
  position: "absolute",
  width: "10px",
  height: "10px",
  "&::before": {
    content: '""',
    display: "block",
    width: "100%",
    height: "100%",
    background: brandTheme.white,
    rotate: "45deg",
  },
});

/** First the other side; on a phone neither may have room. */
const fallbacks = (placement: TooltipPlacement = "right") =>
  /^(top|bottom)/.test(placement) ? ["top", "bottom"] : ["left", "right", "top", "bottom"];

/** The bubble of the tooltips, beside its anchor wherever there is room. */
export function TooltipBubble({ title, anchor, layer, ...attributes }: Props) {
  const [arrow, setArrow] = useState<HTMLElement | null>(null);
  return (
    <Layer
      anchorEl={anchor}
      placement="right"
      disablePortal
      {...layer}
      {...attributes}
      modifiers={[
        { name: "flip", enabled: true, options: { fallbackPlacements: fallbacks(layer?.placement), padding: 8 } },
        { name: "offset", enabled: true, options: { offset: [0, GAP] } },
        { name: "preventOverflow", enabled: true, options: { padding: 8 } },
        { name: "arrow", enabled: true, options: { element: arrow, padding: 6 } },
        ...(layer?.modifiers ?? []),
      ]}
    >
      <Bubble>
        <Body3 component="div">{title}</Body3>
      </Bubble>
      <Arrow ref={setArrow} data-arrow />
    </Layer>
  );
}
