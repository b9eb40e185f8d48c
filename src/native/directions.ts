import { useCallback, useEffect, useState } from "react";
import { appLauncherPlugin } from "./appLauncher";
import { bridgeCore, isNativePlatform } from "./bridge";

export const DIRECTIONS_APP = {
  UBER: "uber",
  LYFT: "lyft",
  GOOGLE_MAPS: "google_maps",
  APPLE_MAPS: "apple_maps",
} as const;
export type DirectionsAppType = (typeof DIRECTIONS_APP)[keyof typeof DIRECTIONS_APP];

interface DirectionsAppConfig {
  name: string;
  /** The app's URL scheme. On iOS, this is used to check whether the app is installed. */
  iosScheme: string;
  androidPackage?: string;
  /** Returns the link that opens the app with directions. `destination` must be percent-encoded. */
  urlFor(destination: string): string;
}

export interface DirectionsApp {
  type: DirectionsAppType;
  name: string;
  config: DirectionsAppConfig;
  isAvailable?: boolean;
}

/** Navigation apps, in the order shown to the guest. */
const DIRECTIONS_APPS: Record<DirectionsAppType, DirectionsAppConfig> = {
  uber: {
    name: "Uber",
    iosScheme: "uber://",
    androidPackage: "com.ubercab",
    urlFor: (destination) => `uber://?action=setPickup&pickup=my_location&dropoff[formatted_address]=${destination}`,
  },
  lyft: {
    name: "Lyft",
    iosScheme: "lyft://",
    androidPackage: "me.lyft.android",
    urlFor: (destination) => `lyft://ridetype?id=lyft&destination[address]=${destination}`,
  },
  google_maps: {
    name: "Google Maps",
    iosScheme: "comgooglemaps://",
    androidPackage: "com.google.android.apps.maps",
    urlFor: (destination) =>
      bridgeCore.getPlatform() === "ios"
        ? `comgooglemaps://?q=${destination}`
        : `https://www.google.com/maps/search/?api=1&query=${destination}`,
  },
  apple_maps: {
    name: "Apple Maps",
    iosScheme: "maps://",
    urlFor: (destination) => `https://maps.apple.com/?q=${destination}`,
  },
};

const isRunningOnPhone = () => isNativePlatform() && bridgeCore.getPlatform() !== "web";

async function isAppInstalled(type: DirectionsAppType) {
  const { iosScheme, androidPackage } = DIRECTIONS_APPS[type];
  if (!appLauncherPlugin.isAvailable()) return false;
  const url = { ios: iosScheme, android: androidPackage }[String(bridgeCore.getPlatform())];
  return !!url && (await appLauncherPlugin.canOpenUrl({ url })).value;
}

/** Returns the installed apps that can show directions. In a browser, that is only Google Maps. */
export async function getAvailableDirectionsApps(): Promise<DirectionsApp[]> {
  const types = Object.values(DIRECTIONS_APP);
  const toDirectionsApp = (type: DirectionsAppType) => ({
    type,
    name: DIRECTIONS_APPS[type].name,
    config: DIRECTIONS_APPS[type],
  });
  if (!isRunningOnPhone()) return [toDirectionsApp(DIRECTIONS_APP.GOOGLE_MAPS)];
  const apps = await Promise.all(
    types.map(async (type) => ({ ...toDirectionsApp(type), isAvailable: await isAppInstalled(type) })),
  );
  return apps.filter(({ isAvailable }) => isAvailable);
}

interface OpenDirectionsResult {
  success: boolean;
  error?: string;
}

/** Opens directions to a place in a navigation app. */
export async function openDirections(type: DirectionsAppType, destination: string): Promise<OpenDirectionsResult> {
  if (!destination) {
    console.warn("Invalid location provided");
    return { success: false, error: "Failed to build URL" };
  }
  const url = DIRECTIONS_APPS[type].urlFor(encodeURIComponent(destination));
  if (!isRunningOnPhone()) {
    if (type !== DIRECTIONS_APP.GOOGLE_MAPS) return { success: false, error: "Only Google Maps is available on web" };
    window.open(url, "_blank");
    return { success: true };
  }
  if (!appLauncherPlugin.isAvailable()) return { success: false, error: "AppLauncher plugin not available" };
  try {
    const { completed } = await appLauncherPlugin.openUrl({ url });
    return completed ? { success: true } : { success: false, error: "Failed to open app" };
  } catch (error) {
    console.error("Error opening directions app:", error);
    return { success: false, error: (error as Error).message || "Unknown error" };
  }
}

/** Returns the installed apps that can show directions to a place, and a function that opens one of them. */
export function useDirectionApps(destination?: string) {
  const [loaded, setLoaded] = useState<{ destination?: string; apps: DirectionsApp[] }>({ apps: [] });

  useEffect(() => {
    if (!destination) return;
    let isCurrent = true;
    getAvailableDirectionsApps().then((apps) => isCurrent && setLoaded({ destination, apps }));
    return () => {
      isCurrent = false;
    };
  }, [destination]);

  const openInApp = useCallback(
    async (type: DirectionsAppType): Promise<OpenDirectionsResult> =>
      destination ? openDirections(type, destination) : { success: false, error: "No location provided" },
    [destination],
  );
  const hasLoaded = !!destination && loaded.destination === destination;
  return { availableApps: hasLoaded ? loaded.apps : [], isLoading: !!destination && !hasLoaded, openInApp };
}
