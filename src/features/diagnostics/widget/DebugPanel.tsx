import { type ReactNode, useState } from "react";
import { DebugOverlay, DebugToggleButton } from "./DebugOverlay";

/** Toggle button on top of the page, and the panel that it opens. */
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
