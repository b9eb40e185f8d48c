import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { DebugPanel } from "./DebugPanel";

const DebugDetails = lazyScreen(() => import("./DebugDetails"), "DebugDetails");

/** Shows the app's state, errors and actions to testers, in any build. Testers turn it on in `AboutTheApp`. */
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
