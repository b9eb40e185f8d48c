import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { refreshShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";

class FakeSocket {
  static OPEN = 1;
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: string[] = [];
  isClosedByApp = false;
  onopen = () => {};
  onerror = (_event: unknown) => {};
  onmessage = (_event: { data: string }) => {};
  onclose = (_event: object) => {};
  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }
  send(text: string) {
    this.sent.push(text);
  }
  close() {
    this.isClosedByApp = true;
  }
  closeFromServer() {
    this.onclose({ code: 1000, reason: "", wasClean: true });
  }
  failConnection() {
    this.onerror({ type: "error" });
    this.onclose({ code: 1006, reason: "", wasClean: false });
  }
  receive(frame: object) {
    this.onmessage({ data: JSON.stringify(frame) });
  }
}
const getLatestSocket = () => FakeSocket.all[FakeSocket.all.length - 1] as FakeSocket;

const signInAs = (principal?: string) => (state: RootState) => ({
  ...state,
  account: { ...state.account, user: { ...state.account.user, principal } },
});

async function startEpics() {
  vi.resetModules();
  const { createEpicTestStore } = await import("#net/createEpicTestStore");
  const { epics } = await import("./chatSocketEpics");
  const driven = createEpicTestStore(epics);
  driven.setState(signInAs("4711"));
  driven.dispatch(refreshShip());
  driven.dispatch(refreshShip());
  return driven;
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", FakeSocket);
  FakeSocket.all = [];
  Object.assign(window, { config: { SOCKET_BASE: "wss://ship.test", SOCKET_COOKIE: "ABCDEFGH" } });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  delete window.config;
});

test("opens a single chat socket that reports the number of unread messages", async () => {
  const { emitted } = await startEpics();
  expect(FakeSocket.all.map(({ url }) => url)).toEqual(["wss://ship.test/socket/websocket"]);
  getLatestSocket().onopen();
  expect(getLatestSocket().sent).toEqual(['{"cookie":"ABCDEFGH","fidelioid":"4711"}']);
  getLatestSocket().receive({ messageCount: 3 });
  getLatestSocket().receive({ messageCount: 0 });
  expect(emitted.map(([, { type }]) => type)).toEqual([
    "UPDATE_UNREAD_MESSAGE_COUNT",
    "CHAT_WEBSOCKET_MESSAGE_RECEIVED",
  ]);
});

test.each([
  ["the server closes the socket", "closeFromServer", [0, 1, 3, 7, 15, 31, 63, 63]],
  ["the connection fails", "failConnection", [1, 3, 7, 15, 31, 63, 63]],
] as const)("waits longer before reopening the chat socket each time %s", async (_, end, seconds) => {
  await startEpics();
  const waits: number[] = [];
  const endAndWait = async () => {
    const count = FakeSocket.all.length;
    getLatestSocket()[end]();
    const from = Date.now();
    while (FakeSocket.all.length === count) await vi.advanceTimersToNextTimerAsync();
    waits.push((Date.now() - from) / 1000);
  };
  for (const _ of seconds) await endAndWait();
  getLatestSocket().receive({});
  await endAndWait();
  expect(waits).toEqual([...seconds, seconds[0]]);
});

test.each([
  ["another guest signs in", [undefined, "4712"]],
  ["the ship gives the guest a new id", ["4712"]],
])("opens a new chat socket when %s", async (_, principals) => {
  const { dispatch, setState, emitted } = await startEpics();
  const previousSocket = getLatestSocket();
  for (const principal of principals) {
    setState(signInAs(principal));
    expect(previousSocket.isClosedByApp).toBe(true);
  }
  dispatch(refreshShip());
  previousSocket.receive({ messageCount: 3 });
  previousSocket.closeFromServer();
  await vi.advanceTimersByTimeAsync(60_000);
  getLatestSocket().onopen();
  expect(FakeSocket.all).toHaveLength(2);
  expect(getLatestSocket().sent[0]).toContain("4712");
  expect(emitted.map(([, { type }]) => type)).not.toContain("UPDATE_UNREAD_MESSAGE_COUNT");
});
