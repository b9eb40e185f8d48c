import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { of, Subject } from "rxjs";
import { expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { getBoardingPassAction } from "#state/actions/account";
import { initialState } from "#state/initialState";
import { getXDiningEvents } from "#state/rules/schedule";
import { selectMyItineraryByDate } from "#state/selectors/schedule";
import type { BoardingPass, CruiseBooking } from "#state/types/account";
import type { ShorexTicket } from "#state/types/excursions";
import { getBoardingPassSuccess, loadInvoice, loadPastInvoice, statementError, updateInvoice } from "./actions";
import { epics } from "./epics";
import { reducers } from "./reducers";
import { groupPastCruisesByYear } from "./statement/groupPastCruisesByYear";
import { selectXDiningEventsWithDetails } from "./tickets/selectors";
import { listWalletTickets } from "./wallet/walletTickets";

test("encodes the booking number in the path of the boarding pass request", () => {
  const paths: string[] = [];
  const getJson = (path: string) => {
    paths.push(path);
    return of([]);
  };
  createEpicTestStore(epics, { getJson }).dispatch(getBoardingPassAction(" qpc/402?a "));
  expect(paths).toEqual(["/checkin/v1.0.0/boardingPass/companyCode/QMR/booking/QPC%2F402%3FA/country/US"]);
});

const checkedInPass: BoardingPass = { checkinComplete: true };
const openPass: BoardingPass = { checkinComplete: false };
test.each([
  ["keeps only the boarding passes of guests who have checked in", [openPass, checkedInPass], [checkedInPass]],
  ["removes all boarding passes if no guest has checked in", [openPass], []],
  ["removes all boarding passes if the response is empty", undefined, []],
  ["keeps the stored boarding passes if the response isn't a list", { error: "busy" }, [checkedInPass]],
])("%s", (_, answer, passes) => {
  expect(reducers.account.boardingPass([checkedInPass], getBoardingPassSuccess(answer as BoardingPass[]))).toEqual(
    passes,
  );
});

test("ignores a statement that arrives after the guest has requested another one", () => {
  vi.useFakeTimers();
  const asked: string[] = [];
  const answers: Subject<unknown>[] = [];
  const recordRequest = (path: string) => {
    asked.push(path);
    const answer = new Subject();
    answers.push(answer);
    return answer;
  };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, {
    getJson: recordRequest,
    postJson: recordRequest,
  });
  const setUp = (network: "CLOUD" | "SHIP", principal?: string) =>
    setState((state) => ({
      ...state,
      app: { ...state.app, network },
      account: { ...state.account, user: { ...state.account.user, principal } },
    }));
  const load = (...actions: Action[]) => {
    for (const action of actions) {
      dispatch(action);
      vi.advanceTimersByTime(100);
    }
  };
  const [current, past] = [loadInvoice({ force: true }), loadPastInvoice("A/1", "..")];

  // The first request waits until the guest is known. By then, the second request has replaced it.
  setUp("CLOUD");
  load(current, past);
  setUp("CLOUD", "7");
  load(current, past);
  const [onBoard, final] = ["/guest/v1.0.0/user/7/invoice", "/guest/v1.0.0/fms/finalStatement/A%2F1/"];
  expect(asked).toEqual([final, onBoard, final]);
  for (const [place, answer] of answers.entries()) answer.next({ balanceDue: place });
  expect(emitted.flatMap(([, action]) => (updateInvoice.match(action) ? action.statement : []))).toEqual([
    { balanceDue: 2 },
  ]);

  setUp("SHIP", "7");
  load(past);
  expect(asked).toHaveLength(3);
  vi.useRealTimers();
});

test("clears the statement error as soon as a statement has loaded", () => {
  const { invoice } = reducers.account;
  const failed = invoice({ invoice: { balanceDue: 1 } }, statementError(new Error("busy")));
  expect(failed).toEqual({ error: true });
  expect(invoice(failed, updateInvoice({ balanceDue: 2 }))).toEqual({ invoice: { balanceDue: 2 } });
});

test("groups the available past statements by year, latest first", () => {
  const cruises = ["20240301", "20170609", "20250105", "20240820", "20170611"].map(
    (sailDate) => ({ sailDate, bookingNumber: sailDate }) as CruiseBooking,
  );
  const years = groupPastCruisesByYear(cruises, DateTime.fromISO("2026-06-10T12:00"));
  expect(years.map(({ year, cruises: own }) => [year, ...own.map(({ sailDate }) => sailDate)])).toEqual([
    ["2025", "20250105"],
    ["2024", "20240820", "20240301"],
    ["2017", "20170611"],
  ]);
});

test("lists upcoming tickets for shows and excursions in chronological order", () => {
  const createExcursion = (idTourDprt: string, departDateString: string, departTimeString: string) =>
    ({ idTourDprt, departDateString, departTimeString, countGuests: 2 }) as ShorexTicket;
  const createEvent = (id: string, startTime: string, endTime?: string) => ({
    id,
    title: "Rock &amp; Roll",
    startTime: DateTime.fromISO(startTime, { zone: "utc" }),
    endTime: endTime ? DateTime.fromISO(endTime, { zone: "utc" }) : undefined,
    guests: [{}],
  });
  const tickets = listWalletTickets(
    [
      createExcursion("late", "20260312", "1330"),
      createExcursion("past", "20260309", "0900"),
      createExcursion("open", "20260311", "any"),
      createExcursion("at leisure", "20260312", "0007"),
    ],
    [createEvent("show", "2026-03-10T09:00", "2026-03-10T10:10"), createEvent("far", "2026-03-12T09:00")],
    "2026-03-10",
  );
  expect(tickets.map(({ key, bodyContent }) => [key, bodyContent])).toEqual([
    ["show", "Tuesday, Mar 10, 2026, 9:00 AM - 10:10 AM"],
    ["open", "Wednesday, Mar 11, 2026, any"],
    ["at leisure", "Thursday, Mar 12, 2026"],
    ["far", "Thursday, Mar 12, 2026, 9:00 AM"],
    ["late", "Thursday, Mar 12, 2026, 1:30 PM"],
  ]);
  expect(tickets[0]?.title).toBe("Rock & Roll");
});

test("a show ticket shows the number of the guest's onboard card", () => {
  const { schedule } = initialState.account;
  const ann = { userID: "1", firstName: "Ann", lastName: "Lee" };
  const bob = { ...ann, userID: "2", firstName: "Bob" };
  const [createEvent] = getXDiningEvents({
    party: [{ ...ann, onBoardCC: "C1" }],
    partyPrecruise: [ann, bob],
    restaurants: {},
    schedule: { ...schedule, XDINING_EVENT: [{ users: ["1", "2"], startTime: "2026-03-10T20:00" }] },
  });
  expect(createEvent?.guests.map(({ firstName, onBoardCC }) => [firstName, onBoardCC])).toEqual([
    ["Ann", "C1"],
    ["Bob", undefined],
  ]);
});

test("My Itinerary and the ticket show the new time of a show that the ship has moved", () => {
  const show = { id: "X1", startTime: "2026-05-13T21:00" };
  const item = { type: "XDINING_EVENT", id: 17, startTime: "2026-05-12T20:00:00", event: show } as const;
  const { account, cruise } = initialState;
  const state = {
    ...initialState,
    account: {
      ...account,
      user: { ...account.user, principal: "1" },
      schedule: { ...account.schedule, XDINING_EVENT: [{ ...item, users: ["1"] }] },
    },
    cruise: { ...cruise, allCruiseEvents: [{ ...show, endTime: "2026-05-13T22:30" }] },
  };
  const [ticket] = selectXDiningEventsWithDetails(state);
  expect([ticket?.startTime, ticket?.endTime].map((time) => time?.toFormat("d MMM H:mm"))).toEqual([
    "13 May 21:00",
    "13 May 22:30",
  ]);
  expect(Object.keys(selectMyItineraryByDate(state))).toEqual(["2026-05-13"]);
});
