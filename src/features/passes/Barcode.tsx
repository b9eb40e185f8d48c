import styled from "@emotion/styled";
import JsBarcode from "jsbarcode";
import { useLayoutEffect, useMemo, useRef } from "react";
import { useMaxBrightness } from "#native/screenBrightness";

interface Props {
  value: string;
  alt?: string;
  /** Width of the thinnest bar, in pixels. */
  width?: number;
  height?: number;
  /** Space around the bars, in pixels. */
  margin?: number;
  className?: string;
}

/** White space that scanners need on both sides of the bars, as a multiple of the thinnest bar's width. */
const QUIET_ZONE = 10;

/** Barcode for the scanners at gangways and doors. The screen is at maximum brightness while the barcode is visible. */
export function Barcode({ value, alt = "", width = 2, height = 75, margin = 0, className }: Props) {
  useMaxBrightness();
  const modules = useMemo(() => toBarcodeModules(value), [value]);
  // Use a canvas, because browsers with a forced dark mode change the colors of everything else. One pixel per module
  // keeps the bars sharp.
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const draw = () => {
      // This option keeps the canvas in main memory, where it survives a GPU crash.
      const context = canvas.current?.getContext("2d", { willReadFrequently: true });
      if (!context) return;
      Object.assign(context.canvas, { width: modules.length + 2 * QUIET_ZONE, height: 1 });
      context.fillStyle = "#fff";
      context.fillRect(0, 0, context.canvas.width, 1);
      context.fillStyle = "#000";
      for (const bar of modules.matchAll(/1+/g)) context.fillRect(QUIET_ZONE + bar.index, 0, bar[0].length, 1);
    };
    draw();
    // The OS may clear the canvas while the app is in the background, so draw it again.
    document.addEventListener("visibilitychange", draw);
    return () => document.removeEventListener("visibilitychange", draw);
  }, [modules]);
  if (!modules) return null;
  // The quiet zone may extend beyond the margin.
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
  // When iOS inverts colors, it skips images but not canvases. Invert the canvas back.
  "@media (inverted-colors: inverted)": { filter: "invert(1)" },
});

/** Returns the bars as a string, with "1" for black and "0" for white. */
function toBarcodeModules(value: string) {
  const drawing: { encodings?: { data: string }[] } = {};
  // With a `valid` callback, the library ignores invalid values. Otherwise it would throw an error.
  JsBarcode(drawing, value, { valid: () => {} });
  return drawing.encodings?.map(({ data }) => data).join("") ?? "";
}
