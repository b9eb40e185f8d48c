import type { Action } from "@reduxjs/toolkit";
import { shipCodeForName, shipNameForCode } from "#core/shipNames";
import { parseDateUtc } from "#core/time";
import {
  getParty,
  getPrecruisePartyAction,
  updateUserData,
  verifyTokenAndRefetchUserData,
} from "#state/actions/account";
import { appStart, voyageChangeReset } from "#state/actions/app";
import { startScheduleRefresh } from "#state/actions/events";
import { refreshShip, updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { getBookingShipName, getNextBooking, splitCruiseBookings } from "#state/rules/bookings";
import {
  selectAuthToken,
  selectBookingVoyage,
  selectHasConnectedToShip,
  selectHasNewPrincipal,
  selectParty,
  selectPrecruiseParty,
} from "#state/selectors/account";
import { selectNextBooking, selectToday, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipCode } from "#state/selectors/ship";
import type { CruiseBooking, UserRecord } from "#state/types/account";
import { homepageActions } from "../home/reducers";

/** Whether the state contains data from a voyage, e.g. the party, which stays in the state until a reset. */
const hasStoredVoyageData = (state: RootState) =>
  !!selectNextBooking(state) ||
  selectHasConnectedToShip(state) ||
  [selectParty, selectPrecruiseParty, selectBookingVoyage].some((select) => select(state).length > 0);

/**
 * Whether the stored itinerary belongs to a previous voyage on the same ship. In that case, all other stored data is
 * outdated, too.
 */
function isItineraryFromPreviousVoyage(state: RootState) {
  const sailDate = parseDateUtc(selectNextBooking(state)?.sailDate);
  const days = selectItinerary(state);
  return selectUserIsPreCruise(state) && days.length > 0 && days.every(({ date }) => date < sailDate);
}

/** Returns the ship for the guest's next voyage if the ship or the voyage has changed. */
function findNewShip({ shipCode }: UserRecord, nextBooking: CruiseBooking | null, state: RootState) {
  // On the ship's network, `ship.code` may already have been updated, while the stored data still belongs to the ship
  // in `user.shipCode`. If no `user.shipCode` is stored, only `ship.code` counts.
  const previousShipCodes = [selectShipCode(state), state.account.user.shipCode ?? shipCode];
  if (shipCode && previousShipCodes.some((code) => code !== shipCode)) {
    return { code: shipCode, name: shipNameForCode(shipCode) };
  }
  // The user record names no other ship, so compare the next booking with the stored data.
  const name = getBookingShipName(nextBooking);
  if (!nextBooking || !name) return undefined;
  const isOtherShip = name !== getBookingShipName(selectNextBooking(state));
  const isOtherVoyage = isItineraryFromPreviousVoyage(state);
  return isOtherShip || isOtherVoyage ? { code: shipCodeForName(name) ?? nextBooking.shipCode, name } : undefined;
}

const syncRestarts = new WeakSet<Action>();
/** Whether this `appStart` was dispatched by `onBookingSyncSuccess`. If so, it must not start another sync. */
export const isSyncRestart = (action: Action) => syncRestarts.has(action);

/**
 * Returns the actions to dispatch after the bookings have been synced. If the guest's ship or voyage has changed, these
 * actions clear the previous voyage's data and load everything again for the same guest.
 */
export function onBookingSyncSuccess(user: UserRecord, state: RootState): Action[] {
  const nextBooking = getNextBooking(splitCruiseBookings(user.details?.bookings, selectToday(state)));
  const ship = findNewShip(user, nextBooking, state);
  // If there is no voyage data, don't reset, because a reset also closes the guest's current page.
  const hasVoyageEnded = !user.shipCode && !nextBooking && hasStoredVoyageData(state);
  if (!ship && !hasVoyageEnded) {
    // If the ship has given the guest a new id, load the schedule with it. The token check does this, too, but it
    // doesn't notice the new id if this sync has already stored it.
    return [updateUserData(user), ...(selectHasNewPrincipal(state, user) ? [startScheduleRefresh()] : [])];
  }
  const restart = appStart();
  syncRestarts.add(restart);
  return [
    // The reset below keeps the active ship.
    ...(ship ? [updateActiveShip(ship)] : []),
    voyageChangeReset(),
    verifyTokenAndRefetchUserData(selectAuthToken(state)),
    getParty(),
    getPrecruisePartyAction(),
    refreshShip(),
    restart,
    // The home page only requests this content when it opens, and it may already be open.
    homepageActions.getHomePageV2Content(),
    homepageActions.offerCarouselActions.getOffersCarousel(),
    homepageActions.cruise101Actions.getCruise101(),
    // The party requests above don't know these bookings yet. The party is requested again after
    // `verifyTokenAndRefetchUserData` has signed the guest in again.
    updateUserData(user),
  ];
}
