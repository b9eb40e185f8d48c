import type { ReactNode, SVGProps } from "react";

export type IconProps = SVGProps<SVGSVGElement>;

/** Makes an icon of lines on a 24 by 24 grid. It has the colour of the text around it unless `color` says otherwise. */
export const createIcon = (drawing: ReactNode) => (props: IconProps) => (
  <svg
    viewBox="0 0 24 24"
    width="24"
    height="24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
    {...props}
  >
    {drawing}
  </svg>
);
