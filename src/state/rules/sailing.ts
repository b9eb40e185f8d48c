import type { DateTime } from "luxon";
import { FEATURE_STATES, type FeatureState, NETWORK_STATES, type NetworkState } from "#core/states";
import type { ShipTime } from "../types/ship";

/**
 * Returns the ship's local time in milliseconds. Formatted as UTC, it shows the time on the ship's clock. Returns
 * undefined if the ship's time isn't known.
 */
export function getShipLocalMillis({ shipTimeMillis, shipTimeZoneOffset }: ShipTime = {}) {
  if (!shipTimeMillis || shipTimeZoneOffset === undefined || Number.isNaN(Number(shipTimeZoneOffset))) return undefined;
  return shipTimeMillis + Number(shipTimeZoneOffset);
}

interface VoyageDates {
  embarkDate?: DateTime;
  disembarkDate?: DateTime;
}

/**
 * Whether the guest is on a voyage. This is always true on the ship's network. Otherwise, compares the ship's local
 * time with the first and last day of the voyage.
 */
export function isSailing(network: NetworkState | null, shipMillis?: number, dates?: VoyageDates) {
  if (network === NETWORK_STATES.SHIP) return true;
  if (!shipMillis || !dates?.embarkDate || !dates.disembarkDate) return false;
  return (
    dates.embarkDate.startOf("day").toMillis() <= shipMillis && shipMillis < dates.disembarkDate.endOf("day").toMillis()
  );
}

interface FeatureStateInput {
  network: NetworkState | null;
  hasToken: boolean;
  /** Whether the signed-in guest has been matched to a passenger on a voyage. */
  hasPrincipal: boolean;
  isSailing: boolean;
  hasConnectedToShip: boolean;
  invalidAuthTokenDetected: boolean;
}

/**
 * Returns the guest's feature state, which determines the available screens and requests. For the meaning of each
 * state, see `FEATURE_STATES`. The order of the conditions matters.
 */
export function getFeatureState({
  network,
  hasToken,
  hasPrincipal,
  isSailing,
  hasConnectedToShip,
  invalidAuthTokenDetected,
}: FeatureStateInput): FeatureState {
  const isOnShip = network === NETWORK_STATES.SHIP;
  const isOnCloud = network === NETWORK_STATES.CLOUD;
  if (hasPrincipal) {
    if (isOnCloud && isSailing && !hasConnectedToShip) return FEATURE_STATES.PRE_BOARDING;
    if (isOnShip && isSailing) return FEATURE_STATES.ON_SHIP_AUTH;
    if (!isOnShip && !isOnCloud) return FEATURE_STATES.NO_NETWORK_AUTH;
    if (hasConnectedToShip && isSailing) return FEATURE_STATES.OFF_SHIP_AUTH;
  } else if (isOnShip) {
    return hasToken && !invalidAuthTokenDetected ? FEATURE_STATES.ON_SHIP_NO_MATCH : FEATURE_STATES.ON_SHIP_UNAUTH;
  }
  return hasToken ? FEATURE_STATES.AUTHENTICATED : FEATURE_STATES.UNAUTHENTICATED;
}

const ON_CRUISE_STATES: readonly FeatureState[] = [
  FEATURE_STATES.ON_SHIP_UNAUTH,
  FEATURE_STATES.ON_SHIP_NO_MATCH,
  FEATURE_STATES.ON_SHIP_AUTH,
  FEATURE_STATES.OFF_SHIP_AUTH,
];
export const isOnCruise = (featureState: FeatureState) => ON_CRUISE_STATES.includes(featureState);
