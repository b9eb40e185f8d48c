import type { RootState } from "../RootState";

export const getPreviousPathAt = ({ router }: RootState, index: number) =>
  router.previousLocations?.[index]?.location?.pathname ?? "";

/** Despite its name, returns the current page's path, which is the first entry in `previousLocations`. */
export const selectPreviousPath = (state: RootState) => getPreviousPathAt(state, 0);
