import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutComplete } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import type { GuidedFeatureSchedule, RootState } from "#state/RootState";
import { guidedFeatureActions, guidedFeaturesReducer } from "#state/slices/guidedFeatures";
import { epics } from "./epics";

const HOUR_MS = 3_600_000;
/** On board it is 09:30 on 3 May; the device stands eight hours ahead. */
const now = Date.parse("2026-05-03T17:30:00Z");
const booking = { bookingNumber: "A", shipCode: "XY", sailDate: "20260501", disembarkationDate: "20260508" };

beforeEach(() => {
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
});

const opened = (
  entry: Partial<GuidedFeatureSchedule>,
  { network = "SHIP", isBooked = true, signsOut = false, closesIt = false, sleptMs = 0 } = {},
) => {
  const guidedFeature = { id: "offline-connectWiFi", name: "Wi-Fi" };
  const driven = createEpicTestStore(epics.slice(-1), {}, (state, action) => ({
    ...state,
    app: { ...state.app, guidedFeatures: guidedFeaturesReducer(state.app.guidedFeatures, action) },
  }));
  driven.setState((state: RootState) => ({
    ...state,
    account: { ...state.account, cruiseBookings: isBooked ? [booking] : [] },
    app: {
      ...state.app,
      network: network as "SHIP",
      guidedFeatures: {
        ...state.app.guidedFeatures,
        schedule: { tour: { status: "UNSCHEDULED", guidedFeature, time: "10:00", ...entry } },
      },
    },
    ship: {
      ...state.ship,
      time: { shipTimeMillis: now - sleptMs, shipTimeZoneOffset: -8 * HOUR_MS, deviceTimeMillis: now - sleptMs },
    },
  }));
  driven.dispatch(appStart());
  if (signsOut) {
    driven.setState((state) => ({
      ...state,
      app: { ...state.app, guidedFeatures: { ...state.app.guidedFeatures, schedule: {} } },
    }));
    driven.dispatch(logoutComplete());
  }
  if (closesIt) {
    const { setScheduledFeatureStatus } = guidedFeatureActions.scheduleActions;
    driven.dispatch(setScheduledFeatureStatus("tour", "DISMISSED"));
  }
  vi.advanceTimersByTime(24 * HOUR_MS);
  const opening = driven.emitted.find(([, { type }]) => type === "guidedFeatures/active/guidedFeatureSetActive");
  return opening && opening[0] / 60_000;
};

test.each<[string, Partial<GuidedFeatureSchedule>, Parameters<typeof opened>[1], number | undefined]>([
  ["two days into the voyage", { from: "EMBARKATION", days: 2 }, {}, 30],
  ["a day too early", { from: "EMBARKATION", days: 3 }, {}, undefined],
  ["counted from the end", { from: "DISEMBARKATION", days: -5 }, {}, 30],
  ["without a voyage", { from: "EMBARKATION", days: 2 }, { isBooked: false }, undefined],
  ["on a date, which needs no voyage", { from: "DATE", date: "2026-05-03" }, { isBooked: false }, 30],
  ["its time is over", { from: "DATE", date: "2026-05-03", time: "08:00" }, {}, 0],
  [
    "the phone has slept since the ship's clock was read",
    { from: "DATE", date: "2026-05-03" },
    { sleptMs: HOUR_MS },
    30,
  ],
  ["seen before", { from: "DATE", date: "2026-05-03", status: "DISMISSED" }, {}, undefined],
  [
    "ashore by the device's clock",
    { from: "DATE", date: "2026-05-03", time: "18:00" },
    { network: "CLOUD", isBooked: false },
    30,
  ],
  ["the guest has closed it meanwhile", { from: "DATE", date: "2026-05-03" }, { closesIt: true }, undefined],
  ["the guest signs out meanwhile", { from: "DATE", date: "2026-05-03" }, { signsOut: true }, undefined],
])("a tour %s opens after %o minutes", (_name, entry, where, minutes) => {
  expect(opened(entry, where)).toBe(minutes);
});
