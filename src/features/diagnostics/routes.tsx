import { Route } from "react-router";
import { settings } from "#core/settings";
import { FeatureFlagRoute } from "#ui/guards/FeatureFlagRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const AboutTheApp = lazyScreen(() => import("./AboutTheApp"), "AboutTheApp");
/** Call `lazyScreen` only if the test hooks are enabled, because it prefetches the chunk while the app is idle. */
const TestHooksPage = settings.ENABLE_TEST_HOOKS
  ? lazyScreen(() => import("./testHooks/TestHooksPage"), "TestHooksPage")
  : () => null;

export const routes = (_conditions: RouteConditions) => (
  <>
    <Route path="/info-about" element={<AboutTheApp />} />
    <Route
      path="/testhooks"
      element={
        <FeatureFlagRoute>
          <TestHooksPage />
        </FeatureFlagRoute>
      }
    />
  </>
);
