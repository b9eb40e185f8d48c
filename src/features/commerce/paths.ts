import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";
import type { RootState } from "#state/RootState";
import { selectNextBooking } from "#state/selectors/bookings";

/** Returns the path parameters for the shop's API calls. Carts and purchases belong to a booking. */
const getBookingPathParams = (state: RootState) => ({
  companyCode: FLEET_CODE,
  bookingNumber: selectNextBooking(state)?.bookingNumber,
});

export const getAddToCartPath = (state: RootState) =>
  fillPath(
    "/shopping/v1.0.0/companyCode/:companyCode/cart/addItems/bookingNumber/:bookingNumber",
    getBookingPathParams(state),
  );

export const getCartPath = (state: RootState) =>
  fillPath("/shopping/v1.0.0/companyCode/:companyCode/cart/bookingNumber/:bookingNumber", getBookingPathParams(state));

export const getRemoveFromCartPath = (state: RootState, itemIds: string) =>
  fillPath(
    "/shopping/v1.0.0/companyCode/:companyCode/cart/removeItems/bookingNumber/:bookingNumber/?itemIds=:itemIds",
    { ...getBookingPathParams(state), itemIds },
  );

export const getPurchasesPath = (state: RootState) =>
  fillPath(
    "/shopping/v1.0.0/companyCode/:companyCode/purchases/bookingNumber/:bookingNumber",
    getBookingPathParams(state),
  );
