import { type ReactNode, useRef } from "react";

interface Props {
  if: unknown;
  else?: ReactNode;
  /**
   * Whether to keep the children mounted once they have been shown. While the condition is false, the children are then
   * hidden, and `else` isn't shown.
   */
  keepAlive?: boolean;
  children?: ReactNode;
}

export function If({ if: condition, else: otherwise = null, keepAlive = false, children }: Props) {
  const hasBeenShown = useRef(false);
  if (condition) hasBeenShown.current = true;
  if (keepAlive && hasBeenShown.current) return <div hidden={!condition}>{children}</div>;
  return condition ? children : otherwise;
}
