import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { appResume, appStart } from "#state/actions/app";
import {
  getXDiningAvailabilityAction,
  refreshRestaurantAvailability,
  refreshRestaurantsAction,
} from "#state/actions/dining";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { refreshCruiseItinerary, refreshShip, updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags, selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipCode, selectShipDayStart } from "#state/selectors/ship";
import type { ContentResults } from "#state/types/content";
import type { PreCruiseTableAvailability, ShipTableAvailability } from "#state/types/venues";
import {
  getWineList,
  getXDiningAvailabilitySuccess,
  populateMenus,
  populateRestaurants,
  populateShipsForRestaurant,
  updateRestaurantAvailability,
  updateRestaurantAvailabilityPreCruiseSuccess,
  updateShipsForRestaurant,
} from "./actions";
import { diningAndDrinksActions, wineListActions } from "./reducers";

const isShipKnown = (_action: Action, state: RootState) => !!selectShipCode(state);

// Restaurants, menus and wines

/**
 * The store only contains the data of the last ship. If the guest's ship changes and soon changes back, load the first
 * ship's data again. This happens on board when a guest signs in who has only booked a later voyage on another ship.
 */
const lastShipOnlyThrottle = { lastPathOnly: true };
const shipContentOptions = { delayWhen: isShipKnown, throttle: lastShipOnlyThrottle };

/** Loads the restaurants on the guest's ship. */
const refreshRestaurants = createContentEpic({
  name: "refreshRestaurants",
  triggeringActions: [refreshRestaurantsAction, updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ type: "location", query: `name:${selectShipCode(state)}` }),
  options: shipContentOptions,
  waitingIdentifier: refreshRestaurantsAction.type,
  successActionCreator: ({ results }: ContentResults) => populateRestaurants(results[0]),
});

/** Loads all restaurants for guests without a ship. */
const offShipRestaurants = createContentEpic({
  name: "offShipRestaurants",
  triggeringActions: [refreshRestaurantsAction, refreshCruiseItinerary, updateActiveShip],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "dining" }),
  options: { filter: (action, state) => !isShipKnown(action, state) },
  // `RestaurantPlaceholderPage` also waits for this name, although it belongs to the calls for available tables.
  waitingIdentifier: refreshRestaurantAvailability.type,
  // A late response must not replace the restaurants on the guest's ship.
  successActionCreator: ({ results }: ContentResults, state) =>
    selectShipCode(state) ? null : populateRestaurants(results, true),
});

const refreshMenus = createContentEpic({
  name: "refreshMenus",
  triggeringActions: [populateRestaurants],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ root: selectShipCode(state) ?? undefined, type: "menu" }),
  options: shipContentOptions,
  successActionCreator: ({ results }: ContentResults) => populateMenus(results),
});

/** Loads the list of ships that have this restaurant. */
const shipsForRestaurantEpic = createContentEpic({
  name: "shipsForRestaurantEpic",
  triggeringActions: [updateShipsForRestaurant],
  contentPath: ({ payload: { restaurant } }, _state, { anchorSearch }) =>
    anchorSearch({ type: "location", query: `(references(content/${brandAssetFolder}/dining/${restaurant}))` }),
  successActionCreator: ({ results }: ContentResults, _state, { payload: { restaurant } }) =>
    populateShipsForRestaurant(restaurant, results),
});

const { ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH, NO_NETWORK_AUTH } = FEATURE_STATES;

/** Whether to load the dining page of the guest's ship instead of the default page. */
function hasShipDiningPage(state: RootState) {
  const featureState = selectUserFeatureState(state);
  // Guests in the states `ON_SHIP_NO_MATCH` and `ON_SHIP_UNAUTH` are on board, but the app may not have their booking.
  return !!selectNextBooking(state) || featureState === ON_SHIP_NO_MATCH || featureState === ON_SHIP_UNAUTH;
}
const fetchDiningAndDrinks = createContentEpic({
  name: "fetchDiningAndDrinks",
  triggeringActions: [appResume, appStart, diningAndDrinksActions.fetchDiningAndDrinks, updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) => {
    const ship = hasShipDiningPage(state) ? selectShipCode(state)?.toLowerCase() : undefined;
    return anchorSearch({ type: "dininganddrinks", query: `id:${ship ?? "default"},data.active:true` });
  },
  options: {
    filter: (_action, state) => selectUserFeatureState(state) !== NO_NETWORK_AUTH,
    delayWhen: (_action, state) => !selectIsWaitingForAny(state, ["SHIP_IDENTITY_REFRESH"]),
    throttle: lastShipOnlyThrottle,
  },
  waitingIdentifier: diningAndDrinksActions.fetchDiningAndDrinks.type,
  successActionCreator: ({ results }: ContentResults) => diningAndDrinksActions.fetchDiningAndDrinksSuccess(results),
});

const fetchWineList = createContentEpic({
  name: "fetchWineList",
  triggeringActions: [getWineList, updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ root: selectShipCode(state) ?? undefined, type: "wine", query: "data.active:true" }),
  options: {
    ...shipContentOptions,
    filter: (_action, state) => selectNetworkState(state) === NETWORK_STATES.SHIP,
  },
  waitingIdentifier: getWineList.type,
  successActionCreator: ({ results }: { results: Parameters<typeof wineListActions.updateWineList>[0] }) =>
    wineListActions.updateWineList(results),
});

// Available tables

/**
 * Throttle that ends when a request fails. Otherwise, the guest would read that no times are available, and couldn't
 * try again.
 */
const halfMinuteThrottle = { throttleUrlTime: TIME_CONSTANTS.THIRTY_SECONDS_MS };

/** Whether to request the available tables. When the guest returns to the app, only dining pages need them. */
const shouldRefreshAvailability = ({ type }: Action, { router }: RootState) =>
  type !== appResume.type || !!router.location?.pathname.includes("/dining");

/**
 * Whether the ship uses "x-dining", a service that reports the size of each available table. Other ships have a service
 * that only reports the number of available seats. The QMR brand's ships have neither.
 */
const isXDiningShip = (state: RootState) => !!selectFeatureFlags(state).X_DINING;

const getRestaurantAvailability = createApiEpic({
  name: "getRestaurantAvailability",
  triggeringActions: [refreshRestaurantAvailability, refreshShip],
  apiPath: "/dining/v1.0.0/catalog",
  options: {
    // Before the voyage, the response would replace the tables that the guest can book.
    filter: (_action, state) => FLEET_CODE !== "QMR" && !isXDiningShip(state) && !selectUserIsPreCruise(state),
    throttle: halfMinuteThrottle,
    delayWhen: isShipKnown,
  },
  waitingIdentifier: refreshRestaurantAvailability.type,
  successActionCreator: (reply: ShipTableAvailability) => updateRestaurantAvailability(reply),
});

function hasCruiseDaysLeft(state: RootState) {
  const lastDay = selectItineraryShipDays(state).at(-1)?.date;
  return !!lastDay && lastDay >= (selectShipDayStart(state) ?? DateTime.utc().startOf("day"));
}
const getXDiningAvailability = createApiEpic({
  name: "getXDiningAvailability",
  triggeringActions: [getXDiningAvailabilityAction, refreshRestaurantAvailability, refreshShip, appResume],
  apiPath: (action, state) => {
    const { startDate, endDate } = getXDiningAvailabilityAction.match(action) ? action.payload : {};
    const days = selectItineraryShipDays(state).map(({ date }) => date.toFormat("yyyyMMdd"));
    const [first, last] = startDate && endDate ? [startDate, endDate] : [days[0], days.at(-1)];
    return fillPath("/dining/v2.0.0/summary/startDate/:first/endDate/:last", { first, last });
  },
  options: {
    filter: (action, state) =>
      FLEET_CODE !== "QMR" &&
      selectNetworkState(state) === NETWORK_STATES.SHIP &&
      selectIsSailing(state) &&
      hasCruiseDaysLeft(state) &&
      isXDiningShip(state) &&
      shouldRefreshAvailability(action, state),
    throttle: halfMinuteThrottle,
  },
  waitingIdentifier: getXDiningAvailabilityAction.type,
  successActionCreator: (reply: ShipTableAvailability) => getXDiningAvailabilitySuccess(reply),
});

const getRestaurantAvailabilityPreCruise = createApiEpic({
  name: "getRestaurantAvailabilityPreCruise",
  triggeringActions: [refreshRestaurantAvailability, appResume],
  apiPath: (_action, state) =>
    fillPath("/dining/v1.0.0/availability/companyCode/:fleet/bookingNumber/:bookingNumber/guestId/:guestId", {
      fleet: FLEET_CODE,
      bookingNumber: selectNextBooking(state)?.bookingNumber,
      guestId: selectCurrentUser(state)?.userID,
    }),
  options: {
    filter: (action, state) =>
      !!selectNextBooking(state) &&
      !!selectCurrentUser(state) &&
      !selectIsSailing(state) &&
      shouldRefreshAvailability(action, state),
    throttle: halfMinuteThrottle,
    delayWhen: (_action, state) => !selectIsWaitingForAny(state, [getPreCruiseItineraryAction.type]),
  },
  waitingIdentifier: refreshRestaurantAvailability.type,
  successActionCreator: (reply: PreCruiseTableAvailability[]) => updateRestaurantAvailabilityPreCruiseSuccess(reply),
});

export const calls = [
  refreshRestaurants,
  offShipRestaurants,
  refreshMenus,
  shipsForRestaurantEpic,
  fetchDiningAndDrinks,
  fetchWineList,
  getRestaurantAvailability,
  getXDiningAvailability,
  getRestaurantAvailabilityPreCruise,
];
