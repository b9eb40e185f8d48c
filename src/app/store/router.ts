import type { UnknownAction } from "@reduxjs/toolkit";
import { createBrowserHistory } from "history";
import { createReduxHistoryContext, type RouterState } from "redux-first-history";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { startClosingLayersOnBack } from "#ui/overlays/backButton";
import { markPageAsOwn, startHidingPreviousGuestPages } from "./visitedPages";

// Keep this order. Each function adds a "popstate" listener that must run before the later ones: the first can stop the
// event, and the second can replace the history entry. The router's history also reads `window.history.state` when it
// is created, so `startHidingPreviousGuestPages` must correct that state first.
startClosingLayersOnBack();
startHidingPreviousGuestPages();
const pageHistory = createBrowserHistory();
pageHistory.listen(markPageAsOwn);
const reduxHistoryContext = createReduxHistoryContext({ history: pageHistory, savePreviousLocations: 2 });

export const { routerMiddleware } = reduxHistoryContext;

/**
 * Creates the history for links and `useNavigate`. Uses `routerPush`, which doesn't add the open page to the history
 * again. Otherwise, two quick taps on a link would add its page twice, and the back button would at first seem to do
 * nothing.
 */
export function createReduxHistory(store: Parameters<typeof reduxHistoryContext.createReduxHistory>[0]) {
  const reduxHistory = reduxHistoryContext.createReduxHistory(store);
  reduxHistory.push = (target, state) => store.dispatch(routerPush(target, state));
  return reduxHistory;
}

/** Router reducer that keeps the current location when the state is reset. */
export function routerReducer(state: RootState["router"] | undefined, action: UnknownAction): RootState["router"] {
  const { location, action: lastAction } = pageHistory;
  const current = state?.previousLocations
    ? state
    : { location, action: lastAction, previousLocations: [{ location, action: lastAction }] };
  return reduxHistoryContext.routerReducer(current as RouterState, action) as RootState["router"];
}

export type AppHistory = ReturnType<typeof createReduxHistory>;
