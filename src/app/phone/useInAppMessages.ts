import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { logApp } from "#core/loggers";
import { getPlugin, type ListenerHandle, runPluginAction } from "#native/bridge";
import { selectShipLocalMillis } from "#state/selectors/ship";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { getDestinationIfTapped } from "./getDestinationIfTapped";
import type { PluginPayload } from "./payloadFields";

interface MessagesPlugin {
  addListener?(
    event: "onReceive" | "onActive",
    listener: (event?: PluginPayload) => void,
  ): Promise<ListenerHandle> | ListenerHandle;
  setServerOffset(options: { offset: number }): void;
}

/**
 * Connects the app to the phone's messaging service. Follows the links of tapped messages, and sends the ship's time to
 * the service.
 */
export function useInAppMessages() {
  const followLink = useLinkHandler();
  const followLinkRef = useRef(followLink);
  followLinkRef.current = followLink;
  const shipMillis = useSelector(selectShipLocalMillis);

  useEffect(() => {
    const plugin = getPlugin<MessagesPlugin>("Messages");
    if (!plugin?.addListener) {
      logApp("messages plugin missing addListener API; skipping listener registration");
      return;
    }
    const onReceive = (payload: PluginPayload = {}) => {
      const destination = getDestinationIfTapped(payload);
      if (!destination) return;
      logApp("message clicked");
      followLinkRef.current(destination, "/");
    };
    const listenerHandles = Promise.all([
      plugin.addListener("onReceive", onReceive),
      plugin.addListener("onActive", (event) => logApp("messages service active status", event)),
    ]).catch((error) => {
      logApp("Error registering Messages listeners", error);
      return [];
    });
    return () => {
      listenerHandles
        .then((registered) => Promise.all(registered.map((handle) => handle?.remove())))
        .catch((error) => logApp("Error removing Messages listener", error));
    };
  }, []);

  useEffect(() => {
    const offset = shipMillis ? shipMillis - Date.now() : 0;
    runPluginAction("Messages", (plugin: MessagesPlugin) => plugin.setServerOffset({ offset }));
  }, [shipMillis]);
}
