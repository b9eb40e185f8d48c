import styled from "@emotion/styled";
import { arrow, autoUpdate, computePosition, flip, offset, type Placement, shift } from "@floating-ui/dom";
import { type HTMLAttributes, useLayoutEffect, useRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../styles/layers";
import { Body3 } from "../text/Typography";

interface Props extends HTMLAttributes<HTMLSpanElement> {
  title: string;
  placement?: Placement;
}

const BUBBLE_GAP_PX = 9;

const oppositeSides = { top: "bottom", right: "left", bottom: "top", left: "right" } as const;
type Side = keyof typeof oppositeSides;

/** Tooltip bubble. It appears next to its parent element, on a side with enough space. */
export function TooltipBubble({ title, placement = "right", ...attributes }: Props) {
  const layerRef = useRef<HTMLSpanElement>(null);
  const arrowElement = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const bubble = layerRef.current;
    const anchor = bubble?.parentElement;
    if (!anchor || !arrowElement.current) return;
    const element = arrowElement.current;
    // If there isn't enough space, try the opposite side. On a phone, neither left nor right may have enough space, so
    // try top and bottom next.
    const fallbackPlacements: Side[] = /^(top|bottom)/.test(placement)
      ? ["top", "bottom"]
      : ["left", "right", "top", "bottom"];
    const middleware = [
      offset(BUBBLE_GAP_PX),
      flip({ fallbackPlacements, padding: 8 }),
      shift({ padding: 8 }),
      arrow({ element, padding: 6 }),
    ];
    return autoUpdate(anchor, bubble, async () => {
      const {
        x,
        y,
        placement: finalPlacement,
        middlewareData,
      } = await computePosition(anchor, bubble, { placement, middleware });
      const { x: left, y: top } = middlewareData.arrow ?? {};
      const toPx = (length?: number) => (length === undefined ? "" : `${length}px`);
      Object.assign(bubble.style, { left: toPx(x), top: toPx(y) });
      Object.assign(element.style, { inset: "", left: toPx(left), top: toPx(top) });
      element.style[oppositeSides[finalPlacement.split("-")[0] as Side]] = "-4px";
    });
  }, [placement]);

  return (
    <Layer {...attributes} ref={layerRef}>
      <Body3 component="span" display="block">
        {title}
      </Body3>
      <Arrow ref={arrowElement} />
    </Layer>
  );
}

const Layer = styled.span({
  position: "absolute",
  top: 0,
  left: 0,
  zIndex: LAYERS.tooltip,
  boxSizing: "border-box",
  width: "max-content",
  maxWidth: "min(254px, 70vw)",
  padding: "0.5rem 0.75rem",
  borderRadius: "4px",
  background: brandTheme.white,
  textAlign: "left",
  textTransform: "none",
  cursor: "auto",
  filter: "drop-shadow(0 1px 3px rgba(0, 0, 0, 0.25)) drop-shadow(0 -1px 1px rgba(0, 0, 0, 0.06))",
  // Enlarge the hover area so that the bubble stays open while the pointer moves to it from the trigger.
  "&::before": { content: '""', position: "absolute", inset: `-${BUBBLE_GAP_PX}px`, zIndex: -1 },
  // On iPhones, move the bubble up a little. Otherwise, the guest's finger would still cover it right after a tap.
  "@supports (-webkit-touch-callout: none)": { marginTop: "-20px" },
});

const Arrow = styled.span({
  position: "absolute",
  zIndex: -1,
  width: "10px",
  height: "10px",
  background: brandTheme.white,
  rotate: "45deg",
});
