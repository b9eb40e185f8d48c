import { type Action, createAction } from "@reduxjs/toolkit";
import { catchError, defer, delay, map, NEVER, of, throwError, timer } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { ApiError } from "#core/ApiError";
import type { NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { clearToken, logoutComplete, logoutSuccess } from "#state/actions/account";
import { appStart, voyageChangeReset } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import type { RootState } from "#state/RootState";
import type { ApiEpicDescriptor } from "./ApiEpicDescriptor";
import { createApiEpic } from "./createApiEpic";
import { createContentEpic } from "./createContentEpic";
import { createEpicTestStore } from "./createEpicTestStore";
import { setDisplayedPage } from "./displayedPage";
import type { RequestOptions } from "./RequestOptions";

const ask = createAction<{ id: string; force?: boolean }>("ask");
const askAgain = createAction("askAgain");
const answered = createAction<string>("answered");

/** Runs an epic with this descriptor. `requests` contains the time and path of each request. */
function runEpic(
  descriptor: Partial<ApiEpicDescriptor<typeof ask, string>> = {},
  send = (path: string, _options: RequestOptions = {}) => of(`answer to ${path}`).pipe(delay(100)),
) {
  const epic = createApiEpic({
    name: "test",
    triggeringActions: [ask],
    apiPath: ({ payload }) => `/${payload?.id}`,
    successActionCreator: answered,
    failureActionCreator: () => ({ type: "failed" }),
    ...descriptor,
  });
  const start = Date.now();
  const requests: [number, string][] = [];
  const getJson = (path: string, options?: RequestOptions) =>
    defer(() => {
      requests.push([Date.now() - start, path]);
      return send(path, options);
    });
  const testStore = createEpicTestStore(epic, { getJson, postJson: getJson });
  const types = () =>
    testStore.emitted.map(([, action]) => ("name" in action ? `${action.type} ${action.name}` : action.type));
  return { ...testStore, requests, types };
}

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test("an API call sets its waiting flag first and clears it last", async () => {
  const steps: Partial<ApiEpicDescriptor<typeof ask, string>> = {
    waitingIdentifier: "TEST",
    onStartActionCreator: () => [{ type: "started" }, null, false],
    onCompleteActionCreator: () => ({ type: "completed" }),
  };
  const succeeding = runEpic(steps);
  succeeding.dispatch(ask({ id: "1" }));
  await pass(100);
  expect(succeeding.types()).toEqual([
    "START_WAITING_FOR TEST",
    "started",
    "answered",
    "completed",
    "DONE_WAITING_FOR TEST",
  ]);

  const failing = runEpic(steps, () => throwError(() => ({ message: "refused" })));
  failing.dispatch(ask({ id: "1" }));
  await pass(0);
  expect(failing.types()).toEqual([
    "START_WAITING_FOR TEST",
    "started",
    "error/epicError",
    "failed",
    "completed",
    "DONE_WAITING_FOR TEST",
  ]);
  await pass(5000);
  failing.dispatch(ask({ id: "2" }));
  expect(failing.requests).toHaveLength(2);
});

test.each([
  ["the first in 5 s by default", {}, [0, 3000, 6000], [0, 6000]],
  ["the first and the last in 5 s if `trailing` is set", { trailing: true }, [0, 3000, 9000], [0, 5000, 10_000]],
  ["the first in the given `time`", { time: 1000 }, [0, 500, 1500], [0, 1500]],
])("sends only one request for several triggers: %s", async (_name, throttle, triggerTimes, sent) => {
  const { dispatch, requests } = runEpic({ options: { throttle } });
  for (const at of triggerTimes) setTimeout(() => dispatch(ask({ id: "1" })), at);
  await pass(20_000);
  expect(requests.map(([at]) => at)).toEqual(sent);
});

test.each<[string, [at: number, id: string][], string[]]>([
  [
    "ignores a request to the same path while one is running, and for a second after its success",
    [
      [0, "a"],
      [50, "a"],
      [1000, "a"],
      [1200, "a"],
    ],
    ["a 0", "a 1200"],
  ],
  [
    "repeats a request right after its failure",
    [
      [0, "refused"],
      [50, "refused"],
      [110, "refused"],
    ],
    ["refused 0", "refused 110"],
  ],
  [
    "sends requests to other paths",
    [
      [0, "a"],
      [50, "b"],
    ],
    ["a 0", "b 50"],
  ],
])("when a guest changes data, %s", async (_, taps, sent) => {
  const { dispatch, requests, types } = runEpic({ type: "postJson" }, (path) =>
    timer(100).pipe(
      map(() => {
        if (path === "/refused") throw { message: "refused" };
        return path;
      }),
    ),
  );
  for (const [at, id] of taps) setTimeout(() => dispatch(ask({ id })), at);
  await pass(5000);
  expect(requests.map(([at, path]) => `${path.slice(1)} ${at}`)).toEqual(sent);
  // Each request has been answered, even if another one was sent in the meantime.
  expect(types().filter((type) => ["answered", "failed"].includes(type))).toHaveLength(sent.length);
});

test("after a change has succeeded, ignores further taps until the next page is on the screen", async () => {
  const { dispatch, requests, setState } = runEpic({ type: "postJson" });
  const openPage = (key: string) =>
    setState((state) => ({ ...state, router: { location: { pathname: "/", search: "", hash: "", key } } }));
  openPage("form");
  setDisplayedPage("form");
  dispatch(ask({ id: "1" }));
  await pass(100);
  openPage("confirmation");
  await pass(5000);
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(1);
  setDisplayedPage("confirmation");
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(2);
});

test("ignores a double tap even if the success action also cancels the call, as for a sign-in", async () => {
  const { dispatch, requests } = runEpic({ type: "postJson", cancellingActions: [answered] });
  dispatch(ask({ id: "1" }));
  await pass(150);
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(1);
});

test("throttles requests for each path separately", async () => {
  const { dispatch, requests } = runEpic({ options: { throttle: { throttleUrlTime: true } } });
  const dispatchAndWait = async (id: string, more: { force?: boolean } = {}) => {
    dispatch({ ...ask({ id }), ...more });
    await pass(1000);
  };
  await dispatchAndWait("a");
  await dispatchAndWait("a");
  await dispatchAndWait("b");
  await dispatchAndWait("a", { force: true });
  dispatch(ask({ id: "a", force: true }));
  await pass(121_000);
  await dispatchAndWait("a");
  // Dispatch three actions in the same tick.
  for (const id of ["a", "a", "b"]) dispatch(ask({ id, force: true }));
  expect(requests.map(([at, path]) => `${path} ${at / 1000}`)).toEqual([
    "/a 0",
    "/b 2",
    "/a 3",
    "/a 4",
    "/a 125",
    "/a 126",
    "/b 126",
  ]);
});

test.each([
  ["once in two minutes", {}, [0, 130_000]],
  ["each time if the descriptor turns off the throttle", { throttle: { time: 0 } }, [0, 1000, 130_000]],
])("a content search is sent %s", async (_, options, sent) => {
  const searchTimes: number[] = [];
  const getContentJson = () => {
    searchTimes.push(Date.now() - start);
    return of({ results: [] });
  };
  const start = Date.now();
  const search = createContentEpic({ name: "search", triggeringActions: [ask], contentPath: "/search", options });
  const { dispatch } = createEpicTestStore(search, { getContentJson });
  for (const at of [0, 1000, 130_000]) setTimeout(() => dispatch(ask({ id: "1" })), at);
  await pass(130_000);
  expect(searchTimes).toEqual(sent);
});

test("restarts the throttle period of a path when the response arrives", async () => {
  const { dispatch, requests } = runEpic({ options: { throttle: { throttleUrlTime: 5000 } } }, (path) =>
    of(path).pipe(delay(4000)),
  );
  for (const at of [0, 6000, 9000]) setTimeout(() => dispatch(ask({ id: "1" })), at);
  await pass(20_000);
  expect(requests.map(([at]) => at)).toEqual([0, 9000]);
});

test("stops throttling a path when the device's clock is set back", async () => {
  const { dispatch, requests } = runEpic({ options: { throttle: { throttleUrlTime: true } } });
  dispatch(ask({ id: "1" }));
  await pass(1000);
  vi.setSystemTime(Date.now() - TIME_CONSTANTS.ONE_HOUR_MS);
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(2);
});

test("throttles only the most recent path if `lastPathOnly` is set", async () => {
  const { dispatch, requests } = runEpic({ options: { throttle: { throttleUrlTime: true, lastPathOnly: true } } });
  for (const id of ["a", "b", "b", "a"]) {
    dispatch(ask({ id }));
    await pass(1000);
  }
  expect(requests.map(([, path]) => path)).toEqual(["/a", "/b", "/a"]);
});

test("checks `filter` again before sending a request delayed by a trailing throttle", async () => {
  let isSignedIn = true;
  const { dispatch, requests } = runEpic({ options: { filter: () => isSignedIn, throttle: { trailing: true } } });
  dispatch(ask({ id: "1" }));
  await pass(1000);
  dispatch(ask({ id: "2" }));
  isSignedIn = false;
  await pass(10_000);
  expect(requests).toEqual([[0, "/1"]]);
});

test("allows a request to be repeated immediately after it fails or is cancelled", async () => {
  const { dispatch, requests } = runEpic({ options: { throttle: { throttleUrlTime: true } } }, (path) =>
    path === "/failing" ? throwError(() => ({ message: "No Network" })) : NEVER,
  );
  const dispatchAndWait = async (id: string, ms: number) => {
    dispatch(ask({ id }));
    await pass(ms);
  };
  await dispatchAndWait("failing", 10);
  await dispatchAndWait("failing", 10);
  await dispatchAndWait("silent", 30_000);
  await dispatchAndWait("silent", 10);
  dispatch({ type: "logout" });
  await dispatchAndWait("silent", 10);
  await dispatchAndWait("other", 10);
  await dispatchAndWait("silent", 10);
  expect(requests.map(([, path]) => path)).toEqual([
    "/failing",
    "/failing",
    "/silent",
    "/silent",
    "/silent",
    "/other",
    "/silent",
  ]);
});

test.each([logoutSuccess(), logoutComplete(), clearToken(), voyageChangeReset()])(
  "fetches data again immediately after %j clears it",
  async (reset) => {
    for (const [throttle, inSameTick] of [
      [undefined],
      [{ throttleUrlTime: true }],
      [{ throttleUrlTime: true }, true],
    ] as const) {
      const { dispatch, requests } = runEpic({ options: { throttle } });
      dispatch(ask({ id: "1" }));
      if (!inSameTick) await pass(1000);
      dispatch(reset);
      dispatch(ask({ id: "1" }));
      expect(requests).toHaveLength(2);
    }
  },
);

test.each([
  [undefined, 2],
  [60_000, 1],
])("a voyage change ends only short throttles for POST requests: %s ms, %i requests", async (time, expected) => {
  const { dispatch, requests } = runEpic({ type: "postJson", options: { triggeredBy: "app", throttle: { time } } });
  for (const action of [ask({ id: "1" }), voyageChangeReset(), ask({ id: "1" })]) {
    dispatch(action);
    await pass(1000);
  }
  expect(requests).toHaveLength(expected);
});

test.each([
  ["after a GET request that failed", "getJson", "fails", ["SHIP", "OFFLINE", "SHIP"], 2],
  ["after a GET request to the cloud", "getJson", "responds", ["CLOUD", "PENDING", "SHIP"], 2],
  ["after a GET request during a network check", "getJson", "responds", ["PENDING", "CLOUD", "SHIP"], 2],
  ["unless the app reconnects to the same servers", "getJson", "responds", ["SHIP", "OFFLINE", "PENDING", "SHIP"], 1],
  ["unless the device leaves the ship's network", "getJson", "responds", ["SHIP", "PENDING", "CLOUD"], 1],
  ["unless the app changes data by itself", "postJson", "fails", ["CLOUD", "SHIP"], 1],
] as const)("a network change ends the throttle %s", async (_, type, outcome, networks, calls) => {
  const { dispatch, requests, setState } = runEpic({ type, options: { triggeredBy: "app" } }, () =>
    outcome === "fails" ? throwError(() => new TypeError("No Network")) : of("reply"),
  );
  const [networkAtRequest, ...laterNetworks] = networks;
  setState((state) => ({ ...state, app: { ...state.app, network: networkAtRequest } }));
  dispatch(ask({ id: "1" }));
  await pass(1000);
  for (const network of laterNetworks) dispatch(updateNetworkState(network));
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(calls);
});

test("a network change doesn't end the throttle if the last request succeeded", async () => {
  const { dispatch, requests, setState } = runEpic({}, (path) =>
    path === "/failing" ? throwError(() => new TypeError("No Network")) : of(path),
  );
  setState((state) => ({ ...state, app: { ...state.app, network: "OFFLINE" } }));
  dispatch(ask({ id: "failing" }));
  await pass(5000);
  dispatch(ask({ id: "1" }));
  dispatch(updateNetworkState("CLOUD"));
  dispatch(ask({ id: "1" }));
  expect(requests).toHaveLength(2);
});

const goOnline = (epic: Pick<ReturnType<typeof runEpic>, "dispatch" | "setState">, network: NetworkState = "CLOUD") => {
  epic.setState((state) => ({ ...state, app: { ...state.app, network } }));
  epic.dispatch(updateNetworkState(network));
  return pass(1000);
};
const openPage = ({ setState }: Pick<ReturnType<typeof runEpic>, "setState">, pathname: string) =>
  setState((state) => ({ ...state, router: { location: { pathname } } }) as RootState);

test("sends an app's request if the same action ends its throttle and triggers it", async () => {
  const epic = runEpic(
    { type: "postJson", triggeringActions: [updateNetworkState] as never, options: { triggeredBy: "app" } },
    () => throwError(() => new TypeError("No Network")),
  );
  await goOnline(epic, "OFFLINE");
  await goOnline(epic, "CLOUD");
  expect(epic.requests).toHaveLength(2);
});

test.each([
  ["without a response", new TypeError("Failed to fetch")],
  ["with a response from a proxy", { status: 502 }],
])("repeats a GET request %s once each time the app is online again", async (_, error) => {
  let isAnswered = false;
  const epic = runEpic({}, (path) => (isAnswered ? of(path).pipe(delay(100)) : throwError(() => error)));
  epic.dispatch(ask({ id: "1" }));
  await pass(1000);
  await goOnline(epic, "OFFLINE");
  await goOnline(epic, "PENDING");
  expect(epic.requests).toHaveLength(1);
  await goOnline(epic, "CLOUD");
  expect(epic.requests).toHaveLength(2);
  isAnswered = true;
  for (const network of ["SHIP", "OFFLINE", "SHIP", "CLOUD"] as const) await goOnline(epic, network);
  await pass(60_000);
  expect(epic.requests.map(([at]) => at)).toEqual([0, 3000, 4000]);
});

test("repeats a request that was sent before the app was online again, but fails afterwards", async () => {
  const epic = runEpic({}, () => NEVER);
  epic.dispatch(ask({ id: "1" }));
  await goOnline(epic, "OFFLINE");
  await goOnline(epic);
  await pass(120_000);
  expect(epic.requests.map(([at]) => at)).toEqual([0, 30_000]);
});

test("when the app is online again, repeats the newest trigger that was dropped while offline", async () => {
  const isOnCloud = (_action: unknown, { app }: RootState) => app.network === "CLOUD";
  for (const filter of [undefined, isOnCloud]) {
    const epic = runEpic({ options: { filter } }, (path) =>
      epic.getState().app.network === "OFFLINE" ? throwError(() => new TypeError("No Network")) : of(path),
    );
    await goOnline(epic, "OFFLINE");
    for (const id of ["1", "2"]) {
      openPage(epic, `/${id}`);
      epic.dispatch(ask({ id }));
      await pass(1000);
    }
    await goOnline(epic);
    expect(epic.requests.at(-1)?.[1]).toBe("/2");
    expect(epic.requests).toHaveLength(filter ? 1 : 2);
  }
});

test("repeats a trigger that `filter` dropped while the app was checking the network", async () => {
  const isOnShip = (_action: unknown, { app }: RootState) => app.network === "SHIP";
  const epic = runEpic({ options: { filter: isOnShip } }, (path) => of(path));
  await goOnline(epic, "PENDING");
  epic.dispatch(ask({ id: "1" }));
  await goOnline(epic, "OFFLINE");
  await goOnline(epic, "SHIP");
  expect(epic.requests).toHaveLength(1);
});

test("repeats a page's trigger that was dropped because the app had just started the same request", async () => {
  const fail = () => {
    throw new TypeError("Failed to fetch");
  };
  const epic = runEpic({ triggeringActions: [ask, appStart] as never }, () => timer(3000).pipe(map(fail)));
  epic.dispatch(appStart());
  await pass(1000);
  epic.dispatch(ask({ id: "1" }));
  await pass(5000);
  await goOnline(epic);
  expect(epic.requests.map(([, path]) => path)).toEqual(["/undefined", "/1"]);
});

interface RepeatCase {
  descriptor?: Partial<ApiEpicDescriptor<typeof ask, string>>;
  error?: Partial<ApiError>;
  nextPage?: string;
  nextAction?: Action;
}

test.each<[string, RepeatCase]>([
  ["the server has rejected it", { error: { status: 404 } }],
  ["it changes data", { descriptor: { type: "postJson" } }],
  ["the guest has tapped a button for it", { descriptor: { options: { triggeredBy: "guest" } } }],
  ["the guest has left the page", { nextPage: "/second" }],
  ["the guest has signed out", { nextAction: { type: "logout" } }],
  ["another action has cancelled it", { descriptor: { cancellingActions: [askAgain] }, nextAction: askAgain() }],
])("doesn't repeat a request if %s", async (_reason, { descriptor, error = {}, nextPage = "/first", nextAction }) => {
  const epic = runEpic(descriptor, () => throwError(() => error));
  openPage(epic, "/first");
  epic.dispatch(ask({ id: "1" }));
  await pass(6000);
  openPage(epic, nextPage);
  if (nextAction) epic.dispatch(nextAction);
  await goOnline(epic);
  expect(epic.requests).toHaveLength(1);
});

test("clears a running call's waiting flag when a newer call replaces it", async () => {
  const { dispatch, emitted, types } = runEpic(
    { triggeringActions: [ask, askAgain] as never, options: { triggeredBy: "guest" } },
    (path) => of(path).pipe(delay(path === "/slow" ? 1000 : 100)),
  );
  dispatch(ask({ id: "slow" }));
  await pass(500);
  dispatch(askAgain());
  await pass(1000);
  expect(types()).toEqual([
    "START_WAITING_FOR ask",
    "DONE_WAITING_FOR ask",
    "START_WAITING_FOR askAgain",
    "answered",
    "DONE_WAITING_FOR askAgain",
  ]);
  expect(emitted[3]?.[0]).toBe(600);
});

test("aborts a request that exceeds its timeout", async () => {
  let signal: AbortSignal | undefined;
  const { dispatch, types } = runEpic({ apiOptions: { timeout: 2000 } }, (_path, options) => {
    signal = options?.controller?.signal;
    return NEVER;
  });
  dispatch(ask({ id: "1" }));
  await pass(1999);
  expect(types()).toEqual(["START_WAITING_FOR ask"]);
  expect(signal?.aborted).toBe(false);
  await pass(1);
  expect(types().slice(1)).toEqual(["error/epicError", "failed", "DONE_WAITING_FOR ask"]);
  expect(signal?.aborted).toBe(true);
});

test.each([
  ["getJson", {}, "failed"],
  ["getJson", { acceptsNoContent: true }, "answered"],
  ["postJson", {}, "answered"],
  ["postJson", { acceptsNoContent: false }, "failed"],
] as const)("checks whether an empty response is a success: %s with %j emits %s", (type, options, expected) => {
  const epic = createApiEpic({
    name: "test",
    triggeringActions: [askAgain],
    type,
    apiPath: "/",
    options,
    successActionCreator: (reply: number) => answered(String(reply)),
    failureActionCreator: () => ({ type: "failed" }),
  });
  const { dispatch, emitted } = createEpicTestStore(epic, { [type]: () => of(204) });
  dispatch(askAgain());
  expect(emitted.map((entry) => entry[1].type)).toContain(expected);
});

test.each([
  ["succeeds if the server has made the change", {}, [{ has: true }], "answered found", 1],
  ["fails if the server hasn't made the change", {}, [{ has: false }], "failed lost", 1],
  ["succeeds if a repeated check finds the change", { status: 502 }, [{}, { has: true }], "answered found", 2],
  ["fails if the server can't be checked", {}, [], "failed lost", 6],
  ["fails without a check if the server rejected the change", { status: 409 }, [], "failed lost", 0],
  ["fails without a check if the request was never sent", { message: "No Network" }, [], "failed No Network", 0],
])(
  "after a failed request, a call with `lostReply` %s",
  async (_name, error: object, checks: { has?: boolean }[], outcome, checkCount) => {
    let count = 0;
    const { dispatch, types, emitted } = runEpic(
      {
        lostReply: () =>
          defer(() => {
            const { has } = checks[count++] ?? {};
            return has === undefined ? throwError(() => ({ message: "dropped" })) : of(has && "found");
          }),
        failureActionCreator: ({ message }) => ({ type: "failed", payload: message }) as never,
      },
      () => throwError(() => ({ message: "lost", ...error })),
    );
    dispatch(ask({ id: "1" }));
    await pass(30_000);
    const [, last] = emitted.at(-2) as [number, { type: string; payload: string }];
    expect(`${last.type} ${last.payload}`).toBe(outcome);
    expect(types().at(-1)).toBe("DONE_WAITING_FOR ask");
    expect(count).toBe(checkCount);
  },
);

test.each(["logout", "LOGOUT_SUCCESS", "CLEAR_TOKEN"])(
  "%s aborts running requests, except the sign-out request itself",
  async (end) => {
    let signal: AbortSignal | undefined;
    const send = (path: string, options?: RequestOptions) => {
      signal = options?.controller?.signal;
      return of(path).pipe(delay(100));
    };
    const running = runEpic({}, send);
    running.dispatch(ask({ id: "1" }));
    running.dispatch({ type: end });
    await pass(1000);
    expect(running.types()).toEqual(["START_WAITING_FOR ask", "DONE_WAITING_FOR ask"]);
    expect(signal?.reason).toMatchObject({ reason: "Epic was cancelled", path: "/1", action: { type: end } });

    const signOut = runEpic({ triggeringActions: ["logout"] as never }, send);
    signOut.dispatch({ type: "logout" });
    signOut.dispatch({ type: end });
    await pass(1000);
    expect(signOut.types()).toEqual(["START_WAITING_FOR logout", "answered", "DONE_WAITING_FOR logout"]);
    expect(signal?.aborted).toBe(false);
  },
);

test("delays a call until `delayWhen` returns true", async () => {
  const { dispatch, setState, requests } = runEpic({
    options: { delayWhen: (_action, state) => !!state.app.flagFilePath },
  });
  dispatch(ask({ id: "1" }));
  await pass(10_000);
  dispatch(ask({ id: "2" }));
  await pass(50_000);
  expect(requests).toEqual([]);
  setState((state) => ({ ...state, app: { ...state.app, flagFilePath: "/flags.json" } }));
  expect(requests).toEqual([[60_000, "/2"]]);
});

test("removes credentials and request bodies from error reports", async () => {
  const { dispatch, emitted } = runEpic(
    { apiOptions: { headers: { key: "me@example.com", passphrase: "hush" }, body: "hush" } },
    () => throwError(() => ({ message: "refused" })),
  );
  dispatch({ ...ask({ id: "1" }), values: { password: "hush" } } as never);
  const report = JSON.stringify(emitted);
  expect(report).toContain("refused");
  expect(report).not.toMatch(/hush|me@example/);
});

test("clears the waiting flag if one of the descriptor's functions throws", async () => {
  const epic = createApiEpic({
    name: "faulty",
    triggeringActions: [ask],
    apiPath: "/",
    onCompleteActionCreator: () => {
      throw new Error("fault");
    },
  });
  const { dispatch, emitted } = createEpicTestStore(
    (...streams) => epic(...streams).pipe(catchError(({ message }) => of({ type: message }))),
    { getJson: () => of(null) },
  );
  dispatch(ask({ id: "1" }));
  expect(emitted.map(([, { type }]) => type)).toEqual(["START_WAITING_FOR", "DONE_WAITING_FOR", "fault"]);
});
