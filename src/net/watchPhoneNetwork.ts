import { logNetwork } from "#core/loggers";
import type { ConnectionType } from "#core/states";
import { getPlugin } from "#native/bridge";
import type { NetworkApi } from "./NetworkApi";

interface ConnectionStatus {
  connected: boolean;
  connectionType: ConnectionType;
}
interface NetworkPlugin {
  getStatus(): Promise<ConnectionStatus>;
  addListener(event: "networkStatusChange", listener: (status: ConnectionStatus) => void): unknown;
}

/** Reports the phone's connection to the API client, now and after each change. */
export function watchPhoneNetwork({ nowOnline, nowOffline }: NetworkApi) {
  const reportStatus = ({ connected, connectionType }: ConnectionStatus) =>
    connected ? nowOnline(connectionType) : nowOffline(connectionType);
  const watchNetworkPlugin = () => {
    const plugin = getPlugin<NetworkPlugin>("Network");
    plugin?.addListener("networkStatusChange", reportStatus);
    // If the status isn't available, the first request starts a network check.
    plugin?.getStatus().then(reportStatus, (error) => logNetwork("Failed to read the phone's connection", error));
    return !!plugin;
  };

  // At startup, the plugin may not be available yet, or "deviceready" may already have fired. Try now, and if that
  // fails, wait for the event.
  if (watchNetworkPlugin()) return;
  document.addEventListener("deviceready", () => {
    if (!watchNetworkPlugin()) logNetwork("Network plugin not found");
  });
}
