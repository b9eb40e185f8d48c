import type { RootState } from "../RootState";

const getPreviousPathAt = ({ router }: RootState, index: number) =>
  router.previousLocations?.[index]?.location?.pathname ?? "";

/** Returns the path of the current page, because the list of previous locations starts with it. */
export const selectPreviousPath = (state: RootState) => getPreviousPathAt(state, 0);
export const selectPathBeforePrevious = (state: RootState) => getPreviousPathAt(state, 1);
