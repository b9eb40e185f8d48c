import type { RootState } from "#state/RootState";

export const selectCurrentOrders = (state: RootState) => state.account.ordering;
export const selectAmenities = (state: RootState) => state.app.ordering.amenities;
