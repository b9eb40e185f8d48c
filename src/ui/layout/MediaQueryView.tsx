import type { ReactNode } from "react";
import { useMediaQuery } from "../hooks/useMediaQuery";
import { type MediaQueryOptions, mediaQueryFor } from "../styles/devices";

interface Props extends MediaQueryOptions {
  className?: string;
  children?: ReactNode;
}

/**
 * Renders its children only if the viewport matches the media query. For two alternative layouts, use a second view
 * with `invert`.
 */
export function MediaQueryView({ className, children, ...options }: Props) {
  return useMediaQuery(mediaQueryFor(options)) && <div className={className}>{children}</div>;
}
