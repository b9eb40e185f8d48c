import type { RootState } from "#state/RootState";

export const selectMorrickId = (state: RootState) => state.account.user.morrickId;
export const selectCreditCardApplication = (state: RootState) => state.app.vovodivs.application;
export const selectCreditCardOffers = (state: RootState) => state.app.vovodivs.offers;
export const selectCreditCardModalOpen = ({ app: { modals } }: RootState) => modals.vovodivs.isOpen;
