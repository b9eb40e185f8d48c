import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectTollardId } from "#state/selectors/account";
import { createSelector } from "#state/selectors/createSelector";
import type { FutureCruiseCredit } from "#state/types/account";

/**
 * Whether the guest's credits are known. Only members of the loyalty programme can have credits, so there is nothing to
 * load for other guests.
 */
export const selectAreCreditsKnown = (state: RootState) =>
  !selectTollardId(state) || Object.keys(state.account.futureCruiseCreditDeposit).length > 0;
const parseCreditDates = (credits?: FutureCruiseCredit[]) =>
  (credits ?? []).map(({ dateCreated, dateBookByExpiration, dateSailByExpiration, ...credit }) => ({
    ...credit,
    ...(dateCreated && { dateCreated: parseIsoUtc(dateCreated) }),
    ...(dateBookByExpiration && { dateBookByExpiration: parseIsoUtc(dateBookByExpiration) }),
    ...(dateSailByExpiration && { dateSailByExpiration: parseIsoUtc(dateSailByExpiration) }),
  }));
export const selectFutureCruiseCredits = createSelector(
  [(state: RootState) => state.account.futureCruiseCreditDeposit.futureCruiseCredits],
  parseCreditDates,
);
export const selectFutureCruiseDeposits = createSelector(
  [(state: RootState) => state.account.futureCruiseCreditDeposit.futureCruiseDeposits],
  parseCreditDates,
);
export const selectOnboardCredits = createSelector(
  [(state: RootState) => state.account.futureCruiseCreditDeposit.onboardCredits],
  parseCreditDates,
);
