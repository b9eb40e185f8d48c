/*
 * Keeps the open state locally, starting closed, and mounts `children` only while open. Closing
 * therefore unmounts them, which ends their subscriptions and discards their local state.
 */
import { type ReactNode, useState } from "react";
import { DebugOverlay, DebugToggleButton } from "./DebugOverlay";

/** Floating button that shows and hides a panel with `children`. */
export function DebugPanel({ children }: { children: ReactNode }) {
  const [isPanelExpanded, setIsPanelExpanded] = useState(false);
  return (
    <>
      <DebugToggleButton
        type="button"
        aria-expanded={isPanelExpanded}
        onClick={() => setIsPanelExpanded((isExpanded) => !isExpanded)}
      >
        DEBUG
      </DebugToggleButton>
      {isPanelExpanded && <DebugOverlay>{children}</DebugOverlay>}
    </>
  );
}
