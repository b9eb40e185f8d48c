import { Blob as NodeBlob } from "node:buffer";
import { renderHook } from "@testing-library/react";
import { firstValueFrom } from "rxjs";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import phoneScript from "../../simulator/phone.js?raw";
import { appPlugin } from "./appPlugin";
import { updateBadge } from "./badge";
import { biometricsApi } from "./biometrics";
import { bridgeCore } from "./bridge";
import { cameraPlugin } from "./cameraPlugin";
import { diagnosticPlugin } from "./diagnosticPlugin";
import { getAvailableDirectionsApps, openDirections } from "./directions";
import { createFileStore } from "./files/createFileStore";
import { filesystem } from "./files/filesystem";
import { openFile } from "./files/openFile";
import { firebasePlugins } from "./firebasePlugins";
import { hourFormatPlugin } from "./hourFormatPlugin";
import { keyboardPlugin } from "./keyboardPlugin";
import { applyNotificationChanges } from "./notifications/applyNotificationChanges";
import {
  cancelLocalNotification,
  canDisplayNotifications,
  getLocalNotifications,
  localNotificationsPlugin,
} from "./notifications/localNotifications";
import { scheduleLocalNotification } from "./notifications/scheduleLocalNotification";
import { openInAppBrowserUrl, openUrlOnArrival } from "./openInAppBrowserUrl";
import { openNativeSettings } from "./openNativeSettings";
import { CAMERA_PERMISSION_MESSAGE, scanBarcode } from "./scanBarcode";
import { setKeepScreenOn, setScreenBrightness, useMaxBrightness } from "./screenBrightness";
import { statusBar } from "./statusBar";

interface Phone {
  calls: { plugin: string; method: string; options?: Record<string, unknown> }[];
  emit(plugin: string, event: string, payload?: unknown): void;
  answer(plugin: string, method: string, value: unknown): void;
}
type PhonePage = Window & { phone: Phone; phonePlatform: string };

/** Adds the simulated phone to the page. */
function simulatePhone(platform: "ios" | "android") {
  const page = window as unknown as PhonePage;
  page.phonePlatform = platform;
  new Function(phoneScript)();
  return page.phone;
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000, toFake: ["Date", "setTimeout", "clearTimeout"] });
  for (const method of ["warn", "error", "debug", "log"] as const) vi.spyOn(console, method).mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  localStorage.clear();
  delete window.Capacitor;
});

test.each<[string, () => unknown, unknown]>([
  ["bridge", () => bridgeCore.getPlatform(), false],
  ["app", () => appPlugin.getInfo(), false],
  ["keyboard", () => keyboardPlugin.hide(), false],
  ["status bar", () => statusBar.getInfo(), null],
  ["notifications", () => getLocalNotifications(), []],
  ["permission to notify", () => canDisplayNotifications(), false],
  ["push token", () => firebasePlugins.getToken(), null],
  ["crash report", () => firebasePlugins.logError("x"), false],
  ["files", () => filesystem.readFile("x", "DATA"), false],
  ["diagnostics", () => diagnosticPlugin.getSystemFontSize(), false],
  ["clock", () => hourFormatPlugin.is24Hour(), false],
  ["camera", () => cameraPlugin.getPhoto(), null],
])("returns a fallback value in a browser, where the plugin is missing: %s", async (_name, callPlugin, fallback) => {
  expect(await callPlugin()).toEqual(fallback);
});

test.each<[string, () => Promise<unknown>, string]>([
  ["biometrics", () => firstValueFrom(biometricsApi.isAvailable()), "biometrics unavailable"],
  ["scanner", () => scanBarcode(), "barcode scanner unavailable"],
  ["brightness", () => setScreenBrightness(1), "brightness settings unavailable"],
])("rejects a call in a browser, where the plugin is missing: %s", async (_name, callPlugin, message) => {
  await expect(callPlugin()).rejects.toThrow(message);
});

test.each<[() => unknown, string, object?]>([
  [() => updateBadge(3), "Badge.set", { count: 3 }],
  [() => updateBadge(0), "Badge.clear"],
  [() => keyboardPlugin.setScroll(true), "Keyboard.setScroll", { isDisabled: true }],
  [() => keyboardPlugin.setAccessoryBarVisible(false), "Keyboard.setAccessoryBarVisible", { isVisible: false }],
  [() => statusBar.hide("FADE"), "StatusBar.hide", { animation: "FADE" }],
  [() => statusBar.setOverlaysWebView(true), "StatusBar.setOverlaysWebView", { overlay: true }],
  [() => firebasePlugins.logError("fault"), "FirebaseCrashlytics.recordException", { message: "fault" }],
  [
    () => firebasePlugins.setScreenName("home"),
    "FirebaseAnalytics.setCurrentScreen",
    { screenName: "home", screenClassOverride: null },
  ],
  [() => firebasePlugins.subscribeToTopic({ topic: "TEST" }), "FirebaseMessaging.subscribeToTopic", { topic: "TEST" }],
  [() => setKeepScreenOn(true), "ScreenBrightness.setKeepScreenOn", { keepScreenOn: true }],
  [
    () => openNativeSettings("SETTINGS"),
    "NativeSettings.open",
    { optionAndroid: "application_details", optionIOS: "app" },
  ],
  [
    () => cameraPlugin.getPhoto({ quality: 50 }),
    "Camera.getPhoto",
    { quality: 50, allowEditing: false, resultType: "uri", source: "CAMERA", saveToGallery: false },
  ],
])("%s calls the phone's plugin method %s", async (callPlugin, call, options) => {
  const phone = simulatePhone("ios");
  // The simulated camera draws its photo on a canvas, which jsdom doesn't support.
  phone.answer("Camera", "getPhoto", {});
  await callPlugin();
  const [plugin, method] = call.split(".");
  expect(phone.calls).toEqual([{ plugin, method, options }]);
});

test.each([
  ["a barcode in view", () => ({ ScanResult: "QP-4711" }), { text: "QP-4711" }],
  ["a guest who cancels the scan", () => Promise.reject(new Error("the process was cancelled.")), { cancelled: true }],
  ["nothing", () => ({ ScanResult: "" }), { cancelled: true }],
  ["a camera without permission", () => Promise.reject(new Error("no camera access")), CAMERA_PERMISSION_MESSAGE],
])("handles the result of a barcode scan: %s", async (_name, response, expected) => {
  const phone = simulatePhone("ios");
  phone.answer("CapacitorBarcodeScanner", "scanBarcode", response);
  expect(await scanBarcode({ hint: "QR_CODE" }).catch((error) => error)).toEqual(expected);
  expect(phone.calls[0]?.options).toMatchObject({ hint: 0, cameraDirection: 1, scanOrientation: 1 });
});

test.each([
  ["ios", 0.5],
  ["android", -1],
] as const)("keeps the screen bright until the last barcode closes: %s", async (platform, before) => {
  const phone = simulatePhone(platform);
  const first = renderHook(useMaxBrightness);
  await vi.advanceTimersByTimeAsync(0);
  const second = renderHook(useMaxBrightness);
  first.unmount();
  // The phone was locked for a moment.
  phone.emit("App", "resume");
  await vi.advanceTimersByTimeAsync(0);
  second.unmount();
  // The next page shows a barcode, too.
  renderHook(useMaxBrightness).unmount();
  await vi.advanceTimersByTimeAsync(0);
  const levels = phone.calls
    .filter(({ method }) => method === "setBrightness")
    .map(({ options }) => options?.brightness);
  expect(levels).toEqual([1, 1, before, 1, before]);
  expect(phone.calls.at(-1)?.options).toEqual({ keepScreenOn: false });
});

// jsdom's `Blob` has no method to read its content, so use Node's `Blob`.
test.each(["on the phone", "in a browser"])("reads a saved file %s", async (where) => {
  if (where === "on the phone") simulatePhone("ios");
  const files = createFileStore();
  await files.save("notes.txt", new NodeBlob(["Deck 5, €3"]) as Blob);
  expect(await files.read("notes.txt")).toBe("Deck 5, €3");
});

test.each([
  ["https://example.com/a", true],
  ["/photos", true],
  [" javascript:alert(1)", false],
  ["JavaScript:alert(1)", false],
  ["data:text/html,x", false],
  ["file:///etc/hosts", false],
  ["example.com", false],
  ["https://", false],
  ["https:///account?appToken=x", false],
  ["", false],
])("opens only safe URLs in the browser: %j, %s", (url, isOpened) => {
  const opened = { opener: window } as unknown as Window;
  const open = vi.spyOn(window, "open").mockReturnValue(opened);
  openInAppBrowserUrl(url);
  expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  expect(opened.opener).toBe(isOpened ? null : window);
});

test("replaces the page if the browser blocks a new window", () => {
  vi.spyOn(window, "open").mockReturnValue(null);
  expect(openUrlOnArrival("/#news")).toBe(false);
  expect(location.hash).toBe("#news");
  expect(openUrlOnArrival("javascript:alert(1)")).toBe(true);

  // The app's own browser never returns a window.
  simulatePhone("ios");
  expect(openUrlOnArrival("/#map")).toBe(true);
  expect(location.hash).toBe("#news");
});

test("returns a stored secret only after verifying the guest's fingerprint", async () => {
  const phone = simulatePhone("ios");
  const finger = vi.spyOn(window, "confirm").mockReturnValue(true);
  const ask = firstValueFrom;
  expect(await ask(biometricsApi.didFingerprintDatabaseChange())).toBe(false);
  await ask(biometricsApi.saveKey("login", "secret"));
  expect(await ask(biometricsApi.hasKey("login"))).toBe(true);
  expect(await ask(biometricsApi.verifyKey("login", "Sign in"))).toBe("secret");

  finger.mockReturnValue(false);
  await expect(ask(biometricsApi.verifyKey("login", "Sign in"))).rejects.toThrow("cancelled");
  phone.answer("BiometricAuth", "checkBiometry", { isAvailable: true, biometryType: 9 });
  expect(await ask(biometricsApi.didFingerprintDatabaseChange())).toBe(true);
  expect(await ask(biometricsApi.didFingerprintDatabaseChange())).toBe(false);
});

test("stores secrets even if the native shell only has the plugins' internal methods", async () => {
  simulatePhone("android");
  const storedSecrets: Record<string, string> = {};
  const internalAuthenticate = vi.fn();
  Object.assign(window.Capacitor?.Plugins ?? {}, {
    BiometricAuthNative: { internalAuthenticate },
    SecureStorage: {
      internalSetItem: async ({ prefixedKey, data }: Record<"prefixedKey" | "data", string>) => {
        storedSecrets[prefixedKey] = data;
      },
      internalGetItem: async ({ prefixedKey }: { prefixedKey: string }) => ({
        data: storedSecrets[prefixedKey] ?? null,
      }),
    },
  });
  expect(await firstValueFrom(biometricsApi.hasKey("login"))).toBe(false);
  await firstValueFrom(biometricsApi.saveKey("login", "secret"));
  expect(await firstValueFrom(biometricsApi.verifyKey("login", "Sign in"))).toBe("secret");
  expect(internalAuthenticate).toHaveBeenLastCalledWith({ reason: "Sign in", allowDeviceCredential: true });
});

test("shows a notification at its scheduled time", async () => {
  const phone = simulatePhone("android");
  const plugin = localNotificationsPlugin();
  const tapped = vi.fn();
  await plugin?.addListener?.("localNotificationActionPerformed", tapped);
  const schedule = { at: new Date(1_060_000) };
  const extra = { destination: "/dining" };
  await scheduleLocalNotification({ id: 1, title: "Dinner", text: "At eight", schedule, data: extra });
  await scheduleLocalNotification({ id: 2, title: "Show", schedule });
  expect(phone.calls.filter(({ method }) => method === "createChannel")).toHaveLength(1);
  cancelLocalNotification(2);
  await vi.advanceTimersByTimeAsync(59_000);
  expect(await getLocalNotifications()).toMatchObject([{ id: 1, body: "At eight", data: extra }]);
  expect(document.querySelector(".phone-notification")).toBeNull();
  await vi.advanceTimersByTimeAsync(1000);
  document.querySelector<HTMLElement>(".phone-notification")?.click();
  expect(tapped).toHaveBeenCalledWith({ actionId: "tap", notification: expect.objectContaining({ id: 1, extra }) });
});

test.each([
  ["granted", true],
  ["denied", false],
])("schedules exact notifications only if Android allows them: %s", async (exact_alarm, isExactNotification) => {
  const phone = simulatePhone("android");
  phone.answer("LocalNotifications", "checkExactNotificationSetting", { exact_alarm });
  // Notifications read from the phone still contain the value from when they were scheduled.
  const scheduled = { id: 1, title: "Dinner", isExactNotification: !isExactNotification };
  await applyNotificationChanges([scheduled], [], []);
  expect(await getLocalNotifications()).toMatchObject([{ id: 1, isExactNotification }]);
});

describe("openFile", () => {
  const bytes = new Uint8Array([37, 80, 68, 70, 0, 255, 128]);

  test("opens a downloaded document in Android's viewer", async () => {
    const phone = simulatePhone("android");
    vi.stubGlobal("fetch", async () => new Response(bytes));
    await openFile("https://example.com/statement");
    const getCallOptions = (method: string) => phone.calls.find((call) => call.method === method)?.options;
    expect(atob(String(getCallOptions("writeFile")?.data))).toBe(String.fromCharCode(...bytes));
    expect(getCallOptions("copy")).toMatchObject({ to: "1000000_file.pdf", directory: "EXTERNAL_STORAGE" });
    // The simulated phone can't copy this file to another folder, so the original opens instead.
    const filePath = "file:///data/file.pdf";
    expect(getCallOptions("open")).toEqual({ filePath, contentType: "application/pdf", openWithDefault: true });
  });

  test.each([
    ["android", "_system", { status: 404 }],
    ["android", "_system", { headers: { "Content-Type": "text/html; charset=utf-8" } }],
    ["ios", "_blank", {}],
  ] as const)(
    "on %s, opens the document in the browser (%s) if the response is %j",
    async (platform, target, response) => {
      simulatePhone(platform);
      vi.stubGlobal("fetch", async () => new Response("Sign in to the Wi-Fi", response));
      const open = vi.spyOn(window, "open").mockReturnValue(null);
      await openFile("https://example.com/statement");
      expect(open).toHaveBeenCalledWith("https://example.com/statement", target, expect.anything());
    },
  );
});

test.each([
  [undefined, ["google_maps"], "https://www.google.com/maps/search/?api=1&query=Pier%2091%20%26%2092"],
  ["ios", ["uber", "google_maps", "apple_maps"], "comgooglemaps://?q=Pier%2091%20%26%2092"],
  ["android", ["uber", "google_maps"], "https://www.google.com/maps/search/?api=1&query=Pier%2091%20%26%2092"],
] as const)("offers only the installed navigation apps (platform: %s): %j", async (platform, apps, url) => {
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  const phone = platform && simulatePhone(platform);
  phone?.answer("AppLauncher", "canOpenUrl", ({ url: app }: { url: string }) => ({ value: !app.includes("lyft") }));
  expect((await getAvailableDirectionsApps()).map(({ type }) => type)).toEqual(apps);
  expect(await openDirections("google_maps", "Pier 91 & 92")).toEqual({ success: true });
  if (phone) expect(phone.calls.at(-1)).toEqual({ plugin: "AppLauncher", method: "openUrl", options: { url } });
  else expect(open).toHaveBeenCalledWith(url, "_blank");
});
