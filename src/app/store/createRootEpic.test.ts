import { filter, map, NEVER } from "rxjs";
import { expect, test } from "vitest";
import { settings } from "#core/settings";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { AppEpic } from "#net/EpicDependencies";
import { logout } from "#state/actions/account";
import { startWaitingFor } from "#state/actions/waiting";
import { epics } from "../epics";
import { createRootEpic } from "./createRootEpic";

const createReplyEpic =
  (answer: () => string): AppEpic =>
  (action$) =>
    action$.pipe(
      filter(({ type }) => type === "ask"),
      map(() => ({ type: answer() })),
    );

test("restarts a failed epic and keeps the other epics running", () => {
  let calls = 0;
  const failsOnce = createReplyEpic(() => {
    calls += 1;
    if (calls === 1) throw new Error("once");
    return "recovered";
  });
  const neverStarts: AppEpic = () => {
    throw new Error("never");
  };
  const { dispatch, emitted } = createEpicTestStore(
    createRootEpic([neverStarts, failsOnce, createReplyEpic(() => "fine")]),
  );
  dispatch({ type: "ask" });
  dispatch({ type: "ask" });
  expect(emitted.map(([, { type }]) => type)).toEqual([
    "error/epicFailure",
    "error/epicFailure",
    "fine",
    "fine",
    "recovered",
  ]);
});

test("each epic is registered only once and has a unique name", () => {
  const names = epics.map(({ name }) => name);
  expect(names.filter((name, index) => !name || names.indexOf(name) !== index)).toEqual([]);
  expect(new Set(epics).size).toBe(epics.length);
});

test("only the sign-out request sets the waiting flag `logout`", async () => {
  Object.assign(settings, { MARKETING_API_KEY: "key" });
  Object.assign(window, { Capacitor: { Plugins: {}, getPlatform: () => "ios" } });
  const unanswered = new Proxy({}, { get: () => () => NEVER });
  const { dispatch, emitted, setState } = createEpicTestStore(createRootEpic(epics), unanswered);
  setState((state) => ({
    ...state,
    account: { ...state.account, user: { ...state.account.user, token: "token", principal: "1", tollardId: "4711" } },
  }));
  dispatch(logout());
  await new Promise((resolve) => setTimeout(resolve));
  const awaited = emitted.flatMap(([, action]) => (startWaitingFor.match(action) ? [action.name] : []));
  expect(awaited).toContain("DISABLE_DEVICE");
  expect(awaited.filter((name) => name === logout.type)).toHaveLength(1);
});
