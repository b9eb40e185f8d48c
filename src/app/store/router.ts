import type { UnknownAction } from "@reduxjs/toolkit";
import { createBrowserHistory } from "history";
import { createReduxHistoryContext, type RouterState } from "redux-first-history";
import type { RootState } from "#state/RootState";
import { startClosingLayersOnBack } from "#ui/overlays/backButton";
import { handlePagePushed, startHidingPreviousGuestPages } from "./visitedPages";

// Keep this order. Each function adds a "popstate" listener, which can withhold the event from the listeners after it. The
// history also reads the browser's history state when it is created, so that must be corrected before.
startClosingLayersOnBack();
startHidingPreviousGuestPages();
const pageHistory = createBrowserHistory();
pageHistory.listen(({ action }) => {
  if (action === "PUSH") handlePagePushed();
});
const reduxHistoryContext = createReduxHistoryContext({ history: pageHistory, savePreviousLocations: 2 });

export const { createReduxHistory, routerMiddleware } = reduxHistoryContext;

/** Keeps the current location when the state is reset. */
export function routerReducer(state: RootState["router"] | undefined, action: UnknownAction): RootState["router"] {
  const { location, action: lastAction } = pageHistory;
  const current = state?.previousLocations
    ? state
    : { location, action: lastAction, previousLocations: [{ location, action: lastAction }] };
  return reduxHistoryContext.routerReducer(current as RouterState, action) as RootState["router"];
}

export type AppHistory = ReturnType<typeof createReduxHistory>;
