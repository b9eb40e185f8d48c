import { DateTime } from "luxon";
import { CRUISE_PHASES, FEATURE_STATES } from "#core/states";
import type { RootState } from "../RootState";
import { getBookingToBoard, getNextBooking, splitCruiseBookings } from "../rules/bookings";
import { isBeforeShorexCutoff, isInShorexCutoff } from "../rules/purchaseWindows";
import type { CruiseBooking } from "../types/account";
import { selectBoardingPass, selectParty, selectPrecruiseParty } from "./account";
import { selectFeatureFlags } from "./app";
import { createSelector, emptyRecord } from "./createSelector";
import { selectDayStart } from "./device";
import { selectIsOnCruise, selectIsSailing, selectUserFeatureState } from "./featureState";
import { selectShipDateTime, selectShipDayStart, selectShipTimeMillis } from "./ship";

export const selectCruiseBookings = (state: RootState) => state.account.cruiseBookings;

/** The current day on the ship, or on the device if the ship's time isn't known. */
export const selectToday = createSelector([selectShipDayStart, selectDayStart], (shipDay, deviceDay) => {
  if (shipDay) return shipDay;
  return deviceDay ? DateTime.fromMillis(deviceDay, { zone: "utc" }) : undefined;
});
export const selectBookingsByTime = createSelector([selectCruiseBookings, selectToday], (bookings, now) =>
  splitCruiseBookings(bookings, now),
);
/** Like `selectBookingsByTime`, but each voyage ends at disembarkation, even if a tour on land follows. */
export const selectBookingsByTimeDisembark = createSelector([selectCruiseBookings, selectToday], (bookings, now) =>
  splitCruiseBookings(bookings, now, { endsWithItinerary: false }),
);

/** The current booking, or the first future booking if there is none. Null if there is neither. */
export const selectNextBooking = createSelector([selectBookingsByTime], getNextBooking);
/**
 * The booking whose boarding pass the guest needs next. Each voyage ends at disembarkation, even if a tour on land
 * follows.
 */
export const selectNextBookingDisembark = createSelector([selectBookingsByTimeDisembark], getBookingToBoard);

/** The page's route parameters and location state, as returned by the hook `useRouteProps`. */
export interface RouteProps {
  match?: { params?: Record<string, string | undefined> };
  history?: { location?: { state?: unknown } };
}
export const selectBookingByRouteId = (state: RootState, props?: RouteProps): Partial<CruiseBooking> =>
  selectCruiseBookings(state).find(({ bookingNumber }) => bookingNumber === props?.match?.params?.bookingId) ??
  emptyRecord;

/**
 * Boarding passes of the next booking. Passes of an earlier booking stay in the state until the new ones arrive, so
 * filter them out.
 */
export const selectNextBoardingPasses = createSelector(
  [selectBoardingPass, selectNextBookingDisembark],
  (passes, booking) => {
    const next = booking?.bookingNumber.toUpperCase();
    return next ? passes.filter(({ bookingNumber }) => bookingNumber?.toUpperCase() === next) : passes;
  },
);

/**
 * Whether the guest is signed in, not on the ship, and has a cruise ahead. Stays true without a connection so that the
 * voyage's data stays visible and the guest can finish a booking.
 */
export function selectUserIsPreCruise(state: RootState) {
  const featureState = selectUserFeatureState(state);
  const booking = selectNextBooking(state);
  if (featureState === FEATURE_STATES.AUTHENTICATED) return !!booking;
  const isOfflineAndNotSailing = featureState === FEATURE_STATES.NO_NETWORK_AUTH && !selectIsSailing(state);
  return isOfflineAndNotSailing && !!booking && !booking.currentCruise;
}
export const selectActiveParty = (state: RootState) =>
  selectUserIsPreCruise(state) ? selectPrecruiseParty(state) : selectParty(state);

export function selectCruisePhase(state: RootState) {
  if (selectIsOnCruise(state)) return CRUISE_PHASES.ON_CRUISE;
  return selectNextBooking(state) ? CRUISE_PHASES.PRE_CRUISE : CRUISE_PHASES.NO_CRUISE;
}

/** Whether the rules for late excursion bookings apply, shortly before the voyage. */
export const selectIsInShorex72HourWindow = createSelector(
  [selectFeatureFlags, selectNextBooking, selectShipDateTime],
  (flags, booking, now) => !!flags.SHOREX_72_HOURS && isInShorexCutoff(booking?.sailDate, now),
);

/** Whether the guest can still make and cancel bookings before the voyage. */
export const selectIsInPreBookingWindow = createSelector(
  [selectUserIsPreCruise, selectNextBooking, selectIsInShorex72HourWindow, selectShipTimeMillis],
  (isPreCruise, booking, isInCutoff, shipTimeMillis) => {
    if (!isPreCruise || !booking?.sailDate) return false;
    // With the flag `SHOREX_72_HOURS`, the window stays open in the last 72 hours before the voyage (`isInCutoff`).
    return isInCutoff || isBeforeShorexCutoff(booking.sailDate, shipTimeMillis);
  },
);
