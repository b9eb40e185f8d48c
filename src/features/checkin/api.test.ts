import type { Action } from "@reduxjs/toolkit";
import { delay, of, Subject, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { formActions } from "#forms/formActions";
import { emptyForm } from "#forms/formState";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RequestOptions } from "#net/RequestOptions";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { selectCheckin } from "#state/selectors/checkin";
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
import { reducers } from "./reducers";
import { selectCheckinPayers, selectIsCheckinKnown } from "./selectors";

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

test("saving a guest's check-in doesn't send the other guests' travel documents", () => {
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
  [
    "keeps another guest's contact",
    [{ sequenceNumber: 1 }],
    [{ sequenceNumber: 1 }, { sequenceNumber: 2, lastName: "New" }],
  ],
  [
    "updates the guest's stored contact",
    [{ sequenceNumber: "2", email: "a@b.c" }],
    [{ sequenceNumber: 2, lastName: "New", email: "a@b.c" }],
  ],
])("saving an emergency contact %s", (_, emergencyContacts, expected) => {
  const record = { ...checkin().record, emergencyContacts };
  const body = buildEmergencyContactBody(checkin({ record }), { sequenceNumber: 2, lastName: "New" });
  expect(body.emergencyContacts).toEqual(expected);
});

test("a new travel document replaces a stored document of another type", () => {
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
  ["adds both flights for a guest who has none", undefined, [before, after], ["O11", "T22"]],
  ["adds only the flight after the cruise", undefined, [undefined, after], ["T22"]],
  [
    "adds the flight before the cruise when only the flight after it is stored",
    [stored("5", "T")],
    [before],
    ["O11", "T5"],
  ],
  [
    "updates the flight after the cruise when no other flight is stored",
    [stored("5", "T")],
    [undefined, after],
    ["T22"],
  ],
  [
    "updates stored flights without direction codes by their position",
    [stored("5"), stored("6")],
    [before, after],
    ["O11", "T22"],
  ],
  ["keeps a stored flight if the guest isn't flying", [stored("5", "O")], [], ["O5"]],
])("saving flight details %s", (_, flights, [there, home], expected) => {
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

test("finds the check-in sections that a guest has completed", () => {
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
  // If another guest's purchases are covered, this guest still needs a payment method.
  const others = covered.map((coverage) => ({ ...coverage, guestId: "Q101QP1" }));
  expect(done({ seqNumber: 2 }, { contacts: [], covered: others })).toEqual([]);
});

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-10T12:00Z") }));
afterEach(() => void vi.useRealTimers());

/**
 * Sets up a guest who is on the emergency contact step. `answer` returns the response to a save, and `fetched` the
 * response to a request for the check-in. Each response takes half a second.
 */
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

test("fetches the check-in immediately after a save, despite the throttle", async () => {
  const { dispatch, sent, typesOf } = openStep();
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(3000);
  dispatch(actions.refreshOlciData({ force: true }));
  expect(sent).toEqual([`GET ${RECORD}`]);

  dispatch(contact);
  await vi.advanceTimersByTimeAsync(500);
  // The next page also requests the check-in, while the refetch after the save is still running.
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(3000);
  expect(sent.slice(1)).toEqual([`PUT ${RECORD}`, `GET ${RECORD}`]);
  expect(typesOf()).toEqual([
    "GET_OLCI_DATA_SUCCESS",
    actions.setEmergencyContactSuccess.type,
    NAVIGATION,
    // The form is removed, because its values have been saved.
    "form/destroy",
    "GET_OLCI_DATA_SUCCESS",
  ]);
  dispatch(actions.refreshOlciData({ force: true }));
  expect(sent).toHaveLength(4);
});

test("the country in check-in requests defaults to the US if the guest's account has none", () => {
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
  ["a payment method", actions.setPrepaidCashPaymentMethodAction()],
])("saving %s doesn't open the next step if the guest has left the page", async (_, save) => {
  const { dispatch, goTo, typesOf } = openStep();
  dispatch(save);
  goTo("/account/bookings");
  await vi.advanceTimersByTimeAsync(2000);
  expect(typesOf()).toHaveLength(2);
  expect(typesOf()).not.toContain(NAVIGATION);
});

const CONTACT_FORM = "OLCI_EMERGENCY_CONTACT";
const removedForms = (emitted: [number, Action][]) =>
  emitted.flatMap(([, action]) => (formActions.destroy.match(action) ? action.meta.form : []));
const fillForm = (state: RootState, name: string, lastName: string): RootState => ({
  ...state,
  form: { [name]: { ...emptyForm, values: { lastName } } },
});

test.each([
  ["removes the saved form", "Ilse", [`${CONTACT_FORM}@0`]],
  ["keeps the form if it has been edited again", "Cara", []],
])("when another guest has been selected during a save, %s", async (_, lastName, removed) => {
  const { dispatch, emitted, goTo, setState } = openStep();
  setState((state) => fillForm(state, CONTACT_FORM, "Ilse"));
  dispatch(contact);
  goTo("/checkin/1/emergencyContact");
  setState(({ app, ...state }) =>
    fillForm({ ...state, app: { ...app, olci: { selectedGuest: 1 } } }, `${CONTACT_FORM}@0`, lastName),
  );
  await vi.advanceTimersByTimeAsync(1000);
  expect(removedForms(emitted)).toEqual(removed);
});

test.each([
  ["keeps the forms if a guest has joined the booking", ["Ann", "Ben", "Cara"], []],
  ["removes only the forms of a guest who has left the booking", ["ANN"], [`${CONTACT_FORM}@1`]],
  ["removes the forms if their index now belongs to a different guest", ["Ben"], [CONTACT_FORM, `${CONTACT_FORM}@1`]],
])("when the check-in is fetched, %s", async (_, names, removed) => {
  const checkinGuests = names.map((firstName, index) => ({ seqNumber: index + 1, firstName }));
  const fetched = { checkin: { ...checkin().record, checkinGuests } };
  const { dispatch, emitted, setState } = openStep(undefined, () => fetched);
  setState((state) => ({ ...state, form: { [CONTACT_FORM]: emptyForm, [`${CONTACT_FORM}@1`]: emptyForm } }));
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(1000);
  expect(removedForms(emitted)).toEqual(removed);
});

test.each([
  [
    "a document",
    actions.setTravelDocument({ immigrationDocInfos: {}, formName: "VERIFY_PASSPORT" }),
    ["form/stopSubmit"],
  ],
  ["a payment method", actions.setPrepaidCashPaymentMethodAction(), []],
  ["the removal of a payment method", actions.removePaymentMethodAction(), []],
])("opens the error dialog when the server rejects %s", async (_, save, others) => {
  const { dispatch, typesOf } = openStep(() => Object.assign(new Error("Conflict"), { status: 409 }));
  dispatch(save);
  expect(typesOf().slice(1)).toEqual(["modalOLCI/setModalErrorMessage", ...others]);
});

test("doesn't show the error from a rejected save in another guest's form", () => {
  const answer = new Subject();
  const { dispatch, goTo, typesOf } = openStep(() => answer);
  dispatch(contact);
  goTo("/checkin/1/emergencyContact");
  answer.error({ status: 409 });
  expect(typesOf()).toContain("modalOLCI/setModalErrorMessage");
  expect(typesOf()).not.toContain("form/stopSubmit");
});

test("removes secrets from the error when the server rejects a save", async () => {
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
  // The server may have rejected the save because the record was outdated, so the app fetches the current record for
  // the next attempt.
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
  ["the contact was saved", ilse, { emergencyContacts: [{ sequenceNumber: "1", lastName: "Ilse" }] }, {}, true],
  [
    "only another guest has the contact",
    ilse,
    { emergencyContacts: [{ sequenceNumber: "2", lastName: "Ilse" }] },
    {},
    false,
  ],
  [
    "the document was saved",
    actions.setTravelDocument({ immigrationDocInfos: newPassport }),
    { checkinGuests: [{ ...ann, immigrationDocInfos: [storedPassport], passportConfirmed: false }, ben] },
    {},
    true,
  ],
  [
    "the guest information was saved, and the server has no contacts",
    actions.setGuestInfo({ checkinGuests: { eref: "a@b.c" }, successPath: "./travelDocument" }),
    { checkinGuests: [{ ...ann, eref: "a@b.c" }, ben], emergencyContacts: null },
    {},
    true,
  ],
  ["the document wasn't saved", actions.setTravelDocument({ immigrationDocInfos: newPassport }), {}, {}, false],
  [
    "the flight was saved",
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
  ["the stored payment method is older than the save", actions.setPrepaidCashPaymentMethodAction(), {}, {}, false],
  ["the payment method was removed", actions.removePaymentMethodAction(), {}, { checkinPayers: [] }, true],
  ["the payment method wasn't removed", actions.removePaymentMethodAction(), {}, {}, false],
])("checks whether a save succeeded when its response is lost: %s", async (_, save, change, accounts, isMade) => {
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
});

test("ignores the stored check-in if it belongs to a previous booking", () => {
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

test.each<[string, object | null]>([
  ["is empty", null],
  ["contains no check-in", { checkin: null, onboardAccounts: null }],
  ["contains no onboard accounts", { checkin: { bookingNumber: "Q2" } }],
])("removes the previous booking's check-in when the response for the next one %s", async (_, response) => {
  const { dispatch, emitted, getState, setState } = openStep(undefined, () => response);
  setState(({ account, ...state }) => {
    const cruiseBookings = account.cruiseBookings.map((booking) => ({ ...booking, bookingNumber: "Q2" }));
    return { ...state, account: { ...account, cruiseBookings } };
  });
  dispatch(actions.refreshOlciData({ force: true }));
  await vi.advanceTimersByTimeAsync(1000);
  const { account, ...state } = getState();
  const olci = emitted.reduce((slice, [, action]) => reducers.account.olci(slice, action), account.olci);
  const nextState = { ...state, account: { ...account, olci } };
  expect([selectIsCheckinKnown(nextState), selectCheckinPayers(nextState)]).toEqual([true, []]);
});

test.each([
  ["a contact", contact],
  ["flights", actions.setFlightDetailsAction({}, "N", "N")],
])("fetches an outdated check-in again before saving %s", async (_, save) => {
  const replies = [new Error("Timed out"), { checkin: { ...checkin().record, synchronizationID: "8" } }];
  const { dispatch, bodies, sent } = openStep(undefined, () => replies.shift() ?? {});
  dispatch(actions.setGuestInfo({ checkinGuests: {}, successPath: "./travelDocument" }));
  await vi.advanceTimersByTimeAsync(1000);
  dispatch(save);
  await vi.advanceTimersByTimeAsync(2000);
  expect(sent).toEqual(["PUT", "GET", "GET", "PUT", "GET"].map((method) => `${method} ${RECORD}`));
  expect(bodies).toMatchObject([{ synchronizationID: "7" }, { synchronizationID: "8" }]);
});

test("retrying a rejected save can't overwrite changes from another device", async () => {
  const replies = [new Error("Timed out"), { checkin: { ...checkin().record, synchronizationID: "8" } }];
  const refuse = () => Object.assign(new Error("Conflict"), { status: 409 });
  const { dispatch, bodies } = openStep(refuse, () => replies.shift() ?? {});
  for (const save of [contact, contact]) {
    dispatch(save);
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(bodies).toMatchObject([{ synchronizationID: "7" }, { synchronizationID: "7" }]);
});

test("sends a request to remove a payment method only if one is stored", async () => {
  const { dispatch, sent } = openStep();
  dispatch(actions.removeCoveredPassengerAction());
  dispatch(actions.removePaymentMethodAction());
  await vi.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual([`DELETE ${RECORD}/payer/9`, `GET ${RECORD}`]);
});
