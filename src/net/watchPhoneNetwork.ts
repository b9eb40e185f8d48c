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

/** Tells the API client what the phone knows of its connection, now and at each change. */
export function watchPhoneNetwork({ nowOnline, nowOffline }: NetworkApi) {
  const apply = ({ connected, connectionType }: ConnectionStatus) =>
    connected ? nowOnline(connectionType) : nowOffline(connectionType);
  const watchNetworkPlugin = () => {
    const plugin = getPlugin<NetworkPlugin>("Network");
    plugin?.addListener("networkStatusChange", apply);
    // Without an answer the first request has the network checked.
    plugin?.getStatus().then(apply, (error) => logNetwork("The phone doesn't tell its connection", error));
    return !!plugin;
  };

  // Start-up may run before the phone is ready, or after its one event.
  if (watchNetworkPlugin()) return;
  document.addEventListener("deviceready", () => {
    if (!watchNetworkPlugin()) logNetwork("Network plugin not found");
  });
}
