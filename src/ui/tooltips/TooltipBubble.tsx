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

const shadow = "drop-shadow(0 1px 3px rgba(0, 0, 0, 0.25)) drop-shadow(0 -1px 1px rgba(0, 0, 0, 0.06))";

const Layer = styled(Popper)({
  zIndex: LAYERS.tooltip,
  // The room for the arrow belongs to the layer: the pointer can cross it.
  "&[data-popper-placement^=right]": { paddingLeft: "10px" },
  "&[data-popper-placement^=left]": { paddingRight: "10px" },
  "&[data-popper-placement^=top]": { paddingBottom: "10px" },
  "&[data-popper-placement^=bottom]": { paddingTop: "10px" },
  "&[data-popper-placement^=right] [data-arrow]": { left: "6px" },
  "&[data-popper-placement^=left] [data-arrow]": { right: "6px" },
  "&[data-popper-placement^=top] [data-arrow]": { bottom: "6px" },
  "&[data-popper-placement^=bottom] [data-arrow]": { top: "6px" },
  filter: shadow,
});

const Bubble = styled.div({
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
        { name: "flip", enabled: true },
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
