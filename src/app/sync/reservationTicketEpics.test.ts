import { of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import type { NetworkState } from "#core/states";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logout } from "#state/actions/account";
import { updateNetworkState } from "#state/actions/network";
import { makeReservationPending } from "#state/actions/tickets";
import { reservationTicketsReducer } from "#state/slices/reservationTickets";
import type { ReservationTicket } from "#state/types/account";
import { epics } from "./reservationTicketEpics";

const pending = { status: "PENDING" };
const confirmed = { status: "CONFIRMED", responseStatus: { requestStatus: "CONFIRMED" }, request: {} };
const refused = { status: "DENIED", responseStatus: { requestStatus: "DENIED" }, request: {} };

/** Runs the epics. The server returns the given responses one after another. Later requests fail. */
function runEpics(...answers: object[]) {
  const requests: [number, string][] = [];
  const start = Date.now();
  const getJson = (path: string) => {
    requests.push([(Date.now() - start) / 1000, path]);
    const answer = answers.shift();
    return answer ? of(answer) : throwError(() => ({ message: "No Network" }));
  };
  const driven = createEpicTestStore(epics, { getJson, getIntl: () => intl }, (state, action) => ({
    ...state,
    app: { ...state.app, network: updateNetworkState.match(action) ? action.payload : state.app.network },
    account: { ...state.account, tickets: reservationTicketsReducer(state.account.tickets, action) },
  }));
  const book = (type: ReservationTicket["type"], id = "t1") =>
    driven.dispatch(makeReservationPending({ reservationTicket: { id, type, status: "PENDING" } }));
  const reach = (network: NetworkState) => driven.dispatch(updateNetworkState(network));
  const outcome = () =>
    driven.emitted.map(([, { type }]) => type).filter((type) => type !== "CHECK_PENDING_RESERVATION");
  return { ...driven, book, reach, requests, outcome };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test("checks a pending reservation every 30 seconds while the cloud is reachable", async () => {
  const { book, reach, requests, outcome } = runEpics(pending, pending);
  reach("SHIP");
  book("DINING");
  await vi.advanceTimersByTimeAsync(60_000);
  expect(requests).toEqual([]);

  reach("CLOUD");
  await vi.advanceTimersByTimeAsync(10_000);
  reach("PENDING");
  reach("CLOUD");
  await vi.advanceTimersByTimeAsync(65_000);
  expect(requests.map(([at]) => at)).toEqual([60, 70, 100, 130]);
  expect(outcome()).toEqual([]);
});

test.each([
  ["DINING", confirmed, ["DINING_RESERVATION_SUCCESS_OFFSHIP"]],
  ["DINING", refused, ["error/epicError", "DINING_RESERVATION_FAILURE"]],
  ["EXCURSIONS", confirmed, ["SHOREX_RESERVATION_SUCCESS_OFFSHIP"]],
  ["EXCURSIONS", refused, ["error/epicError", "SHOREX_BOOKING_FAILURE"]],
  ["MYEVENTS", confirmed, ["EVENT_RESERVATION_SUCCESS", "OPEN_SUCCESS_TOAST_MESSAGE"]],
  ["MYEVENTS", refused, ["error/epicError", "EVENT_RESERVATION_FAILURE", "OPEN_ERROR_TOAST_MESSAGE"]],
] as const)("emits the result of a pending reservation: %s %j", async (type, answer, actions) => {
  const { book, reach, requests, outcome } = runEpics(answer);
  reach("CLOUD");
  book(type);
  await vi.advanceTimersByTimeAsync(90_000);
  expect(outcome()).toEqual(actions);
  expect(requests).toHaveLength(1);
});

test("checks a pending reservation again after an incomplete response", async () => {
  const { book, reach, requests, outcome } = runEpics({ status: "CONFIRMED" }, confirmed);
  reach("CLOUD");
  book("DINING");
  await vi.advanceTimersByTimeAsync(40_000);
  expect(requests.map(([at]) => at)).toEqual([0, 30]);
  expect(outcome()).toEqual(["DINING_RESERVATION_SUCCESS_OFFSHIP"]);
});

test("stops checking pending reservations when the guest signs out", async () => {
  const { book, reach, dispatch, requests } = runEpics(pending, confirmed);
  reach("CLOUD");
  book("DINING");
  dispatch(logout());
  await vi.advanceTimersByTimeAsync(90_000);
  expect(requests).toHaveLength(1);
});
