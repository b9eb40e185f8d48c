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
import { refreshShip, updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { getNextBooking, splitCruiseBookings } from "#state/rules/bookings";
import {
  selectAuthToken,
  selectBookingVoyage,
  selectHasConnectedToShip,
  selectParty,
  selectPrecruiseParty,
} from "#state/selectors/account";
import { selectNextBooking, selectToday, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipCode } from "#state/selectors/ship";
import type { CruiseBooking, UserRecord } from "#state/types/account";
import { homepageActions } from "../home/reducers";

/** Whether the state holds anything of a voyage: its people, for one, stay until a reset. */
const hasStoredVoyageData = (state: RootState) =>
  !!selectNextBooking(state) ||
  selectHasConnectedToShip(state) ||
  [selectParty, selectPrecruiseParty, selectBookingVoyage].some((select) => select(state).length > 0);

/** Between two voyages on one ship: the days, and all else that is stored, are those of the first. */
function isItineraryFromPreviousVoyage(state: RootState) {
  const sailDate = parseDateUtc(selectNextBooking(state)?.sailDate);
  const days = selectItinerary(state);
  return selectUserIsPreCruise(state) && days.length > 0 && days.every(({ date }) => date < sailDate);
}

const getBookingShipName = (booking: CruiseBooking | null) => booking?.shipName || shipNameForCode(booking?.shipCode);

/** Returns the ship of the guest's next voyage, if the ship or the voyage has changed. */
function findNewShip({ shipCode }: UserRecord, nextBooking: CruiseBooking | null, state: RootState) {
  // The ship's network may have updated `ship.code` already, while the stored data still belongs to the ship in the user data.
  const previousShipCodes = [selectShipCode(state), state.account.user.shipCode ?? shipCode];
  if (shipCode && previousShipCodes.some((code) => code !== shipCode)) {
    return { code: shipCode, name: shipNameForCode(shipCode) };
  }
  const name = getBookingShipName(nextBooking);
  if (!nextBooking || !name) return undefined;
  const isOtherShip = name !== getBookingShipName(selectNextBooking(state));
  const isOtherVoyage = isItineraryFromPreviousVoyage(state);
  return isOtherShip || isOtherVoyage ? { code: shipCodeForName(name) ?? nextBooking.shipCode, name } : undefined;
}

const syncRestarts = new WeakSet<Action>();
/** Whether this start is the end of a sync, which needs no other one. */
export const isSyncRestart = (action: Action) => syncRestarts.has(action);

/** Another ship or voyage: what belonged to the old one goes, and the app begins anew with the same guest. */
export function onBookingSyncSuccess(user: UserRecord, state: RootState): Action[] {
  const nextBooking = getNextBooking(splitCruiseBookings(user.details?.bookings, selectToday(state)));
  const ship = findNewShip(user, nextBooking, state);
  // Without data of a voyage, a reset would only take the current page from the guest.
  const hasVoyageEnded = !user.shipCode && !nextBooking && hasStoredVoyageData(state);
  if (!ship && !hasVoyageEnded) return [updateUserData(user)];
  const restart = appStart();
  syncRestarts.add(restart);
  return [
    ...(ship ? [updateActiveShip(ship)] : []),
    voyageChangeReset(),
    verifyTokenAndRefetchUserData(selectAuthToken(state)),
    getParty(),
    getPrecruisePartyAction(),
    refreshShip(),
    restart,
    // The home page, which may be open, asks for these only when it opens.
    homepageActions.getHomePageV2Content(),
    homepageActions.offerCarouselActions.getOffersCarousel(),
    homepageActions.cruise101Actions.getCruise101(),
    updateUserData(user),
  ];
}
