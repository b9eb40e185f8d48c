import type { ReactNode } from "react";
import { useMediaQuery } from "../hooks/useMediaQuery";
import { type MediaQueryOptions, mediaQueryFor } from "../styles/devices";

interface Props extends MediaQueryOptions {
  className?: string;
  children?: ReactNode;
}

/** Its children while the viewport matches. A pair, one with `invert`, shows exactly one of two arrangements. */
export function MediaQueryView({ className, children, ...options }: Props) {
  return useMediaQuery(mediaQueryFor(options)) && <div className={className}>{children}</div>;
}
