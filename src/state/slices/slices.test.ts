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
const reduceActions = (...actions: UnknownAction[]) => actions.reduce(reduce, undefined) as Tree;

const content = (id: string, data: object, references = {}) =>
  ({ id, name: id, path: "", root: "quillmar", type: "", data, references }) as never;
const { activeActions, featureActions, scheduleActions } = guidedFeatureActions;
const createSchedule = (active: boolean) =>
  scheduleActions.fetchGuidedFeatureScheduleSuccess([
    content("s", { active, guidedFeature: { pathRef: "p" }, days: 2 }, { p: { id: "wifi", root: "quillmar" } }),
  ]);

const loadFlagFilePath = (path: string) =>
  loadFeatureFlagsPathSuccess({ results: [{ files: { a: { path } } }] } as never);

test.each<[string, UnknownAction[], (state: Tree) => unknown, unknown]>([
  [
    "doneWaitingFor removes a name even if it was added twice",
    [startWaitingFor("A"), startWaitingFor("B"), startWaitingFor("A"), doneWaitingFor("A")],
    ({ app }) => app.waiting,
    ["B"],
  ],
  [
    "appStart doesn't clear the names in app.waiting",
    [startWaitingFor("A"), appStart()],
    ({ app }) => app.waiting,
    ["A"],
  ],
  [
    "turns a relative path to the feature flag file into an absolute one",
    [loadFlagFilePath("flags.json")],
    ({ app }) => app.flagFilePath,
    "/anchor/api/flags.json",
  ],
  [
    "keeps an absolute path to the feature flag file",
    [loadFlagFilePath("/flags.json")],
    ({ app }) => app.flagFilePath,
    "/flags.json",
  ],
  [
    "updating one member of a slice keeps the other members",
    [setSelectedShorexIndex(2)],
    ({ app }) => app.shorex,
    { ...initialState.app.shorex, selectedIndex: 2 },
  ],
  ["a negative scroll index becomes 0", [setScrollToIndex("L", -4)], ({ app }) => app.scrollToIndex, { L: 0 }],
  [
    "ignores a pull-to-refresh callback that isn't a function",
    [pullRefreshAddCallback("a", {} as never)],
    ({ app }) => app.pullRefresh,
    {},
  ],

  [
    "hasConnectedToShip stays true when the guest goes ashore",
    [updateNetworkState("SHIP"), updateNetworkState("CLOUD")],
    ({ account }) => account.hasConnectedToShip,
    true,
  ],
  [
    "adds a missing ship name to a linked booking",
    [linkBookingSuccess({ details: { bookings: [{ shipCode: "QP" }, { shipCode: "QP", shipName: "Own" }] } } as never)],
    ({ account }) => account.cruiseBookings.map(({ shipName }) => shipName),
    ["Quillmar Pellaven", "Own"],
  ],

  [
    "stores an empty list of credits for a guest who has none",
    [fetchFccSuccess({})],
    ({ account }) => account.futureCruiseCreditDeposit,
    { futureCruiseCredits: [] },
  ],

  [
    "ignores the cloud's placeholder ship code PUBLIC",
    [updateActiveShip({ code: "PUBLIC", name: "X" })],
    ({ ship }) => [ship.code, ship.name],
    [null, null],
  ],
  [
    "removes the first slash from the ship's name",
    [updateActiveShip({ code: "QP", name: "A/B/C" })],
    ({ ship }) => ship.name,
    "AB/C",
  ],
  [
    "leaves the ship's name empty if the ship's code is unknown",
    [loginSuccess({ shipCode: "XX" })],
    ({ ship }) => [ship.code, ship.name],
    ["XX", null],
  ],
  [
    "a linked booking also changes the ship's name, which is the name of its Wi-Fi",
    [updateActiveShip({ code: "QP", name: "Quillmar Pellaven" }), linkBookingSuccess({ shipCode: "QD" })],
    ({ ship }) => [ship.code, ship.name],
    ["QD", "Quillmar Dravelle"],
  ],
  [
    "incrementShipTime advances the ship's clock",
    [shipTimeActions.updateShipTime({ shipTimeMillis: 1 }), shipTimeActions.incrementShipTime(60000)],
    ({ ship }) => ship.time,
    { shipTimeMillis: 60001 },
  ],

  [
    "the check-in error dialog says that the details were not saved",
    [olciModalActions.setModalErrorMessage({ error: { message: appMessages.exceptionOccurred.defaultMessage } })],
    ({ app }) => app.modals.olci,
    { isOpen: true, formName: "", error: { message: appMessages.yourDetailsWereNotSaved } },
  ],
  [
    "clearing the waitlist booking also clears its status",
    [
      virtualQueueModalActions.setLoadingBooking(true),
      virtualQueueModalActions.setBookingStatus({}),
      virtualQueueModalActions.clearUserBooking(),
    ],
    ({ app: { modals } }) => [modals.virtualQueue.bookingStatus, modals.virtualQueue.isLoadingBooking],
    [null, true],
  ],

  [
    "keeps the offline guide if the server sends no guides",
    [appStart(), featureActions.fetchGuidedPagesSuccess([])],
    ({ app }) => Object.keys(app.guidedFeatures.features),
    ["offline-connectWiFi"],
  ],
  [
    "skips a guide that has no pages",
    [
      featureActions.fetchGuidedPagesSuccess([
        content("broken", {}),
        content(
          "tour",
          { features: [{ guidedPage: { pathRef: "p" }, template: "Guide" }] },
          { p: { id: "a", data: {} } },
        ),
      ]),
    ],
    ({ app }) => Object.keys(app.guidedFeatures.features),
    ["offline-connectWiFi", "quillmar-tour"],
  ],
  [
    "a dismissed guide stays dismissed when it is fetched again",
    [createSchedule(true), scheduleActions.setScheduledFeatureStatus("s", "DISMISSED"), createSchedule(true)],
    ({ app }) => app.guidedFeatures.schedule.s,
    { status: "DISMISSED", guidedFeature: { id: "quillmar-wifi" }, days: 2 },
  ],
  [
    "skips a schedule entry that has no guide",
    [
      scheduleActions.fetchGuidedFeatureScheduleSuccess([
        content("t", { active: true }),
        ...createSchedule(true).payload,
      ]),
    ],
    ({ app }) => Object.keys(app.guidedFeatures.schedule),
    ["s"],
  ],
  [
    "removes an inactive guide from the schedule",
    [createSchedule(true), createSchedule(false)],
    ({ app }) => app.guidedFeatures.schedule,
    {},
  ],
  [
    "a guide becomes active when the guest opens it",
    [activeActions.guidedFeatureSetActive("offline-connectWiFi")],
    ({ app }) => app.guidedFeatures.active,
    { featureId: "offline-connectWiFi" },
  ],
])("%s", (_, actions, select, expected) => expect(select(reduceActions(...actions))).toEqual(expected));

test("resolveDrawerModal waits for each action before dispatching the next", async () => {
  const order: unknown[] = [];
  const dispatch = vi.fn(async (action: UnknownAction) => {
    await Promise.resolve();
    order.push(action.type);
  });
  const actions = [{ type: "first" }, { type: "second" }];
  await drawerModalActions.resolveDrawerModal({ actions })(dispatch as never, () => ({}), undefined);
  expect(order.filter((type) => type === "first" || type === "second")).toEqual(["first", "second"]);
});
