import type { UnknownAction } from "@reduxjs/toolkit";
import { createBrowserHistory } from "history";
import { createReduxHistoryContext, type RouterState } from "redux-first-history";
import type { RootState } from "#state/RootState";
// Their listeners must come before the one of the history.
import "#ui/overlays/backButton";
import { handlePagePushed } from "./visitedPages";

const pageHistory = createBrowserHistory();
pageHistory.listen(({ action }) => {
  if (action === "PUSH") handlePagePushed();
});
const reduxHistoryContext = createReduxHistoryContext({ history: pageHistory, savePreviousLocations: 2 });

export const { createReduxHistory, routerMiddleware } = reduxHistoryContext;

/** After a reset of the state the page is still where it is. */
export function routerReducer(state: RootState["router"] | undefined, action: UnknownAction): RootState["router"] {
  const { location, action: lastAction } = pageHistory;
  const current = state?.previousLocations
    ? state
    : { location, action: lastAction, previousLocations: [{ location, action: lastAction }] };
  return reduxHistoryContext.routerReducer(current as RouterState, action) as RootState["router"];
}

export type AppHistory = ReturnType<typeof createReduxHistory>;
