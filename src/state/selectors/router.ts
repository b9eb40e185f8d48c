import type { RootState } from "../RootState";

const getPreviousPathAt = ({ router }: RootState, index: number) =>
  router.previousLocations?.[index]?.location?.pathname ?? "";

/** The list of previous locations starts with the current page. */
export const selectPreviousPath = (state: RootState) => getPreviousPathAt(state, 0);
export const selectPathBeforePrevious = (state: RootState) => getPreviousPathAt(state, 1);
