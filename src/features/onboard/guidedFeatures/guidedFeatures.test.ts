import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutComplete } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import type { GuidedFeatureSchedule, RootState } from "#state/RootState";
import { guidedFeatureActions, guidedFeaturesReducer } from "#state/slices/guidedFeatures";
import { epics } from "./epics";

const HOUR_MS = 3_600_000;
/** It is 09:30 on 3 May in ship time. The phone's clock is eight hours ahead. */
const now = Date.parse("2026-05-03T17:30:00Z");
const booking = { bookingNumber: "A", shipCode: "XY", sailDate: "20260501", disembarkationDate: "20260508" };

beforeEach(() => {
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
});

const getOpeningMinutes = (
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

test.each<[string, Partial<GuidedFeatureSchedule>, Parameters<typeof getOpeningMinutes>[1], number | undefined]>([
  ["scheduled for two days after embarkation", { from: "EMBARKATION", days: 2 }, {}, 30],
  ["scheduled for tomorrow", { from: "EMBARKATION", days: 3 }, {}, undefined],
  ["scheduled relative to disembarkation", { from: "DISEMBARKATION", days: -5 }, {}, 30],
  [
    "scheduled relative to a voyage, without a booking",
    { from: "EMBARKATION", days: 2 },
    { isBooked: false },
    undefined,
  ],
  ["scheduled for a date, without a booking", { from: "DATE", date: "2026-05-03" }, { isBooked: false }, 30],
  ["scheduled for a time that has passed", { from: "DATE", date: "2026-05-03", time: "08:00" }, {}, 0],
  [
    "after the phone has been asleep, so the ship's time is outdated",
    { from: "DATE", date: "2026-05-03" },
    { sleptMs: HOUR_MS },
    30,
  ],
  ["that the guest has already closed", { from: "DATE", date: "2026-05-03", status: "DISMISSED" }, {}, undefined],
  [
    "based on the phone's clock while the guest is ashore",
    { from: "DATE", date: "2026-05-03", time: "18:00" },
    { network: "CLOUD", isBooked: false },
    30,
  ],
  [
    "that the guest closes before its scheduled time",
    { from: "DATE", date: "2026-05-03" },
    { closesIt: true },
    undefined,
  ],
  ["after the guest has signed out", { from: "DATE", date: "2026-05-03" }, { signsOut: true }, undefined],
])("checks when to open a guide %s", (_name, entry, where, minutes) => {
  expect(getOpeningMinutes(entry, where)).toBe(minutes);
});
