import { NEVER, of } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { loginSuccess } from "#state/actions/account";
import { epics } from "./epics";
import { createRootEpic } from "./store/createRootEpic";

beforeEach(() => void vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") }));
afterEach(() => void vi.useRealTimers());

const voyage = { shipCode: "QP", voyageId: "V" };
const later = { ...voyage, bookingNumber: "A", sailDate: "20260401" };
const earlier = { ...voyage, bookingNumber: "B", sailDate: "20260320" };

test("loads a voyage's data again if another voyage was briefly the next one", async () => {
  const getJson = vi.fn((_path: string) => of([]));
  const { dispatch, setState } = createEpicTestStore(
    createRootEpic(epics),
    new Proxy({}, { get: (_, name) => (name === "getJson" ? getJson : () => NEVER) }),
  );
  const setBookings = async (...cruiseBookings: (typeof voyage)[]) => {
    setState((state) => ({
      ...state,
      account: { ...state.account, cruiseBookings, user: { ...state.account.user, token: "t" } } as never,
      app: { ...state.app, network: "CLOUD" },
    }));
    await vi.advanceTimersByTimeAsync(1000);
  };
  await setBookings(later);
  dispatch(loginSuccess({}));
  for (const bookings of [[later], [earlier, later], [later]]) await setBookings(...bookings);

  const requests = [
    /\/shipItinerary\/.*\/(\w)$/,
    /\/(\w)\/V\/bookingVoyage$/,
    /^\/guest\/.*\/bookingNumber\/(\w)$/,
    /\/purchases\/.*\/(\w)$/,
  ];
  const getRequestedBookings = (request: RegExp) =>
    getJson.mock.calls.flatMap(([path]) => request.exec(path)?.[1] ?? []).join("");
  expect(requests.map(getRequestedBookings)).toEqual(["ABA", "ABA", "ABA", "ABA"]);
});
