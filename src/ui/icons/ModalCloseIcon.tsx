import type { IconProps } from "./createIcon";

export const ModalCloseIcon = ({ color = "currentColor" }: Pick<IconProps, "color">) => (
  <svg
    viewBox="0 0 29 29"
    width="29"
    height="29"
    stroke={color}
    strokeWidth="2"
    strokeLinecap="square"
    aria-hidden="true"
  >
    <path d="M5 5l19 19M24 5 5 24" />
  </svg>
);
