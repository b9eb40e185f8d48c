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
  // If the server returns no time, keep the ship's clock running.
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

/**
 * Returns how many minutes the ship's clock is behind. This is usually one, but more after the phone has slept or the
 * app was closed.
 */
function getMissedMinutes({ deviceTimeMillis }: ShipTime) {
  const minutes = deviceTimeMillis === undefined ? 1 : toWholeMinutes(Date.now()) - toWholeMinutes(deviceTimeMillis);
  // The difference is negative if the device's clock was set back.
  return minutes < 0 ? 1 : minutes;
}

/** Advances the ship's clock whenever the device's clock reaches a full minute. */
const shipTimeTickEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(updateShipTime.type, appStart.type, resetStateOnVersionChange.type, appResume.type),
    switchMap(({ type }) => {
      const ticks$ = timer(ONE_MINUTE_MS - (Date.now() % ONE_MINUTE_MS), ONE_MINUTE_MS);
      return type === updateShipTime.type ? ticks$ : ticks$.pipe(startWith(0));
    }),
    map(() => state$.value.ship.time),
    filter((time) => time.shipTimeMillis !== undefined && getMissedMinutes(time) > 0),
    // After an app update, several of these actions are dispatched in a row. Add the missed minutes only once.
    distinctUntilChanged(),
    map((time) => incrementShipTime(getMissedMinutes(time) * ONE_MINUTE_MS)),
  );

/** Loads the ship's data when the device joins the ship's network. */
const shipNetworkReachedEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(updateNetworkState.match),
    map(({ payload }) => payload === NETWORK_STATES.SHIP),
    pairwise(),
    filter(([wasOnShip, isOnShip]) => !wasOnShip && isOnShip),
    map(() => refreshShip()),
  );

/**
 * Reloads the guest's data if the cloud returns a different ship than the one in the guest's next booking. In that
 * case, the stored bookings are outdated.
 */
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
