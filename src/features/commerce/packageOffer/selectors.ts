import type { RootState } from "#state/RootState";
import { createSelector } from "#state/selectors/createSelector";

export const selectPackageContent = (state: RootState) => state.app.bountiva;
export const selectPackageBuyNowOpen = ({ app: { modals } }: RootState) => modals.bvz.buyNow.isOpen;
export const selectPackageConfirmationOpen = ({ app: { modals } }: RootState) => modals.bvz.confirmation.isOpen;

export const selectPackageStatus = ({ account: { bvzStatus } }: RootState) =>
  Array.isArray(bvzStatus) ? bvzStatus : bvzStatus.data;
export const selectPackageStatusError = ({ account: { bvzStatus } }: RootState) =>
  !Array.isArray(bvzStatus) && bvzStatus.error;
/** Guests who have already bought the package or can buy it. */
export const selectPackageRelevantGuests = createSelector([selectPackageStatus], (guests) =>
  guests.filter(({ bvzAlreadyPurchased, bvzEligible }) => bvzAlreadyPurchased || bvzEligible),
);
export const selectPackageEligibleNotPurchased = createSelector([selectPackageStatus], (guests) =>
  guests.filter(({ bvzAlreadyPurchased, bvzEligible }) => !bvzAlreadyPurchased && bvzEligible),
);
export const selectAllPackageGuestsPurchased = (state: RootState) =>
  selectPackageRelevantGuests(state).length > 0 && !selectPackageEligibleNotPurchased(state).length;
