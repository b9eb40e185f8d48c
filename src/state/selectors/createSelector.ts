import { createSelectorCreator, lruMemoize } from "reselect";

/** Keeps the last result: as long as the inputs are the same, screens get the same object. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
  devModeChecks: { inputStabilityCheck: "never", identityFunctionCheck: "never" },
});

/** For a selector with an argument that several components ask at once: each keeps its own result. */
export const perArgumentCacheOptions = { memoizeOptions: { maxSize: 20 } };

/** What selectors answer where there is nothing, always the same list and record. */
export const emptyList: never[] = [];
export const emptyRecord = {};
