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

/** Asks whether the guest wants push messages. The epics send the token to the servers. */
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

/** What only a phone does: push messages, reminders from the guest's schedule, waking up in the background. */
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

  // Once more when the ship's clock comes.
  useEffect(() => {
    if (isNativePlatform() && hasShipTime) store.dispatch(startScheduleRefresh());
  }, [store, hasShipTime]);
}
