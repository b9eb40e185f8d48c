import { expect, test } from "vitest";
import { setContentRootsReader } from "#core/contentUrls";
import { logoutComplete } from "#state/actions/account";
import { resetState, resetStateKeepAuth, voyageChangeReset } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { rootReducer } from "./store/rootReducer";
import { loadStoredState } from "./store/storedState";

type Select = (state: RootState, argument: string) => unknown;
const modules = import.meta.glob<Record<string, unknown>>(
  ["../state/selectors/*.ts", "../features/**/selectors.ts", "!**/*.test.ts"],
  { eager: true },
);
/** Selectors whose argument is an object instead of a string. */
const excludedNames = ["selectDepartureItineraryDay", "selectPortIsTaxed"];
const selectors = Object.entries(Object.assign({}, ...Object.values(modules))).filter(
  (entry): entry is [string, Select] => /^select[A-Z]/.test(entry[0]) && !excludedNames.includes(entry[0]),
);
setContentRootsReader(() => ({ anchorCMSRoot: "", contentRoot: "" }));

const today = "2026-05-12";
const first = rootReducer(undefined, { type: "first" });
const { account, app, chat, cruise } = first;
const guest = { userID: "1", firstName: "Ada", lastName: "A" };
const item = { id: 1, users: ["1"], passengers: ["1"], bookedUsers: ["1"], date: today, time: "19:00" };
const dates = { estimatedEmbarkationDate: "2026-05-10", estimatedDisembarkationDate: "2026-05-17" };
const event = { id: "E1", startTime: `${today}T13:00:00`, endTime: `${today}T14:00:00` };

/** State of a guest on the third day of a voyage. */
const onBoard = {
  ...first,
  account: {
    ...account,
    user: { ...account.user, token: "t", principal: "1", party: [{ ...guest, ...dates }] },
    cruiseBookings: [{ bookingNumber: "B", shipCode: "QP", sailDate: "20260510", disembarkationDate: "20260517" }],
    itinerary: [{ date: today, portCode: "KTN", arrivalTime: "08:00" }],
    schedule: {
      ...account.schedule,
      DINING: [{ ...item, type: "DINING" }],
      EVENT: [{ ...item, type: "EVENT", startTime: event.startTime, event }],
      SHOREX: [{ ...item, type: "SHOREX", dateDprt: today, timeDprt: "09:00" }],
      XDINING_EVENT: [{ ...item, type: "XDINING_EVENT", startTime: event.startTime, event }],
    },
  },
  app: {
    ...app,
    network: "SHIP",
    itinerary: { ...app.itinerary, selectedDate: today },
    inbox: { ...app.inbox, messages: { M: { id: "M", created: `${today}T01:00:00Z` } } },
  },
  chat: {
    ...chat,
    contacts: [{ fidelioId: "2", name: "Bo | B" }],
    conversations: {
      convoList: [{ id: "C", owner: "1", participants: ["1", "2"] }],
      unreadCountMap: { C: 1 },
      userMap: { 2: { name: null, handle: null } },
    },
  },
  cruise: { ...cruise, allCruiseEvents: [event], eventActivities: [event] },
  ship: { ...first.ship, code: "QP", time: { shipTimeMillis: Date.parse(`${today}T12:00Z`), shipTimeZoneOffset: 0 } },
} as RootState;

/** Returns the state after an update from an old version of the app that stored only a few slices. */
function loadOldState() {
  const entries = { _persist: { version: 5 }, "app/homepage": {}, "app/modals": {}, "account/user": {} };
  for (const [path, slice] of Object.entries(entries)) localStorage.setItem(`root/${path}`, JSON.stringify(slice));
  return rootReducer(loadStoredState(), { type: "first" });
}

test.each<[string, RootState]>([
  ["the initial state", first],
  ["the stored state of an older version", loadOldState()],
  ["a guest on board", onBoard],
  ...[resetState(), logoutComplete(), resetStateKeepAuth(), voyageChangeReset()].map((action): [string, RootState] => [
    `the state after ${action.type}`,
    rootReducer(onBoard, action),
  ]),
])("every selector returns the same object until its slice changes: %s", (_, state) => {
  const roots = Object.entries(state).map(([key, slices]) => [key, { ...slices }]);
  const unchanged: RootState = Object.fromEntries(roots);
  const isRoot = (answer: unknown) => Object.values(state).includes(answer as never);
  const changed = selectors.filter(([, select]) => {
    const answer = select(state, today);
    return !isRoot(answer) && !Object.is(select(unchanged, today), answer);
  });
  expect(changed.map(([name]) => name)).toEqual([]);
});
