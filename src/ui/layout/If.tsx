import { type ReactNode, useRef } from "react";

interface Props {
  if: unknown;
  else?: ReactNode;
  /** Once shown, the children stay on the page, hidden while the condition is false; `else` never comes back. */
  keepAlive?: boolean;
  children?: ReactNode;
}

export function If({ if: condition, else: otherwise = null, keepAlive = false, children }: Props) {
  const hasBeenShown = useRef(false);
  if (condition) hasBeenShown.current = true;
  if (keepAlive && hasBeenShown.current) return <div hidden={!condition}>{children}</div>;
  return condition ? children : otherwise;
}
