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
const rejected = { status: "DENIED", responseStatus: { requestStatus: "DENIED" }, request: {} };

/** Runs the epics. The server returns the given responses one after another. Later requests fail. */
function runEpics(...responses: object[]) {
  const requests: [number, string][] = [];
  const start = Date.now();
  const getJson = (path: string) => {
    requests.push([(Date.now() - start) / 1000, path]);
    const response = responses.shift();
    return response ? of(response) : throwError(() => ({ message: "No Network" }));
  };
  const epicStore = createEpicTestStore(epics, { getJson, getIntl: () => intl }, (state, action) => ({
    ...state,
    app: { ...state.app, network: updateNetworkState.match(action) ? action.payload : state.app.network },
    account: { ...state.account, tickets: reservationTicketsReducer(state.account.tickets, action) },
  }));
  const requestReservation = (type: ReservationTicket["type"], id = "t1") =>
    epicStore.dispatch(makeReservationPending({ reservationTicket: { id, type, status: "PENDING" } }));
  const setNetwork = (network: NetworkState) => epicStore.dispatch(updateNetworkState(network));
  const getResultTypes = () =>
    epicStore.emitted.map(([, { type }]) => type).filter((type) => type !== "CHECK_PENDING_RESERVATION");
  return { ...epicStore, requestReservation, setNetwork, requests, getResultTypes };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test("checks a pending reservation every 30 seconds while the cloud is reachable", async () => {
  const { requestReservation, setNetwork, requests, getResultTypes } = runEpics(pending, pending);
  setNetwork("SHIP");
  requestReservation("DINING");
  await vi.advanceTimersByTimeAsync(60_000);
  expect(requests).toEqual([]);

  setNetwork("CLOUD");
  await vi.advanceTimersByTimeAsync(10_000);
  setNetwork("PENDING");
  setNetwork("CLOUD");
  await vi.advanceTimersByTimeAsync(65_000);
  expect(requests.map(([at]) => at)).toEqual([60, 70, 100, 130]);
  expect(getResultTypes()).toEqual([]);
});

test.each([
  ["DINING", confirmed, ["DINING_RESERVATION_SUCCESS_OFFSHIP"]],
  ["DINING", rejected, ["error/epicError", "DINING_RESERVATION_FAILURE"]],
  ["EXCURSIONS", confirmed, ["SHOREX_RESERVATION_SUCCESS_OFFSHIP"]],
  ["EXCURSIONS", rejected, ["error/epicError", "SHOREX_BOOKING_FAILURE"]],
  ["MYEVENTS", confirmed, ["EVENT_RESERVATION_SUCCESS", "OPEN_SUCCESS_TOAST_MESSAGE"]],
  ["MYEVENTS", rejected, ["error/epicError", "EVENT_RESERVATION_FAILURE", "OPEN_ERROR_TOAST_MESSAGE"]],
] as const)("emits the result of a pending reservation: %s %j", async (type, response, actions) => {
  const { requestReservation, setNetwork, requests, getResultTypes } = runEpics(response);
  setNetwork("CLOUD");
  requestReservation(type);
  await vi.advanceTimersByTimeAsync(90_000);
  expect(getResultTypes()).toEqual(actions);
  expect(requests).toHaveLength(1);
});

test("checks a pending reservation again after an incomplete response", async () => {
  const { requestReservation, setNetwork, requests, getResultTypes } = runEpics({ status: "CONFIRMED" }, confirmed);
  setNetwork("CLOUD");
  requestReservation("DINING");
  await vi.advanceTimersByTimeAsync(40_000);
  expect(requests.map(([at]) => at)).toEqual([0, 30]);
  expect(getResultTypes()).toEqual(["DINING_RESERVATION_SUCCESS_OFFSHIP"]);
});

test("stops checking pending reservations when the guest signs out", async () => {
  const { requestReservation, setNetwork, dispatch, requests } = runEpics(pending, confirmed);
  setNetwork("CLOUD");
  requestReservation("DINING");
  dispatch(logout());
  await vi.advanceTimersByTimeAsync(90_000);
  expect(requests).toHaveLength(1);
});
