import type { RootState } from "#state/RootState";
import { selectUserEmbarkation } from "#state/selectors/account";
import { selectBookingsByTime } from "#state/selectors/bookings";
import { createSelector } from "#state/selectors/createSelector";
import { selectIsSailing } from "#state/selectors/featureState";
import { selectShipDate } from "#state/selectors/ship";

export const selectMyCruiseToken = (state: RootState) => state.account.user.myCruiseToken;
export const selectDigitalKeycard = (state: RootState) => state.account.digitalKeycard;
export const selectInvoice = (state: RootState) => state.account.invoice;
export const selectHasPastBooking = (state: RootState) => selectBookingsByTime(state).past.length > 0;

export const selectIsDisembarkationDay = createSelector(
  [selectIsSailing, selectUserEmbarkation, selectShipDate],
  (isSailing, dates, today) => isSailing && !!today && dates?.disembarkDate?.toISODate() === today,
);
