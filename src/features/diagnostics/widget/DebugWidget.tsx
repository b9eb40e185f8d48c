import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { DebugPanel } from "./DebugPanel";

const DebugDetails = lazyScreen(() => import("./DebugDetails"), "DebugDetails");

/**
 * Debug panel with the app's state, errors and recent actions. It is part of every build. Testers enable it in
 * `AboutTheApp`.
 */
export const DebugWidget = withErrorBoundary(() => {
  const isDebugEnabled = useSelector((state: RootState) => state.debug.isWidgetEnabled);
  return (
    isDebugEnabled && (
      <DebugPanel>
        <DebugDetails />
      </DebugPanel>
    )
  );
});
