import type { RootState } from "./RootState";
import { selectShipDateTime } from "./selectors/ship";

/**
 * Returns the ship's current time. The time in the state isn't updated while the app is suspended, so add the time that
 * has passed on the device since the last update.
 */
export function getCurrentShipTime(state: RootState) {
  const { deviceTimeMillis = Date.now() } = state.ship.time;
  return selectShipDateTime(state)?.plus(Math.max(0, Date.now() - deviceTimeMillis)) ?? null;
}
