import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { DebugPanel } from "./components/DebugPanel";

const DebugDetails = lazyScreen(() => import("./components/DebugDetails"), "DebugDetails");

/** Shows a tester why an app misbehaves, in any build. The about page turns it on. */
export const DebugWidget = withErrorBoundary(() => {
  const isEnabled = useSelector((state: RootState) => state.debug.isWidgetEnabled);
  return (
    isEnabled && (
      <DebugPanel>
        <DebugDetails />
      </DebugPanel>
    )
  );
});
