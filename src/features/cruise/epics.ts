import { concatMap, distinctUntilChanged, filter, map, pairwise } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { fetchBookingVoyageAction, getPrecruisePartyAction } from "#state/actions/account";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { getNextBooking, splitCruiseBookings } from "#state/rules/bookings";
import { selectCruiseBookings, selectToday } from "#state/selectors/bookings";
import { calls as bookingCalls } from "./bookings/api";
import { calls as homeCalls } from "./home/api";
import { calls as itineraryCalls } from "./itinerary/api";
import { dressCodeEpics } from "./itinerary/dressCodeEpics";

/**
 * Loads the next voyage's data when another voyage becomes the next one, because the guest's bookings have changed. If
 * both voyages are on the same ship, the state isn't reset, so the previous voyage's days, guests and purchases would
 * stay.
 */
const loadNextVoyageEpic: AppEpic = (_action$, state$) =>
  state$.pipe(
    map(selectCruiseBookings),
    distinctUntilChanged(),
    pairwise(),
    // Split both lists by today's date, so that only a changed booking counts, not the end of a voyage. When a voyage
    // ends, the next booking sync resets the state.
    map((lists) => lists.map((list) => getNextBooking(splitCruiseBookings(list, selectToday(state$.value))))),
    filter(([previous, next]) => !!previous && !!next && previous.bookingNumber !== next.bookingNumber),
    concatMap(() => [
      getPreCruiseItineraryAction(),
      fetchBookingVoyageAction(),
      getPrecruisePartyAction(),
      fetchPurchasesAction(),
    ]),
  );

export const epics: readonly AppEpic[] = [
  ...bookingCalls,
  ...itineraryCalls,
  ...homeCalls,
  ...dressCodeEpics,
  loadNextVoyageEpic,
];
