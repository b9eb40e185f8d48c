import type { RootState } from "../RootState";

const getPreviousPathAt = ({ router }: RootState, index: number) =>
  router.previousLocations?.[index]?.location?.pathname ?? "";

/** Despite its name, returns the path of the current page, which comes first in the list of previous locations. */
export const selectPreviousPath = (state: RootState) => getPreviousPathAt(state, 0);
export const selectPathBeforePrevious = (state: RootState) => getPreviousPathAt(state, 1);
