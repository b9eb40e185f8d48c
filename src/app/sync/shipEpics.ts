import { ofType } from "redux-observable";
import {
  distinctUntilChanged,
  filter,
  interval,
  map,
  pairwise,
  startWith,
  switchMap,
  takeUntil,
  throttleTime,
  timer,
} from "rxjs";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess, logoutComplete, refreshUserData } from "#state/actions/account";
import { appResume, appStart, resetStateOnVersionChange } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import {
  refreshShip,
  shipInfoActions,
  shipTimeActions,
  startRefreshShipTime,
  stopUpdatingShipTime,
  updateActiveShip,
} from "#state/actions/ship";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectShipCode } from "#state/selectors/ship";
import type { ShipTime } from "#state/types/ship";

const { FIFTEEN_MINUTES_MS, ONE_MINUTE_MS } = TIME_CONSTANTS;
const { incrementShipTime, updateShipTime } = shipTimeActions;

const refreshShipIdentity = createApiEpic({
  name: "refreshShipIdentity",
  triggeringActions: [appStart, loginSuccess, logoutComplete, refreshShip],
  apiPath: "/shipinfo/v1.0.0/ship",
  waitingIdentifier: "SHIP_IDENTITY_REFRESH",
  successActionCreator: updateActiveShip,
});

const refreshShipTimeEpic = createApiEpic({
  name: "refreshShipTimeEpic",
  triggeringActions: [updateActiveShip, startRefreshShipTime],
  apiPath: "/shipinfo/v1.0.0/shipDateTime",
  waitingIdentifier: WAITING_FOR.SHIPTIME_REFRESH,
  // A server that doesn't know it mustn't stop the clock.
  successActionCreator: (time: ShipTime) =>
    time.shipTimeMillis ? updateShipTime({ ...time, deviceTimeMillis: Date.now() }) : null,
});

const getShipInfo = createApiEpic({
  name: "getShipInfo",
  triggeringActions: [updateActiveShip, startRefreshShipTime],
  apiPath: "/shipinfo/v1.0.0/shipInfo",
  waitingIdentifier: WAITING_FOR.SHIPINFO,
  successActionCreator: shipInfoActions.updateInfo,
});

const shipTimeRefreshLoopEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(updateShipTime.match),
    switchMap(() => interval(FIFTEEN_MINUTES_MS).pipe(takeUntil(action$.pipe(filter(stopUpdatingShipTime.match))))),
    map(() => startRefreshShipTime()),
  );

const toWholeMinutes = (millis: number) => Math.floor(millis / ONE_MINUTE_MS);

/** How far the ship's clock is behind: a minute at each tick, more after a sleep or while the app was closed. */
function getMissedMinutes({ deviceTimeMillis }: ShipTime) {
  const minutes = deviceTimeMillis === undefined ? 1 : toWholeMinutes(Date.now()) - toWholeMinutes(deviceTimeMillis);
  return minutes < 0 ? 1 : minutes;
}

/** Puts the ship's clock forward with each whole minute of the device. */
const shipTimeTickEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(updateShipTime.type, appStart.type, resetStateOnVersionChange.type, appResume.type),
    switchMap(({ type }) => {
      const ticks$ = timer(ONE_MINUTE_MS - (Date.now() % ONE_MINUTE_MS), ONE_MINUTE_MS);
      return type === updateShipTime.type ? ticks$ : ticks$.pipe(startWith(0));
    }),
    map(() => state$.value.ship.time),
    filter((time) => time.shipTimeMillis !== undefined && getMissedMinutes(time) > 0),
    // A new version starts several times at once: the same minutes count once.
    distinctUntilChanged(),
    map((time) => incrementShipTime(getMissedMinutes(time) * ONE_MINUTE_MS)),
  );

/** The guest comes on board. */
const shipNetworkReachedEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(updateNetworkState.match),
    map(({ payload }) => payload === NETWORK_STATES.SHIP),
    pairwise(),
    filter(([wasOnShip, isOnShip]) => !wasOnShip && isOnShip),
    map(() => refreshShip()),
  );

/** Ashore the cloud names a ship; if the guest has booked another one, the bookings here are old. */
const bookingShipMismatchEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(updateActiveShip.type, updateNetworkState.type),
    filter(() => {
      const state = state$.value;
      const bookedShip = selectNextBooking(state)?.shipCode;
      const ship = selectShipCode(state);
      return selectNetworkState(state) === NETWORK_STATES.CLOUD && !!bookedShip && !!ship && bookedShip !== ship;
    }),
    throttleTime(FIFTEEN_MINUTES_MS),
    map(() => refreshUserData()),
  );

export const epics = [
  refreshShipIdentity,
  refreshShipTimeEpic,
  getShipInfo,
  shipTimeRefreshLoopEpic,
  shipTimeTickEpic,
  shipNetworkReachedEpic,
  bookingShipMismatchEpic,
];
