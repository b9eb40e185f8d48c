import { useEffect } from "react";
import { logApp } from "#core/loggers";
import { bridgeCore, getPlugin } from "./bridge";

interface ScreenBrightnessPlugin {
  setBrightness(options: { brightness: number }): Promise<void>;
  getBrightness(): Promise<{ brightness: number }>;
  setKeepScreenOn(options: { keepScreenOn: boolean }): Promise<unknown>;
}

const BRIGHTNESS_UNAVAILABLE = new Error("brightness settings unavailable");
/** Leaves the brightness to the phone. */
const SYSTEM_BRIGHTNESS = -1;

async function callBrightnessPlugin<Answer>(
  call: (plugin: ScreenBrightnessPlugin) => Promise<Answer>,
): Promise<Answer> {
  const plugin = getPlugin<ScreenBrightnessPlugin>("ScreenBrightness");
  try {
    if (plugin) return await call(plugin);
  } catch {
    // A phone that refuses counts as one that can't.
  }
  throw BRIGHTNESS_UNAVAILABLE;
}

/** From 0 to 1. */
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
  const level = bridgeCore.getPlatform() === "android" ? SYSTEM_BRIGHTNESS : initialBrightness;
  logApp("Restoring system brightness", level);
  await setScreenBrightness(level);
  await setKeepScreenOn(false);
}

/** How many components want it bright. */
let maxBrightnessUserCount = 0;
/** One change follows the other: the next barcode must not take the full brightness for the guest's own. */
let brightnessChangeQueue = Promise.resolve();
const queueBrightnessChange = (change: () => Promise<void>) => {
  brightnessChangeQueue = brightnessChangeQueue.then(change).catch((error) => logApp("Device brightness error", error));
};

/** For a component that shows a barcode: as bright as the screen gets, and always on, until the last one has gone. */
export function useMaxBrightness() {
  useEffect(() => {
    maxBrightnessUserCount += 1;
    if (maxBrightnessUserCount === 1) queueBrightnessChange(setMaxBrightness);
    return () => {
      maxBrightnessUserCount -= 1;
      if (maxBrightnessUserCount === 0) queueBrightnessChange(restoreBrightness);
    };
  }, []);
}
