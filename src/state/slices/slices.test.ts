import { combineReducers, type UnknownAction } from "@reduxjs/toolkit";
import { expect, test, vi } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { fetchFccSuccess, linkBookingSuccess, loginSuccess } from "../actions/account";
import { appStart } from "../actions/app";
import { setSelectedShorexIndex } from "../actions/excursions";
import { loadFeatureFlagsPathSuccess } from "../actions/featureFlags";
import { updateNetworkState } from "../actions/network";
import { pullRefreshAddCallback, setScrollToIndex } from "../actions/screen";
import { shipTimeActions, updateActiveShip } from "../actions/ship";
import { doneWaitingFor, startWaitingFor } from "../actions/waiting";
import { combineSliceReducers } from "../combineSliceReducers";
import { initialState } from "../initialState";
import { guidedFeatureActions } from "./guidedFeatures";
import { drawerModalActions, olciModalActions, virtualQueueModalActions } from "./modals";
import { reducers } from "./reducers";

const reduce = combineReducers({
  account: combineSliceReducers("account", [reducers]),
  app: combineSliceReducers("app", [reducers]),
  cruise: combineSliceReducers("cruise", [reducers]),
  ship: combineSliceReducers("ship", [reducers]),
});
type Tree = ReturnType<typeof reduce>;
const after = (...actions: UnknownAction[]) => actions.reduce(reduce, undefined) as Tree;

const content = (id: string, data: object, references = {}) =>
  ({ id, name: id, path: "", root: "quillmar", type: "", data, references }) as never;
const { activeActions, featureActions, scheduleActions } = guidedFeatureActions;
const scheduled = (active: boolean) =>
  scheduleActions.fetchGuidedFeatureScheduleSuccess([
    content("s", { active, guidedFeature: { pathRef: "p" }, days: 2 }, { p: { id: "wifi", root: "quillmar" } }),
  ]);

const flagFile = (path: string) => loadFeatureFlagsPathSuccess({ results: [{ files: { a: { path } } }] } as never);

test.each<[string, UnknownAction[], (state: Tree) => unknown, unknown]>([
  [
    "a name waited for twice is done at once",
    [startWaitingFor("A"), startWaitingFor("B"), startWaitingFor("A"), doneWaitingFor("A")],
    ({ app }) => app.waiting,
    ["B"],
  ],
  ["what runs when the app has started", [startWaitingFor("A"), appStart()], ({ app }) => app.waiting, ["A"]],
  ["a relative flag file", [flagFile("flags.json")], ({ app }) => app.flagFilePath, "/anchor/api/flags.json"],
  ["an absolute flag file", [flagFile("/flags.json")], ({ app }) => app.flagFilePath, "/flags.json"],
  [
    "a member of a slice that several features share",
    [setSelectedShorexIndex(2)],
    ({ app }) => app.shorex,
    { ...initialState.app.shorex, selectedIndex: 2 },
  ],
  ["a row above the list", [setScrollToIndex("L", -4)], ({ app }) => app.scrollToIndex, { L: 0 }],
  ["a callback after a reload", [pullRefreshAddCallback("a", {} as never)], ({ app }) => app.pullRefresh, {}],

  [
    "a guest ashore has been on the ship",
    [updateNetworkState("SHIP"), updateNetworkState("CLOUD")],
    ({ account }) => account.hasConnectedToShip,
    true,
  ],
  [
    "a linked booking gets its ship's name",
    [linkBookingSuccess({ details: { bookings: [{ shipCode: "QP" }, { shipCode: "QP", shipName: "Own" }] } } as never)],
    ({ account }) => account.cruiseBookings.map(({ shipName }) => shipName),
    ["Quillmar Pellaven", "Own"],
  ],

  [
    "a guest without credits",
    [fetchFccSuccess({})],
    ({ account }) => account.futureCruiseCreditDeposit,
    { futureCruiseCredits: [] },
  ],

  ["no ship", [updateActiveShip({ code: "PUBLIC", name: "X" })], ({ ship }) => [ship.code, ship.name], [null, null]],
  ["a ship's name", [updateActiveShip({ code: "QP", name: "A/B/C" })], ({ ship }) => ship.name, "AB/C"],
  ["a ship nobody knows", [loginSuccess({ shipCode: "XX" })], ({ ship }) => [ship.code, ship.name], ["XX", null]],
  [
    "the ship's clock goes on",
    [shipTimeActions.updateShipTime({ shipTimeMillis: 1 }), shipTimeActions.incrementShipTime(60000)],
    ({ ship }) => ship.time,
    { shipTimeMillis: 60001 },
  ],

  [
    "the check-in's error dialog",
    [olciModalActions.setModalErrorMessage({ error: { message: appMessages.exceptionOccurred.defaultMessage } })],
    ({ app }) => app.modals.olci,
    { isOpen: true, formName: "", error: { message: appMessages.yourDetailsWereNotSaved } },
  ],
  [
    "a cleared booking of the waitlist",
    [
      virtualQueueModalActions.setLoadingBooking(true),
      virtualQueueModalActions.setBookingStatus({}),
      virtualQueueModalActions.clearUserBooking(),
    ],
    ({ app: { modals } }) => [modals.virtualQueue.bookingStatus, modals.virtualQueue.isLoadingBooking],
    [null, true],
  ],

  [
    "the offline guide is always there",
    [appStart(), featureActions.fetchGuidedPagesSuccess([])],
    ({ app }) => Object.keys(app.guidedFeatures.features),
    ["offline-connectWiFi"],
  ],
  [
    "a guide without pages costs no other",
    [
      featureActions.fetchGuidedPagesSuccess([
        content("broken", {}),
        content("tour", { features: [{ guidedPage: { pathRef: "p" }, template: "Guide" }] }, { p: { id: "a" } }),
      ]),
    ],
    ({ app }) => Object.keys(app.guidedFeatures.features),
    ["offline-connectWiFi", "quillmar-tour"],
  ],
  [
    "a dismissed guide stays so when it is fetched again",
    [scheduled(true), scheduleActions.setScheduledFeatureStatus("s", "DISMISSED"), scheduled(true)],
    ({ app }) => app.guidedFeatures.schedule.s,
    { status: "DISMISSED", guidedFeature: { id: "quillmar-wifi" }, days: 2 },
  ],
  [
    "an entry of the schedule that names no guide costs no other",
    [scheduleActions.fetchGuidedFeatureScheduleSuccess([content("t", { active: true }), ...scheduled(true).payload])],
    ({ app }) => Object.keys(app.guidedFeatures.schedule),
    ["s"],
  ],
  ["a guide that ended", [scheduled(true), scheduled(false)], ({ app }) => app.guidedFeatures.schedule, {}],
  [
    "a guide opened by hand",
    [activeActions.guidedFeatureSetActive("offline-connectWiFi")],
    ({ app }) => app.guidedFeatures.active,
    { featureId: "offline-connectWiFi" },
  ],
])("%s", (_, actions, select, expected) => expect(select(after(...actions))).toEqual(expected));

test("a drawer runs its actions one after the other", async () => {
  const order: unknown[] = [];
  const dispatch = vi.fn(async (action: UnknownAction) => {
    await Promise.resolve();
    order.push(action.type);
  });
  const actions = [{ type: "first" }, { type: "second" }];
  await drawerModalActions.resolveDrawerModal({ actions })(dispatch as never, () => ({}), undefined);
  expect(order.filter((type) => type === "first" || type === "second")).toEqual(["first", "second"]);
});
