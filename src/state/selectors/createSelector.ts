import { createSelectorCreator, lruMemoize } from "reselect";

/** Keeps the last result: as long as the inputs are the same, screens get the same object. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
  devModeChecks: { inputStabilityCheck: "never", identityFunctionCheck: "never" },
});

/** What selectors answer where there is nothing, always the same list and record. */
export const emptyList: never[] = [];
export const emptyRecord = {};
