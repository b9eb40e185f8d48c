import type { RootState } from "../RootState";

const pathAt = ({ router }: RootState, index: number) => router.previousLocations?.[index]?.location?.pathname ?? "";

/** The first entry of the list is the current page. */
export const selectPreviousPath = (state: RootState) => pathAt(state, 0);
export const selectPathBeforePrevious = (state: RootState) => pathAt(state, 1);
