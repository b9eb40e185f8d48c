import { getPlugin, type ListenerHandle, runPluginAction } from "./bridge";

const FIREBASE_PLUGINS = { ANALYTICS: "analytics", CRASHLYTICS: "crashlytics", MESSAGING: "messaging" } as const;

interface FirebasePlugins {
  analytics: {
    logEvent(options: { name: string; params: Record<string, unknown> }): Promise<void>;
    setUserId(options: { userId: string | null }): Promise<void>;
    setUserProperty(options: { key: string; value: string }): Promise<void>;
    setCurrentScreen(options: { screenName: string; screenClassOverride: string | null }): Promise<void>;
  };
  crashlytics: {
    crash(options: { message?: string }): Promise<void>;
    log(options: { message: string }): Promise<void>;
    recordException(options: { message: string }): Promise<void>;
    setUserId(options: { userId: string }): Promise<void>;
  };
  messaging: {
    requestPermissions(): Promise<{ receive: string }>;
    getToken(): Promise<{ token?: string }>;
    addListener(
      event: string,
      listener: (event: { notification: unknown }) => void,
    ): Promise<ListenerHandle> | ListenerHandle;
    subscribeToTopic(options: { topic: string }): Promise<void>;
    unsubscribeFromTopic(options: { topic: string }): Promise<void>;
    getDeliveredNotifications(): Promise<{ notifications?: unknown[] }>;
    removeDeliveredNotifications(options: { notifications: unknown[] }): Promise<void>;
  };
}

type FirebasePluginId = keyof FirebasePlugins;
const FIREBASE_PLUGIN_NAMES = { analytics: "Analytics", crashlytics: "Crashlytics", messaging: "Messaging" };

/** Returns the plugin with this id, or null if it isn't available, e.g. in a browser. */
const getFirebasePlugins = <Id extends FirebasePluginId>(id: Id): FirebasePlugins[Id] | null =>
  getPlugin<FirebasePlugins[Id]>(`Firebase${FIREBASE_PLUGIN_NAMES[id]}`) ?? null;

/** Resolves with the plugin's response, or with `fallback` if the plugin isn't available or the call fails. */
async function callFirebasePlugin<Id extends FirebasePluginId, Result, Fallback>(
  id: Id,
  call: (plugin: FirebasePlugins[Id]) => Promise<Result>,
  { fallback, failureMessage }: { fallback: Fallback; failureMessage: string },
): Promise<Result | Fallback> {
  const plugin = getFirebasePlugins(id);
  if (!plugin) {
    console.debug(`Firebase ${FIREBASE_PLUGIN_NAMES[id]} plugin not available`);
    return fallback;
  }
  try {
    return await call(plugin);
  } catch (error) {
    console.error(failureMessage, error);
    return fallback;
  }
}

const runFirebaseAction = <Id extends FirebasePluginId>(
  id: Id,
  failureMessage: string,
  call: (plugin: FirebasePlugins[Id]) => unknown,
) =>
  callFirebasePlugin(
    id,
    async (plugin) => {
      await call(plugin);
      return true;
    },
    { fallback: false, failureMessage },
  );

const isNonEmptyString = (value: unknown) => typeof value === "string" && value !== "";

/** Logs an error about an empty or non-string value. Such values crash the plugins, so they aren't passed on. */
function logInvalidValue(message: string) {
  console.error(message);
  return false;
}

/**
 * Analytics, crash reports and push messages on the phone. In a browser, calls return false, null or an empty list.
 * Failures are logged, except those of `setUserId` and `setCrashlyticsUserId`.
 */
export const firebasePlugins = {
  FIREBASE_PLUGINS,
  getFirebasePlugins,
  isAvailable: (id: FirebasePluginId) => !!getFirebasePlugins(id),

  async crash(options: { message?: string } = {}) {
    console.log("Crashlytics plugin:", getFirebasePlugins("crashlytics"));
    await runFirebaseAction("crashlytics", "Failed to trigger crash:", (plugin) => plugin.crash(options));
  },
  logError: async (message: string) =>
    isNonEmptyString(message)
      ? runFirebaseAction("crashlytics", "Failed to log error to Crashlytics:", (plugin) =>
          plugin.recordException({ message }),
        )
      : logInvalidValue("Firebase Crashlytics: Invalid error message"),
  logMessage: async (message: string) =>
    isNonEmptyString(message)
      ? runFirebaseAction("crashlytics", "Failed to log message to Crashlytics:", (plugin) => plugin.log({ message }))
      : logInvalidValue("Firebase Crashlytics: Invalid message"),
  setCrashlyticsUserId: (userId: string) =>
    runPluginAction("FirebaseCrashlytics", (plugin: FirebasePlugins["crashlytics"]) => plugin.setUserId({ userId })),

  logEvent: async (name: string, params: Record<string, unknown> = {}) =>
    isNonEmptyString(name)
      ? runFirebaseAction("analytics", "Failed to log Firebase event:", (plugin) => plugin.logEvent({ name, params }))
      : logInvalidValue("Firebase Analytics: Invalid event name"),
  setUserId: (userId: string | null) =>
    runPluginAction("FirebaseAnalytics", (plugin: FirebasePlugins["analytics"]) => plugin.setUserId({ userId })),
  async setUserProperty(key: string, value: string) {
    if (!isNonEmptyString(key)) return logInvalidValue("Firebase Analytics: Invalid property key");
    if (!isNonEmptyString(value)) return logInvalidValue("Firebase Analytics: Invalid property value");
    return runFirebaseAction("analytics", "Failed to set user property:", (plugin) =>
      plugin.setUserProperty({ key, value }),
    );
  },
  setScreenName: (screenName: string, screenClassOverride: string | null = null) =>
    runFirebaseAction("analytics", "Failed to set screen property:", (plugin) =>
      plugin.setCurrentScreen({ screenName, screenClassOverride }),
    ),

  getToken: () =>
    callFirebasePlugin("messaging", async (plugin) => (await plugin.getToken()).token || null, {
      fallback: null,
      failureMessage: "Failed to get FCM token:",
    }),
  async addMessageListener(event: string, listener: (event: { notification: unknown }) => void) {
    await runFirebaseAction("messaging", "Failed to add Firebase message listener:", (plugin) =>
      plugin.addListener(event, listener),
    );
  },
  subscribeToTopic: (options: { topic: string }) =>
    runFirebaseAction("messaging", "Failed to subscribe to topic:", (plugin) => plugin.subscribeToTopic(options)),
  unsubscribeFromTopic: (options: { topic: string }) =>
    runFirebaseAction("messaging", "Failed to unsubscribe from topic:", (plugin) =>
      plugin.unsubscribeFromTopic(options),
    ),
  getDeliveredNotifications: () =>
    callFirebasePlugin("messaging", async (plugin) => (await plugin.getDeliveredNotifications()).notifications ?? [], {
      fallback: [],
      failureMessage: "Failed to get delivered notifications:",
    }),
  removeDeliveredNotifications: (options: { notifications: unknown[] }) =>
    runFirebaseAction("messaging", "Failed to remove delivered notifications:", (plugin) =>
      plugin.removeDeliveredNotifications(options),
    ),
};
