import { createSelectorCreator, lruMemoize } from "reselect";

/**
 * Creates a selector that caches its last result. As long as its inputs are the same, it returns the same object, so
 * components don't re-render.
 */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
  devModeChecks: { inputStabilityCheck: "never", identityFunctionCheck: "never" },
});

/**
 * Options for a selector that takes an argument and is used by several components at once. Caches a result for each
 * argument.
 */
export const perArgumentCacheOptions = { memoizeOptions: { maxSize: 20 } };

/**
 * Empty list for selectors. It is always the same array, so components don't re-render. `emptyRecord` does the same for
 * objects.
 */
export const emptyList: never[] = [];
export const emptyRecord = {};
