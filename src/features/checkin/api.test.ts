import type { Action } from "@reduxjs/toolkit";
import { delay, of, Subject, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RequestOptions } from "#net/RequestOptions";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { selectCheckin, selectCheckinPayers } from "#state/selectors/checkin";
import type { BoardingPass } from "#state/types/account";
import type {
  CheckinGuest,
  EmergencyContactEntry,
  FlightDetail,
  FlightSegment,
  TravelDocument,
} from "#state/types/checkin";
import * as actions from "./actions";
import { epics } from "./epics";
import { getSectionCompletion } from "./overview/completion";
import {
  buildEmergencyContactBody,
  buildFlightsBody,
  buildGuestInfoBody,
  buildTravelDocumentBody,
  type Checkin,
} from "./record";

const passport = { documentType: "P", documentNumber: "510077201", expirationDate: "2030-01-01T00:00:00.000Z" };
const guests: CheckinGuest[] = [
  { seqNumber: 1, firstName: "Ann", immigrationDocInfos: [passport] },
  { seqNumber: 2, firstName: "Ben", immigrationDocInfos: [passport], addresses: [{ street1: "Old" }] },
];
const checkin = (change: Partial<Checkin> = {}): Checkin => ({
  record: { bookingNumber: "Q1", synchronizationID: "7", sailingId: "QP1" },
  guests,
  passengers: [1, 2].map((number) => ({
    idCheckin: number,
    bookingNumber: "Q1",
    paxSequence: number,
    product: "QP1",
  })),
  payers: [],
  covered: [],
  selected: 1,
  ...change,
});

test("a save sends the whole record, changed for one guest and with that guest's documents alone", () => {
  const before = structuredClone(checkin());
  const body = buildGuestInfoBody(checkin(), { addresses: [{ city: "Vell" }] });
  expect(body).toEqual({
    bookingNumber: "Q1",
    synchronizationID: "7",
    checkinGuests: [
      { seqNumber: 1, firstName: "Ann" },
      { ...guests[1], addresses: [{ city: "Vell" }] },
    ],
    emergencyContacts: [],
    cruiseDocuments: [],
    checkinPassengers: before.passengers,
  });
  expect(checkin()).toEqual(before);
});

test.each<[string, EmergencyContactEntry[], EmergencyContactEntry[]]>([
  ["joins another guest's", [{ sequenceNumber: 1 }], [{ sequenceNumber: 1 }, { sequenceNumber: 2, lastName: "New" }]],
  [
    "renews the guest's own",
    [{ sequenceNumber: "2", email: "a@b.c" }],
    [{ sequenceNumber: 2, lastName: "New", email: "a@b.c" }],
  ],
])("a contact %s", (_, emergencyContacts, expected) => {
  const record = { ...checkin().record, emergencyContacts };
  const body = buildEmergencyContactBody(checkin({ record }), { sequenceNumber: 2, lastName: "New" });
  expect(body.emergencyContacts).toEqual(expected);
});

test("a document of the same type is renewed, one of another type keeps nothing of it", () => {
  const documents = (document: TravelDocument) =>
    buildTravelDocumentBody(checkin(), document).checkinGuests[1]?.immigrationDocInfos;
  expect(documents({ documentType: "p", documentNumber: "9" })).toEqual([
    { ...passport, documentType: "p", documentNumber: "9" },
  ]);
  expect(documents({ documentType: "b" })).toEqual([{ documentType: "b" }]);
  const born = buildTravelDocumentBody(checkin(), { documentType: "f" }, "Vell");
  expect(born.checkinPassengers.map(({ placeOfBirth }) => placeOfBirth)).toEqual([undefined, "Vell"]);
});

const stored = (flightNumber: string, directionCode?: "O" | "T"): FlightSegment => ({
  directionCode,
  flightSegmentDetail: { flightNumber },
});
const [before, after]: FlightDetail[] = [{ flightNumber: "11" }, { flightNumber: "22" }];
test.each<[string, FlightSegment[] | undefined, [FlightDetail?, FlightDetail?], string[]]>([
  ["both for a guest without any", undefined, [before, after], ["O11", "T22"]],
  ["only the one home", undefined, [undefined, after], ["T22"]],
  ["one there, although the one home is the first on file", [stored("5", "T")], [before], ["O11", "T5"]],
  ["one home, on file as the first", [stored("5", "T")], [undefined, after], ["T22"]],
  ["both over those known by their places", [stored("5"), stored("6")], [before, after], ["O11", "T22"]],
  ["none, which takes back nothing", [stored("5", "O")], [], ["O5"]],
])("flights: %s", (_, flights, [there, home], expected) => {
  const guest = { ...(guests[1] as CheckinGuest), seqNumber: 3, guestFlightDetails: flights };
  const flightCheckin = checkin({ guests: [guest], selected: 0 });
  const body = buildFlightsBody(
    flightCheckin,
    { before: there, after: home },
    { isFlyingBefore: !!there, isFlyingAfter: !!home },
  );
  const sent = body.checkinGuests[0]?.guestFlightDetails ?? [];
  expect(
    sent.map(({ directionCode, flightSegmentDetail }) => `${directionCode}${flightSegmentDetail?.flightNumber}`),
  ).toEqual(expected);
  if (there) expect(sent[0]?.flightSegmentDetail).toMatchObject({ flightClass: " ", oldSequenceNum: "03" });
});

interface CompletionChange extends Partial<Pick<Checkin, "payers" | "covered">> {
  contacts?: EmergencyContactEntry[];
  passes?: BoardingPass[];
}

test("a guest's sections are done by what stands in the record", () => {
  const home = { street1: "1 Quay", city: "Vell", stateCode: "WA", zipCode: "98101", countryCode: "US" };
  const phones = [{ typeCode: "H", typeDescription: "HOME", number: "12065550142" }];
  const complete: CheckinGuest = {
    seqNumber: 2,
    middleName: "NMN",
    eref: "a@b.c",
    nationality: { code: "US" },
    countryOfResidence: { code: "US" },
    addresses: [{ ...home, phones }],
    immigrationDocInfos: [passport],
    transportations: [{}],
  };
  const covered = [{ idCheckinCovered: 1, idCheckinPayer: 5, guestId: "Q102QP1    " }];
  const payers = [{ idCheckinPayer: 5, idCheckin: 1 }];
  const done = (
    guest: CheckinGuest,
    { contacts = [{ sequenceNumber: 2 }], passes = [{ paxSequenceNumber: "1" }], ...accounts }: CompletionChange = {},
  ) => {
    const record = { emergencyContacts: contacts };
    const sections = getSectionCompletion(guest, 1, checkin({ record, payers, covered, ...accounts }), passes);
    return Object.entries(sections).flatMap(([name, isDone]) => (isDone ? name : []));
  };
  const all = ["guestInfo", "travelDocs", "flightDetails", "emergencyContact", "paymentMethod"];
  expect(done(complete)).toEqual(all);
  expect(done({ ...complete, middleName: "" })).toEqual(all.slice(1));
  expect(done({ seqNumber: 2 }, { contacts: [{ sequenceNumber: 1 }, {}], payers: [] })).toEqual(["emergencyContact"]);
  expect(done({ ...complete, transportations: [] }, { passes: [{ paxSequenceNumber: "2" }] })).toEqual([
    "cruiseContract",
    ...all,
  ]);
  expect(done({ seqNumber: 2 }, { contacts: [{}, { sequenceNumber: 1 }], covered: [] })).toEqual([]);
  // Somebody else's payer covers nobody but that guest.
  const others = covered.map((coverage) => ({ ...coverage, guestId: "Q101QP1" }));
  expect(done({ seqNumber: 2 }, { contacts: [], covered: others })).toEqual([]);
});

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-10T12:00Z") }));
afterEach(() => void vi.useRealTimers());

/** A guest in a step; the servers answer after half a second. */
function openStep(answer: () => unknown = () => 204, fetched: () => unknown = () => ({ checkin: {} })) {
  const sent: string[] = [];
  const bodies: unknown[] = [];
  const request = (method: string) => (path: string, options?: RequestOptions) => {
    sent.push(`${method} ${path.split("/QMR/")[1]}`);
    if (method !== "GET") bodies.push(options?.body);
    const reply = method === "GET" ? fetched() : answer();
    if (reply instanceof Subject) return reply;
    return reply instanceof Error ? throwError(() => reply) : of(reply).pipe(delay(500));
  };
  const waiting = (state: RootState, { type, name }: Action & { name?: string }): RootState => {
    const others = state.app.waiting.filter((other) => other !== name);
    if (!/WAITING_FOR/.test(type) || !name) return state;
    return { ...state, app: { ...state.app, waiting: type.startsWith("START") ? [...others, name] : others } };
  };
  const driven = createEpicTestStore(
    epics,
    { getJson: request("GET"), putJson: request("PUT"), postJson: request("POST"), deleteJson: request("DELETE") },
    waiting,
  );
  const goTo = (pathname: string) =>
    driven.setState((state) => ({ ...state, router: { location: { pathname, search: "", hash: "" } } }) as RootState);
  const { record, passengers } = checkin();
  const account = {
    ...initialState.account,
    cruiseBookings: [{ bookingNumber: "Q1", sailDate: "20260401", disembarkationDate: "20260408" }],
    olci: {
      checkin: { ...record, checkinGuests: guests },
      onboardAccounts: { checkinPassengers: passengers, checkinPayers: [{ idCheckinPayer: 9, idCheckin: 1 }] },
    },
    user: { ...initialState.account.user, details: { countryCode: "US" } },
  };
  driven.setState((state) => ({ ...state, account }) as unknown as RootState);
  goTo("/checkin/0/emergencyContact");
  const typesOf = () => driven.emitted.map(([, { type }]) => type).filter((type) => !/WAITING/.test(type));
  return { ...driven, sent, bodies, goTo, typesOf };
}

const contact = actions.setEmergencyContact({
  emergencyContacts: { sequenceNumber: 1 },
  successPath: "./paymentMethod",
});
const NAVIGATION = "@@router/CALL_HISTORY_METHOD";
const RECORD = "booking/Q1/country/US";

test("the record is asked for once in 5 s, but at once after a save, which leads on", async () => {
  const { dispatch, sent, typesOf } = openStep();
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(3000);
  dispatch(actions.refreshOlciData({ force: true }));
  expect(sent).toEqual([`GET ${RECORD}`]);

  dispatch(contact);
  await vi.advanceTimersByTimeAsync(500);
  // The next page asks too, while that answer is on its way.
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(3000);
  expect(sent.slice(1)).toEqual([`PUT ${RECORD}`, `GET ${RECORD}`]);
  expect(typesOf()).toEqual([
    "GET_OLCI_DATA_SUCCESS",
    actions.setEmergencyContactSuccess.type,
    NAVIGATION,
    // What was typed there is saved.
    "form/destroy",
    "GET_OLCI_DATA_SUCCESS",
  ]);
  dispatch(actions.refreshOlciData({ force: true }));
  expect(sent).toHaveLength(4);
});

test("a guest whose account names no country checks in all the same", () => {
  const { dispatch, sent, setState } = openStep();
  setState(({ account, ...state }) => ({ ...state, account: { ...account, user: { ...account.user, details: {} } } }));
  dispatch(actions.refreshOlciData({ force: true }));
  dispatch(contact);
  expect(sent).toEqual([`GET ${RECORD}`, `PUT ${RECORD}`]);
});

test.each([
  ["a contact", contact],
  ["flights", actions.setFlightDetailsAction({}, "N", "N", "./emergencyContact")],
  ["guest information", actions.setGuestInfo({ checkinGuests: {}, successPath: "./travelDocument" })],
  ["a document", actions.setTravelDocument({ immigrationDocInfos: {} })],
  ["a payer", actions.setPrepaidCashPaymentMethodAction()],
])("%s saved: who has left the page meanwhile isn't led on", async (_, save) => {
  const { dispatch, goTo, typesOf } = openStep();
  dispatch(save);
  goTo("/account/bookings");
  await vi.advanceTimersByTimeAsync(2000);
  expect(typesOf()).toHaveLength(2);
  expect(typesOf()).not.toContain(NAVIGATION);
});

test.each([
  [
    "a document",
    actions.setTravelDocument({ immigrationDocInfos: {}, formName: "VERIFY_PASSPORT" }),
    ["form/stopSubmit"],
  ],
  ["a payer", actions.setPrepaidCashPaymentMethodAction(), []],
  ["a payer's removal", actions.removePaymentMethodAction(), []],
])("%s refused opens the dialog", async (_, save, others) => {
  const { dispatch, typesOf } = openStep(() => Object.assign(new Error("Conflict"), { status: 409 }));
  dispatch(save);
  expect(typesOf().slice(1)).toEqual(["modalOLCI/setModalErrorMessage", ...others]);
});

test("a save refused behind the guest's back leaves the form alone, which may be another guest's by now", () => {
  const answer = new Subject();
  const { dispatch, goTo, typesOf } = openStep(() => answer);
  dispatch(contact);
  goTo("/checkin/1/emergencyContact");
  answer.error({ status: 409 });
  expect(typesOf()).toContain("modalOLCI/setModalErrorMessage");
  expect(typesOf()).not.toContain("form/stopSubmit");
});

test("a refused save opens the dialog and ends in the form, without the request that failed", async () => {
  const error = Object.assign(new Error("Conflict"), { status: 409, headers: { authToken: "secret" } });
  const { dispatch, emitted, sent, typesOf } = openStep(() => error);
  dispatch(contact);
  await vi.advanceTimersByTimeAsync(1000);
  expect(typesOf().slice(0, 3)).toEqual([
    actions.setEmergencyContactFailure.type,
    "modalOLCI/setModalErrorMessage",
    "form/stopSubmit",
  ]);
  expect(JSON.stringify(emitted)).not.toContain("secret");
  // It may have been too old for the server: the next try sends a new one.
  expect(sent).toEqual([`PUT ${RECORD}`, `GET ${RECORD}`]);
});

const ann = { seqNumber: "1", firstName: "Ann", immigrationDocInfos: [passport] };
const ben = { ...guests[1], seqNumber: "2" };
const newPassport = { ...passport, documentNumber: "9", issueCountryCode: "us", confirmDocumentNumber: "9" };
const storedPassport = { ...passport, documentNumber: "9", issueCountryCode: "US", issueCountryName: "United States" };
const ilse = actions.setEmergencyContact({
  emergencyContacts: { sequenceNumber: 1, lastName: "Ilse" },
  successPath: "./paymentMethod",
});
test.each<[string, Action, object, object, boolean]>([
  ["a contact", ilse, { emergencyContacts: [{ sequenceNumber: "1", lastName: "Ilse" }] }, {}, true],
  ["a contact that only Ben has", ilse, { emergencyContacts: [{ sequenceNumber: "2", lastName: "Ilse" }] }, {}, false],
  [
    "a document",
    actions.setTravelDocument({ immigrationDocInfos: newPassport }),
    { checkinGuests: [{ ...ann, immigrationDocInfos: [storedPassport], passportConfirmed: false }, ben] },
    {},
    true,
  ],
  [
    "guest information, by a server without contacts",
    actions.setGuestInfo({ checkinGuests: { eref: "a@b.c" }, successPath: "./travelDocument" }),
    { checkinGuests: [{ ...ann, eref: "a@b.c" }, ben], emergencyContacts: null },
    {},
    true,
  ],
  ["a document that isn't there", actions.setTravelDocument({ immigrationDocInfos: newPassport }), {}, {}, false],
  [
    "a flight",
    actions.setFlightDetailsAction({ before }, "Y", "N"),
    {
      checkinGuests: [
        {
          ...ann,
          guestFlightDetails: buildFlightsBody(
            checkin({ selected: 0 }),
            { before },
            { isFlyingBefore: true, isFlyingAfter: false },
          ).checkinGuests[0]?.guestFlightDetails,
        },
        ben,
      ],
    },
    {},
    true,
  ],
  ["a payer who was there before", actions.setPrepaidCashPaymentMethodAction(), {}, {}, false],
  ["a payer's removal", actions.removePaymentMethodAction(), {}, { checkinPayers: [] }, true],
  ["a payer's removal that didn't happen", actions.removePaymentMethodAction(), {}, {}, false],
])(
  "%s whose answer got lost: the server's record says what became of it",
  async (_, save, change, accounts, isMade) => {
    const { record, passengers } = checkin();
    const fetched = () => ({
      checkin: { ...record, checkinGuests: [ann, ben], ...change },
      onboardAccounts: {
        checkinPassengers: passengers,
        checkinPayers: [{ idCheckinPayer: 9, idCheckin: 1 }],
        ...accounts,
      },
    });
    const { dispatch, typesOf } = openStep(() => new Error("timeout has occurred"), fetched);
    dispatch(save);
    await vi.advanceTimersByTimeAsync(1000);
    expect(typesOf().includes("modalOLCI/setModalErrorMessage")).toBe(!isMade);
    expect(typesOf().some((type) => /SUCCESS$|Success/.test(type) && type !== "GET_OLCI_DATA_SUCCESS")).toBe(isMade);
  },
);

test("the record of a voyage that is over doesn't count for the next one, nor is it changed", () => {
  const { dispatch, sent, setState } = openStep();
  const records: unknown[] = [];
  for (const bookingNumber of ["q1", "Q2"]) {
    setState((state) => {
      const cruiseBookings = state.account.cruiseBookings.map((booking) => ({ ...booking, bookingNumber }));
      const next = { ...state, account: { ...state.account, cruiseBookings } };
      records.push(selectCheckin(next).bookingNumber, selectCheckinPayers(next).length);
      return next;
    });
  }
  expect(records).toEqual(["Q1", 1, undefined, 0]);
  dispatch(contact);
  expect(sent).toEqual([]);
});

test.each([
  ["a contact", contact],
  ["flights", actions.setFlightDetailsAction({}, "N", "N")],
])("%s saved after the new record was lost on its way goes out with that record", async (_, save) => {
  const replies = [new Error("Timed out"), { checkin: { ...checkin().record, synchronizationID: "8" } }];
  const { dispatch, bodies, sent } = openStep(undefined, () => replies.shift() ?? {});
  dispatch(actions.setGuestInfo({ checkinGuests: {}, successPath: "./travelDocument" }));
  await vi.advanceTimersByTimeAsync(1000);
  dispatch(save);
  await vi.advanceTimersByTimeAsync(2000);
  expect(sent).toEqual(["PUT", "GET", "GET", "PUT", "GET"].map((method) => `${method} ${RECORD}`));
  expect(bodies).toMatchObject([{ synchronizationID: "7" }, { synchronizationID: "8" }]);
});

test("a refused save isn't sent upon a record that the form hasn't shown: that would undo another phone's change", async () => {
  const replies = [new Error("Timed out"), { checkin: { ...checkin().record, synchronizationID: "8" } }];
  const refuse = () => Object.assign(new Error("Conflict"), { status: 409 });
  const { dispatch, bodies } = openStep(refuse, () => replies.shift() ?? {});
  for (const save of [contact, contact]) {
    dispatch(save);
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(bodies).toMatchObject([{ synchronizationID: "7" }, { synchronizationID: "7" }]);
});

test("only the guest's own payer is taken back, and nothing is sent where there is none", async () => {
  const { dispatch, sent } = openStep();
  dispatch(actions.removeCoveredPassengerAction());
  dispatch(actions.removePaymentMethodAction());
  await vi.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual([`DELETE ${RECORD}/payer/9`, `GET ${RECORD}`]);
});
