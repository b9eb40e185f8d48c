import { useMemo } from "react";
import { useMaxBrightness } from "#native/screenBrightness";
import { barcodeSvg } from "../barcodeSvg";

interface Props {
  value: string;
  alt?: string;
  /** Pixels of the thinnest bar. */
  width?: number;
  height?: number;
  /** The quiet zone around the bars. */
  margin?: number;
  className?: string;
}

/** What the scanners at gangway and doors read. While it shows, the screen is at its brightest. */
export function Barcode({ value, alt = "", width = 2, height = 75, margin = 0, className }: Props) {
  useMaxBrightness();
  const picture = useMemo(() => barcodeSvg(value, { width, height, margin }), [value, width, height, margin]);
  if (!picture) return null;
  return (
    <div className={className} style={{ width: picture.width, maxWidth: "100%", height: picture.height }}>
      <img
        src={picture.src}
        alt={alt}
        title={alt}
        style={{
          display: "block",
          width: `calc(100% + ${2 * picture.overhang}px)`,
          height: "100%",
          marginLeft: -picture.overhang,
        }}
      />
    </div>
  );
}
