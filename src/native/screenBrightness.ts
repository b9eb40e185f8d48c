import { useEffect } from "react";
import { logApp } from "#core/loggers";
import { bridgeCore, getPlugin } from "./bridge";

interface ScreenBrightnessPlugin {
  setBrightness(options: { brightness: number }): Promise<void>;
  getBrightness(): Promise<{ brightness: number }>;
  setKeepScreenOn(options: { keepScreenOn: boolean }): Promise<unknown>;
}

const BRIGHTNESS_UNAVAILABLE = new Error("brightness settings unavailable");
/** Lets the phone choose the brightness. */
const SYSTEM_BRIGHTNESS = -1;

async function callBrightnessPlugin<Result>(
  call: (plugin: ScreenBrightnessPlugin) => Promise<Result>,
): Promise<Result> {
  const plugin = getPlugin<ScreenBrightnessPlugin>("ScreenBrightness");
  try {
    if (plugin) return await call(plugin);
  } catch {
    // Treat a failed call like a missing plugin.
  }
  throw BRIGHTNESS_UNAVAILABLE;
}

/** Sets the brightness of the screen, from 0 to 1. */
export const setScreenBrightness = (brightness: number) =>
  callBrightnessPlugin((plugin) => plugin.setBrightness({ brightness }));
export const getScreenBrightness = async () =>
  (await callBrightnessPlugin((plugin) => plugin.getBrightness())).brightness;
export const setKeepScreenOn = (keepScreenOn: boolean) =>
  callBrightnessPlugin((plugin) => plugin.setKeepScreenOn({ keepScreenOn }));

let initialBrightness = SYSTEM_BRIGHTNESS;

async function setMaxBrightness() {
  initialBrightness = SYSTEM_BRIGHTNESS;
  initialBrightness = await getScreenBrightness();
  logApp("Device brightness", initialBrightness);
  await setScreenBrightness(1);
  await setKeepScreenOn(true);
}

async function restoreBrightness() {
  // Only Android can return to the phone's own setting. On an iPhone, restore the previous brightness.
  const level = bridgeCore.getPlatform() === "android" ? SYSTEM_BRIGHTNESS : initialBrightness;
  logApp("Restoring system brightness", level);
  await setScreenBrightness(level);
  await setKeepScreenOn(false);
}

/** Number of mounted components that need a bright screen. */
let maxBrightnessUserCount = 0;
/**
 * Runs brightness changes one after another. Otherwise, the next barcode page could mistake full brightness for the
 * guest's own setting.
 */
let brightnessChangeQueue = Promise.resolve();
const queueBrightnessChange = (change: () => Promise<void>) => {
  brightnessChangeQueue = brightnessChangeQueue.then(change).catch((error) => logApp("Device brightness error", error));
};

/**
 * Sets the screen to full brightness and keeps it on while the component shows a barcode. The previous brightness
 * returns when the last such component unmounts.
 */
export function useMaxBrightness() {
  useEffect(() => {
    maxBrightnessUserCount += 1;
    if (maxBrightnessUserCount === 1) queueBrightnessChange(setMaxBrightness);
    // After being locked, an iPhone returns to the guest's own brightness.
    const brightenAgain = () => queueBrightnessChange(() => setScreenBrightness(1));
    document.addEventListener("resume", brightenAgain);
    return () => {
      document.removeEventListener("resume", brightenAgain);
      maxBrightnessUserCount -= 1;
      if (maxBrightnessUserCount === 0) queueBrightnessChange(restoreBrightness);
    };
  }, []);
}
