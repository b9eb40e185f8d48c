import type { ReactNode } from "react";
import type { IconProps } from "./createIcon";

/** Creates a round brand logo from the SVG paths in `mark`. `color` is the color of the symbol and the border. */
export const createLogo = (color: string, background: string, mark: ReactNode) => (props: IconProps) => (
  <svg viewBox="0 0 64 64" width="64" height="64" aria-hidden="true" {...props}>
    <circle cx="32" cy="32" r="31" fill={background} stroke={color} strokeWidth="2" />
    <g transform="translate(13 13) scale(.6)" fill={color} stroke={color} strokeWidth="0">
      {mark}
    </g>
  </svg>
);
