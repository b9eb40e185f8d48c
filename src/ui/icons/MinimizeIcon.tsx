import type { IconProps } from "./createIcon";

export const MinimizeIcon = ({ color = "currentColor" }: Pick<IconProps, "color">) => (
  <svg viewBox="0 0 35 3" fill={color} aria-hidden="true">
    <rect width="35" height="3" rx="1.5" />
  </svg>
);
