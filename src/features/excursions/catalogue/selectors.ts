import type { RootState } from "#state/RootState";

export const selectShorexSelectedIndex = (state: RootState) => state.app.shorex.selectedIndex;
export const selectShorexRefreshError = (state: RootState) => state.app.shorex.reservations.refreshError;
