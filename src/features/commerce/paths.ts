import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";
import type { RootState } from "#state/RootState";
import { selectNextBooking } from "#state/selectors/bookings";

/** What is sold before a voyage is kept with its booking. */
const ofBooking = (state: RootState) => ({
  companyCode: FLEET_CODE,
  bookingNumber: selectNextBooking(state)?.bookingNumber,
});

export const additionPath = (state: RootState) =>
  fillPath("/shopping/v1.0.0/companyCode/:companyCode/cart/addItems/bookingNumber/:bookingNumber", ofBooking(state));

export const cartPath = (state: RootState) =>
  fillPath("/shopping/v1.0.0/companyCode/:companyCode/cart/bookingNumber/:bookingNumber", ofBooking(state));

export const removalPath = (state: RootState, itemIds: string) =>
  fillPath(
    "/shopping/v1.0.0/companyCode/:companyCode/cart/removeItems/bookingNumber/:bookingNumber/?itemIds=:itemIds",
    { ...ofBooking(state), itemIds },
  );

export const purchasesPath = (state: RootState) =>
  fillPath("/shopping/v1.0.0/companyCode/:companyCode/purchases/bookingNumber/:bookingNumber", ofBooking(state));
