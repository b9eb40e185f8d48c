import { useCallback, useEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { logApp } from "#core/loggers";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsSailing } from "#state/selectors/featureState";

export const CONNECTION_BANNER_STATES = {
  CLOSED: "CLOSED",
  CONNECTED_CLOUD: "CONNECTED_CLOUD",
  CONNECTED_SHIP: "CONNECTED_SHIP",
  /** The device has no connection. */
  OFFLINE: "OFFLINE",
  /** The guest is on a voyage, but the device is connected to the internet instead of the ship's network. */
  NO_CONNECTION: "NO_CONNECTION",
} as const;
export type ConnectionBannerState = keyof typeof CONNECTION_BANNER_STATES;

const { THIRTY_SECONDS_MS, TWO_SECONDS_MS } = TIME_CONSTANTS;
const isConnected = (state: ConnectionBannerState) => state === "CONNECTED_CLOUD" || state === "CONNECTED_SHIP";

/**
 * Decides which connection banner to show. When the connection is lost, waits for half a minute first, because most
 * connections are restored by then. A restored connection is only announced if a banner is already open, or if the
 * device has just joined the ship's network.
 */
export function useConnectionBanner() {
  const network = useSelector(selectNetworkState);
  const isSailing = useSelector(selectIsSailing);
  const previousNetwork = useRef<NetworkState | null>(null);
  const openTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [state, setState] = useState<ConnectionBannerState>("CLOSED");

  useEffect(() => {
    const previous = previousNetwork.current;
    logApp("NETWORK updated", network, previous);
    if (!network || network === NETWORK_STATES.PENDING) return;
    // If the device is still offline after another check, keep the timer that started when the connection was lost.
    if (network === NETWORK_STATES.OFFLINE && previous === network) return;
    previousNetwork.current = network;
    clearTimeout(openTimer.current);
    const openBannerAfter = (delayMs: number, nextState: ConnectionBannerState, timerName: string) => {
      openTimer.current = setTimeout(() => {
        logApp(`${timerName} timer expired, display connection banner`);
        setState(nextState);
      }, delayMs);
    };

    if (network === NETWORK_STATES.OFFLINE) {
      logApp("Went offline, start timer");
      openBannerAfter(THIRTY_SECONDS_MS, "OFFLINE", "Offline");
    } else if (network === NETWORK_STATES.SHIP) {
      logApp("SHIP Online");
      const isNewConnection = previous !== NETWORK_STATES.SHIP;
      setState((current) => (current === "CLOSED" && !isNewConnection ? "CLOSED" : "CONNECTED_SHIP"));
    } else if (isSailing) {
      logApp("Should be on SHIP network, start timer");
      openBannerAfter(previous === NETWORK_STATES.OFFLINE ? 0 : THIRTY_SECONDS_MS, "NO_CONNECTION", "SHIP connection");
    } else {
      logApp("CLOUD Online");
      setState((current) => (current === "CLOSED" ? "CLOSED" : "CONNECTED_CLOUD"));
    }
  }, [network, isSailing]);

  useEffect(() => () => clearTimeout(openTimer.current), []);

  const close = useCallback((reason: string) => {
    logApp("Closed connection banner", reason);
    setState("CLOSED");
  }, []);

  useEffect(() => {
    if (!isConnected(state)) return;
    const hideTimer = setTimeout(close, TWO_SECONDS_MS, "timeout");
    return () => clearTimeout(hideTimer);
  }, [state, close]);

  return { state, close };
}
