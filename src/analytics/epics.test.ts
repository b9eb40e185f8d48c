import { of } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { firebasePlugins } from "#native/firebasePlugins";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { loginFail } from "#state/actions/account";
import { diningReservationSuccessOnship } from "#state/actions/dining";
import { epicError } from "#state/actions/errors";
import { makeReservationPending } from "#state/actions/tickets";
import type { RootState } from "#state/RootState";
import { errorMonitorEpic } from "./errorMonitorEpic";
import { epics } from "./reports";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const failedCall = {
  action: { type: "START", values: { login: "a" } },
  apiPath: "/a",
  error: {
    message: "Refused",
    status: 500,
    data: { message: "No", secondaryStatusCode: "12" },
    options: { password: "p1" },
  },
};

test("sends at most one error report every five seconds to the monitoring service", () => {
  const postJsonAem = vi.fn((_path: string, _options?: object) => of({}));
  const logged = vi.spyOn(console, "error").mockReturnValue();
  const { dispatch } = createEpicTestStore(errorMonitorEpic, { postJsonAem });
  dispatch(epicError("a", failedCall));
  vi.advanceTimersByTime(1000);
  dispatch(epicError("b", failedCall));
  vi.advanceTimersByTime(5000);
  dispatch(epicError("errorMonitorEpic", failedCall));
  expect(postJsonAem).toHaveBeenCalledTimes(1);
  const [path, options] = postJsonAem.mock.calls[0] as [string, { body: Record<string, string> }];
  expect(path).toBe("/monitor/v1/feedback");
  expect(options.body).toMatchObject({ api: "/a", errorMsg: "No", apiErrorCode: "12", httpErrorCode: 500 });
  expect(JSON.parse(atob(options.body.base64Response ?? ""))).toEqual({ ...failedCall.error, options: {} });

  // Base64 can't encode characters outside Latin-1, so the report is sent without a body.
  dispatch(epicError("c", { error: { message: "Ō" } }));
  expect(postJsonAem.mock.lastCall?.[1]).not.toHaveProperty("body");
  expect(logged).toHaveBeenCalledOnce();
});

test("reports a failed server call and the preceding actions to analytics", () => {
  const logEvent = vi.fn();
  const { dispatch, setState } = createEpicTestStore(epics, { logEvent, postJsonAem: () => of({}) });
  const actionLog = ["A", "START_WAITING_FOR", "B", "DONE_WAITING_FOR", "C"];
  setState((state) => ({ ...state, debug: { ...state.debug, actionLog } }));
  dispatch(epicError("getUser", failedCall));
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(
    "HANDLED_EPIC_ERROR",
    expect.objectContaining({ source: "error/epicError-getUser", last10Actions: "C, B, A", apiPath: "/a" }),
  );
});

test("reports a dining reservation to analytics as a purchase for all its guests", () => {
  vi.spyOn(firebasePlugins, "isAvailable").mockReturnValue(true);
  const logEvent = vi.spyOn(firebasePlugins, "logEvent").mockResolvedValue(true);
  const { dispatch, setState } = createEpicTestStore(epics);
  const restaurant = { display: true, meals: [{ meal: "dinner", pricing: 40 }] };
  const lastReservationSubmission = { restaurantCode: "GRILL", mealPeriod: "DINNER" };
  setState((state) => ({
    ...state,
    app: { ...state.app, dining: { ...state.app.dining, lastReservationSubmission } },
    cruise: { ...state.cruise, restaurants: { GRILL: restaurant } as unknown as RootState["cruise"]["restaurants"] },
  }));
  dispatch(diningReservationSuccessOnship({ reservationID: "r".repeat(150), selectedGuests: ["1", "2", "3"] }));
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(
    "ecommerce_purchase",
    expect.objectContaining({ quantity: 3, value: 120, transaction_id: "r".repeat(100) }),
  );
});

test("reports a table request to analytics before the ship confirms the reservation", () => {
  window.adobeDataLayer = [];
  const { dispatch, setState } = createEpicTestStore(epics);
  const lastReservationSubmission = { restaurantCode: "5104", restaurantKey: "GRILL" };
  setState((state) => ({
    ...state,
    app: {
      ...state.app,
      featureFlags: { ADOBE_ANALYTICS: true },
      dining: { ...state.app.dining, lastReservationSubmission },
    },
  }));
  for (const type of ["EXCURSIONS", "DINING"] as const) {
    dispatch(makeReservationPending({ reservationTicket: { id: "1", type, status: "PENDING" } }));
  }
  expect(window.adobeDataLayer).toMatchObject([
    { event: "form-submit-success", form: { ...lastReservationSubmission, reservationID: null } },
  ]);
});

test("tells analytics whether a failed sign-in followed a password reset", () => {
  window.adobeDataLayer = [];
  const { dispatch, setState } = createEpicTestStore(epics);
  setState((state) => ({ ...state, app: { ...state.app, featureFlags: { ADOBE_ANALYTICS: true } } }));
  dispatch(loginFail({ status: 401, message: "No" }, true));
  expect(window.adobeDataLayer).toMatchObject([
    { event: "page-view", error: { errorCode: "401", errorType: "client" }, errorDetails: { fromPasswordReset: true } },
  ]);
});
