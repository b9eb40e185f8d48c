import { type ReactNode, useRef } from "react";

interface Props {
  if: unknown;
  else?: ReactNode;
  /**
   * Whether to hide the children instead of unmounting them when the condition becomes false. After the children have
   * been shown once, `else` is never rendered.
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
