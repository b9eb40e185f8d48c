import type { ReactElement } from "react";
import { createRoutesFromElements, matchRoutes } from "react-router";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import type { lazyScreen } from "#ui/loading/lazyScreen";
import { buildRoutes } from "./AppRoutes";

/**
 * Loads a page's chunks before it renders. Otherwise, a nested page would start loading only after its parent has
 * rendered.
 */
export function preloadScreens(state: RootState, pathname: string) {
  const conditions = {
    flags: selectFeatureFlags(state),
    featureState: selectUserFeatureState(state),
    isCharterVoyage: selectIsCharterVoyage(state),
  };
  for (const { route } of matchRoutes(createRoutesFromElements(buildRoutes(conditions)), pathname) ?? []) {
    const screen = (route.element as ReactElement | undefined)?.type as Partial<ReturnType<typeof lazyScreen>>;
    screen?.fetch?.();
  }
}
