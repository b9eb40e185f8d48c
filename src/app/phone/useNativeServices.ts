import { useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { logApp } from "#core/loggers";
import { getPlugin, isNativePlatform } from "#native/bridge";
import { firebasePlugins } from "#native/firebasePlugins";
import { startScheduleRefresh } from "#state/actions/events";
import { selectShipDateTime } from "#state/selectors/ship";
import type { AppStore } from "../store/configureAppStore";
import { initBackgroundFetch } from "./initBackgroundFetch";

interface PermissionPlugin {
  requestPermissions(): Promise<{ receive: string }>;
}

/** Asks the guest to allow push messages. Epics then send the push token to the servers. */
async function requestPushPermission() {
  const plugin = getPlugin<PermissionPlugin>("FirebaseMessaging");
  if (!plugin) return;
  try {
    await firebasePlugins.addMessageListener("tokenReceived", () => logApp("FCM token refreshed"));
    const { receive } = await plugin.requestPermissions();
    if (receive === "granted" && (await firebasePlugins.getToken())) logApp("FCM token obtained");
  } catch (error) {
    console.error("Error during Firebase Messaging setup:", error);
  }
}

/** Starts the services that only phones have: push messages, schedule reminders and the background sync. */
export function useNativeServices() {
  const store = useStore() as AppStore;
  const hasShipTime = !!useSelector(selectShipDateTime);

  useEffect(() => {
    requestPushPermission();
    initBackgroundFetch(store).catch((error) => logApp("background fetch configure failed", error));
  }, [store]);

  useEffect(() => {
    if (isNativePlatform()) store.dispatch(startScheduleRefresh());
  }, [store]);

  // Refresh the schedule again when the ship's time becomes known.
  useEffect(() => {
    if (isNativePlatform() && hasShipTime) store.dispatch(startScheduleRefresh());
  }, [store, hasShipTime]);
}
