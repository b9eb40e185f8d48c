import type { RootState } from "./RootState";
import { selectShipDateTime } from "./selectors/ship";

/** For what is set on the phone's own clock: while the phone sleeps, the ship's time in the state stands still. */
export function getCurrentShipTime(state: RootState) {
  const { deviceTimeMillis = Date.now() } = state.ship.time;
  return selectShipDateTime(state)?.plus(Math.max(0, Date.now() - deviceTimeMillis)) ?? null;
}
