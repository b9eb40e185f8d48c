import type { RootState } from "#state/RootState";

export const selectSpaIsBookable = (state: RootState) => state.cruise.spa.isBookable;
