import type { DateTime } from "luxon";
import { anchorAssetUrl } from "#core/contentUrls";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { NETWORK_STATES } from "#core/states";
import { stringHash } from "#core/text";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectParty, selectPrincipal } from "#state/selectors/account";
import {
  selectNetworkState,
  selectShorexFallbackImages,
  selectShorexImageSources,
  selectShorexPendingReservation,
} from "#state/selectors/app";
import type { RouteProps } from "#state/selectors/bookings";
import { createSelector, emptyRecord, perArgumentCacheOptions } from "#state/selectors/createSelector";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectItineraryFromToday, selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectUserShorex } from "#state/selectors/schedule";
import type { ExcursionItem } from "#state/types/account";
import type { Excursion, ExcursionDeparture } from "#state/types/excursions";
import { isUserBookedOnDeparture } from "./booking/bookingRules";
import { selectShorexSelectedIndex } from "./catalogue/selectors";

interface DepartureTimes {
  dateDprt: DateTime;
  /** Date-time in ship time. */
  timeDprt?: DateTime;
}

/** Excursion whose departure has date-times instead of strings. */
export interface DatedExcursion extends Omit<Excursion, "departure"> {
  departure: Omit<ExcursionDeparture, keyof DepartureTimes> & DepartureTimes;
}

function normalizeDepartureTimes(departure: ExcursionDeparture): DatedExcursion["departure"] {
  const { dateDprt, timeDprt } = departure;
  return {
    ...departure,
    dateDprt: parseIsoUtc(dateDprt),
    timeDprt: timeDprt ? parseIsoUtc(`${dateDprt}T${timeDprt}`) : undefined,
  };
}

const normalizeExcursionDeparture = (excursion: Excursion): DatedExcursion => ({
  ...excursion,
  departure: normalizeDepartureTimes(excursion.departure),
});

type ExcursionsByDeparture = Record<string, DatedExcursion>;

/**
 * Returns the excursions by date. Once the voyage has begun, leaves out excursions that were loaded before it. Their
 * ids and prices are outdated, so they can't be booked. A day with only such excursions counts as not loaded.
 */
const selectUpToDateShorex = createSelector(
  [(state: RootState) => state.cruise.allCruiseShorex, selectIsOnVoyage],
  (days, isOnVoyage) => {
    if (!isOnVoyage) return days;
    return Object.fromEntries(
      Object.entries(days).flatMap(([date, day]) => {
        const currentExcursions = Object.entries(day).filter(([, { isPreCruise }]) => !isPreCruise);
        return currentExcursions.length || !Object.keys(day).length
          ? [[date, Object.fromEntries(currentExcursions)]]
          : [];
      }),
    );
  },
);

/** Like `selectUpToDateShorex`, but with date-times instead of strings. */
const selectAllCruiseShorex = createSelector(
  [selectUpToDateShorex],
  (days): Record<string, ExcursionsByDeparture> =>
    Object.fromEntries(
      Object.entries(days).map(([date, day]) => [
        date,
        Object.fromEntries(Object.entries(day).map(([id, excursion]) => [id, normalizeExcursionDeparture(excursion)])),
      ]),
    ),
);

const getRouteDepartureId = (props: RouteProps) => props.match?.params?.departureID ?? "";

/**
 * Returns the excursion for the page's URL. If the location state doesn't contain a date, uses the last day with this
 * departure.
 */
export function selectExcursionForRoute(state: RootState, props: RouteProps): DatedExcursion | undefined {
  const days = selectAllCruiseShorex(state);
  const id = getRouteDepartureId(props);
  const { date = "" } = (props.history?.location?.state ?? {}) as { date?: string };
  return (
    days[date]?.[id] ??
    Object.values(days).reduce<DatedExcursion | undefined>((found, day) => day[id] ?? found, undefined)
  );
}

/**
 * Returns the party's excursions: those in the schedule, those booked since the schedule was loaded, and pending ones.
 * On the ship's network, pending ones are left out, because the schedule shows which of them were confirmed.
 */
export const selectPartyShorex = createSelector(
  [
    (state: RootState) => state.account.schedule.SHOREX,
    (state: RootState) => state.app.shorex.reservations.justBooked,
    (state: RootState) => state.account.tickets,
    (state: RootState) => selectNetworkState(state) === NETWORK_STATES.SHIP,
  ],
  (booked, justBooked = [], tickets, isOnShip): readonly ExcursionItem[] => {
    const pendingTickets = isOnShip ? [] : tickets.filter(({ type }) => type === SCHEDULE_FILTERS.EXCURSIONS);
    return [...booked, ...justBooked, ...pendingTickets.map(({ request }) => request ?? emptyRecord)];
  },
);

/** Whether the last requested excursion is in the schedule for all guests who were selected. */
export function selectIsPendingShorexBooked(state: RootState) {
  const { departureID = 0, selectedGuests = [] } = selectShorexPendingReservation(state) ?? {};
  const isGuestBooked = ({ userId }: { userId: number }) =>
    isUserBookedOnDeparture(departureID, String(userId), state.account.schedule.SHOREX);
  return selectedGuests.length > 0 && selectedGuests.every(isGuestBooked);
}

/**
 * Returns the ids of the departures that the guest can't book any more. If an excursion has one price for the whole
 * party, nobody can book it again after one member has.
 */
export const selectBookedDepartureIds = createSelector(
  [selectPartyShorex, selectUserShorex, selectPrincipal, (state: RootState) => state.cruise.allCruiseShorex],
  (partyExcursions, ownExcursions, principal = "", days) => {
    const hasPartyPrice = (id = "") =>
      Object.values(days).some((day) => day[id]?.pricingImpactors?.priceIsPerEquipment);
    const bookedItems = partyExcursions.filter(
      ({ bookedUsers = [], idTourDprt }) =>
        bookedUsers.includes(principal) || (!!bookedUsers.length && hasPartyPrice(String(idTourDprt))),
    );
    return [...ownExcursions, ...bookedItems].map(({ idTourDprt }) => String(idTourDprt));
  },
);

const selectSelectedShorexDay = (state: RootState) => selectItineraryFromToday(state)[selectShorexSelectedIndex(state)];

export const selectShorexSelectedDate = (state: RootState) =>
  (selectSelectedShorexDay(state) ?? selectItineraryFromToday(state)[0])?.date.toISODate() ?? null;

export const selectHasShorexForSelectedDate = (state: RootState) =>
  !!selectUpToDateShorex(state)[selectShorexSelectedDate(state) ?? ""];

/**
 * Returns the selected day's excursions in chronological order. If the whole party is booked on an excursion, the guest
 * can remove it instead of booking it.
 */
export const selectDisplayShorex = createSelector(
  [selectAllCruiseShorex, selectShorexSelectedDate, selectUserShorex, selectParty],
  (days, date, booked, party) => {
    const excursions: ExcursionsByDeparture = days[date ?? ""] ?? {};
    return Object.values(excursions)
      .map((excursion) => {
        const isWholePartyBooked = booked.some(
          ({ idTourDprt, bookedUsers }) =>
            String(idTourDprt) === String(excursion.departure.idTourDprt) && bookedUsers?.length === party.length,
        );
        return {
          ...excursion,
          context: { ...excursion.context, ...(isWholePartyBooked && { remove: true, purchase: false }) },
        };
      })
      .sort(makeComparator(({ departure }) => departure.timeDprt));
  },
);

type DepartureDateAndPort = Pick<DatedExcursion["departure"], "dateDprt" | "portCode">;

/** Returns the itinerary entry for a departure's port. A day with two ports has two entries with different times. */
export function selectDepartureItineraryDay(state: RootState, { dateDprt, portCode }: DepartureDateAndPort) {
  const entries = selectItineraryShipDays(state).filter(({ date }) => date.hasSame(dateDprt, "day"));
  return entries.find((entry) => entry.portCode === portCode) ?? entries[0];
}

/** Ports where excursions are taxed. */
const TAXED_PORTS = ["CLM", "SEA", "PA8"];
export const selectPortIsTaxed = (state: RootState, departure: DepartureDateAndPort) =>
  TAXED_PORTS.includes(selectDepartureItineraryDay(state, departure)?.portCode ?? "");

/**
 * Returns the URLs of a tour's picture and of a fallback picture. A tour always gets the same fallback. While
 * `isAwaited` is true, the app doesn't know yet whether the tour has its own picture, so don't load the fallback.
 */
export const selectShorexImage = createSelector(
  // `selectNetworkState` is an input because the content service has different URLs on board and ashore.
  [
    selectShorexImageSources,
    selectShorexFallbackImages,
    selectNetworkState,
    (_state: RootState, nbrTour = "") => nbrTour,
  ],
  (sources, fallbacks, _network, nbrTour) => ({
    src: anchorAssetUrl(sources[nbrTour]),
    fallbackSource: anchorAssetUrl(fallbacks[stringHash(nbrTour) % fallbacks.length]),
    isAwaited: !!nbrTour && sources[nbrTour] === undefined,
  }),
  perArgumentCacheOptions,
);
