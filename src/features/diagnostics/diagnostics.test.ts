/*
 * Checks the pure helpers behind the diagnostics page with plain inputs, without rendering a
 * component. The cases cover the masking of secrets, browser detection, log flags, guide timings
 * and the brightness label. Tables of cases are used where one function has several branches.
 */
import { expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { describeBrowser } from "./describeBrowser";
import { brightnessLabel } from "./device/brightnessLabel";
import { buildDebugLoggerFlags, debugLoggerFlagsReducer } from "./testHooks/debugLoggerFlags";
import { formatGuideTiming } from "./testHooks/formatGuideTiming";
import { appStateJson } from "./widget/maskCredentials";

test("masks secrets when testers copy the app state", () => {
  const user = { ...initialState.account.user, token: "abc-123", myCruiseToken: "abc-234", ssoRefreshToken: null };
  const form = { values: { login: "ada", newPassword: "abc-3", answer2: "abc-4", code: "abc-5" } };
  // The token's value also sits in an error text of another slice, so masking by field name alone
  // would leave it in the output.
  const cruise = { ...initialState.cruise, medallia: { initialized: false, error: "refused abc-123" } };
  const state = { ...initialState, account: { ...initialState.account, user }, cruise, form: { LOGIN: form } };
  const text = appStateJson(state as unknown as RootState);
  // The fake secrets share this prefix, so one search of the whole text finds a leak in whatever
  // field it occurs.
  expect(text).not.toContain("abc-");
  const copied = JSON.parse(text);
  expect(copied).not.toHaveProperty("router");
  // A token that is null stays null, so the copy still tells a missing token from a masked one.
  expect(copied.account.user).toMatchObject({ token: "***", myCruiseToken: "***", ssoRefreshToken: null });
  expect(copied.form.LOGIN.values).toEqual({ login: "ada", newPassword: "***", answer2: "***", code: "***" });
});

/**
 * Shared tails of the user agents. The tablet row cuts the "Mobile" part out to get the desktop
 * form.
 */
const SAFARI = "AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Mobile/15E148 Safari/604.1";
const CHROME = "AppleWebKit/537.36 (KHTML, like Gecko)";

// Each row has a user agent, the number of touch points and the expected traits. The second row
// names a Macintosh, so only its 5 touch points show that it is a tablet. The last row also
// contains "Chrome" and "Safari", yet the name and version must come from "Edg/124.0.2".
test.each([
  [
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) ${SAFARI}`,
    5,
    { browserName: "Safari", browserVersion: "17.4", deviceType: "mobile", isIPhone13: true, isMacOs: false },
  ],
  [
    `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${SAFARI.replace("Mobile/15E148 ", "")}`,
    5,
    { browserName: "Safari", deviceType: "tablet", isIPad13: true, isIOS13: true, isMacOs: false },
  ],
  [
    `Mozilla/5.0 (Linux; Android 14; Pixel 8; wv) ${CHROME} Version/4.0 Chrome/124.0.1 Mobile Safari/537.36`,
    5,
    { browserName: "Chrome WebView", browserVersion: "124.0.1", deviceType: "mobile", isTablet: false },
  ],
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${CHROME} Chrome/124.0.0.0 Safari/537.36 Edg/124.0.2`,
    0,
    { browserName: "Edge", browserVersion: "124.0.2", deviceType: "browser", isIOS13: false },
  ],
])("detects the browser and device from the user agent %s", (userAgent, maxTouchPoints, traits) => {
  // Compares only the traits that the row lists; others may have any value.
  expect(describeBrowser({ userAgent, maxTouchPoints })).toMatchObject(traits);
});

test("lists a built-in log namespace only once if it is also stored", () => {
  // "app:epic" is in both inputs and must give one entry that is built in and checked. The comma
  // at the end must not add a flag with an empty name. Comparing the entries as an array also
  // fixes their order.
  const flags = buildDebugLoggerFlags(["app:file", "app:epic"], "app:epic,my:extra,");
  expect(Object.entries(flags)).toEqual([
    ["app:epic", { builtIn: true, defaultChecked: true }],
    ["app:file", { builtIn: true }],
    ["my:extra", { builtIn: false, defaultChecked: true }],
  ]);
  // `toBe` demands the same object: adding a known flag changes nothing, not even `builtIn`.
  expect(debugLoggerFlagsReducer(flags, { type: "ADD_FLAG", flag: "app:file", builtIn: false })).toBe(flags);
  expect(Object.keys(debugLoggerFlagsReducer(flags, { type: "REMOVE_FLAG", flag: "my:extra" }))).toHaveLength(2);
});

const booking = { bookingNumber: "B1", shipCode: "QP", sailDate: "20260510", disembarkationDate: "20260517" };

// The days are added to the date named by `from`: May 10 with -1 gives May 9. Without a booking
// only the counted day is left, and a fixed date needs no booking.
test.each([
  [{ from: "EMBARKATION", days: -1, time: "18:00" }, booking, ["-1 (6:00 PM)", "May 9, 2026, 6:00 PM"]],
  [{ from: "DISEMBARKATION", days: 0, time: "09:00" }, booking, ["0 (9:00 AM)", "May 17, 2026, 9:00 AM"]],
  [{ from: "EMBARKATION", days: 2, time: "18:00" }, null, ["2 (6:00 PM)"]],
  [{ from: "DATE", date: "2026-05-12", time: "07:30" }, booking, ["May 12, 2026, 7:30 AM"]],
])("describes when a guided feature opens: %o", (timing, next, lines) =>
  expect(formatGuideTiming(timing, next)).toEqual(lines),
);

// Zero is the boundary: it is a real brightness, and only values below it mean the default.
test("formats screen brightness as a percentage, or as the system default if negative", () =>
  expect([-1, 0, 2.5, 10].map(brightnessLabel)).toEqual(["System Default", "0%", "25%", "100%"]));
