import styled from "@emotion/styled";
import JsBarcode from "jsbarcode";
import { useLayoutEffect, useMemo, useRef } from "react";
import { useMaxBrightness } from "#native/screenBrightness";

interface Props {
  value: string;
  alt?: string;
  /** Pixels of the thinnest bar. */
  width?: number;
  height?: number;
  /** The room around the bars. */
  margin?: number;
  className?: string;
}

/** What scanners need to the left and right of the bars, in breadths of the thinnest one. */
const QUIET_ZONE = 10;

/** What the scanners at gangway and doors read. While it shows, the screen is at its brightest. */
export function Barcode({ value, alt = "", width = 2, height = 75, margin = 0, className }: Props) {
  useMaxBrightness();
  const modules = useMemo(() => toBarcodeModules(value), [value]);
  // Browsers that darken a page, drawings and all, leave a canvas as it is. With a pixel for each module it stays sharp.
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const draw = () => {
      // Kept by the processor, it outlives a failure of the graphics card.
      const context = canvas.current?.getContext("2d", { willReadFrequently: true });
      if (!context) return;
      Object.assign(context.canvas, { width: modules.length + 2 * QUIET_ZONE, height: 1 });
      context.fillStyle = "#fff";
      context.fillRect(0, 0, context.canvas.width, 1);
      context.fillStyle = "#000";
      for (const bar of modules.matchAll(/1+/g)) context.fillRect(QUIET_ZONE + bar.index, 0, bar[0].length, 1);
    };
    draw();
    // A phone may empty it while the app is in the background.
    document.addEventListener("visibilitychange", draw);
    return () => document.removeEventListener("visibilitychange", draw);
  }, [modules]);
  if (!modules) return null;
  // The quiet zone may reach over the margin.
  const overhang = QUIET_ZONE * width - margin;
  const totalWidth = modules.length * width + 2 * margin;
  return (
    <div className={className} style={{ width: totalWidth, maxWidth: "100%", padding: `${margin}px 0` }}>
      <Bars
        ref={canvas}
        role="img"
        aria-label={alt}
        title={alt}
        style={{ width: `calc(100% + ${2 * overhang}px)`, height, marginLeft: -overhang }}
      />
    </div>
  );
}

const Bars = styled.canvas({
  display: "block",
  imageRendering: "pixelated",
  // An iPhone that shows all colours inverted leaves out images, but not what is drawn.
  "@media (inverted-colors: inverted)": { filter: "invert(1)" },
});

/** A 1 for black, a 0 for white. */
function toBarcodeModules(value: string) {
  const drawing: { encodings?: { data: string }[] } = {};
  // Told about the validity the library draws nothing; else it would throw.
  JsBarcode(drawing, value, { valid: () => {} });
  return drawing.encodings?.map(({ data }) => data).join("") ?? "";
}
