import type { Action } from "@reduxjs/toolkit";
import { of } from "rxjs";
import { expect, test, vi } from "vitest";
import { parseIsoUtc } from "#core/time";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { inboxActions } from "#state/actions/inbox";
import type { InboxMessage } from "#state/types/chat";
import { epics } from "../epics";
import { reducers } from "../reducers";
import { addOfferStatus, groupMessagesByDay, type ShownInboxMessage } from "./inboxMessages";

const now = parseIsoUtc("2026-05-12T10:00:00Z");
const createShownMessage = (id: string, fields: Partial<ShownInboxMessage> = {}): ShownInboxMessage => ({
  id,
  type: "ship",
  displayTime: "2026-05-12T09:00:00Z",
  ...fields,
});

test("groups inbox messages by day, without chat messages", () => {
  const yesterday = { displayTime: "2026-05-11T23:30:00Z" };
  const messages = [
    createShownMessage("a"),
    createShownMessage("b", { type: "chat" }),
    createShownMessage("c", { type: "vq-notification" }),
    createShownMessage("d", yesterday),
  ];
  const days = groupMessagesByDay(messages, now, "Today").map(([day, ofDay]) => [day, ofDay.map(({ id }) => id)]);
  expect(days).toEqual([
    ["Today", ["a", "c"]],
    ["May 11, 2026", ["d"]],
  ]);
});

test.each([
  ["is active on its last day", '{"offerId":"G","expirationDate":"2026-05-12"}', { offerId: "G", status: "ACTIVE" }],
  ["expires after its last day", '{"offerId":"G","expirationDate":"2026-05-11"}', { offerId: "G", status: "EXPIRED" }],
  ["has no status if its attachment is invalid", "{", {}],
])("a gift in the inbox %s", (_, attachment, expected) => {
  const message = createShownMessage("a", { type: "marketing_offer", attachment });
  expect(addOfferStatus(message, now)).toEqual({ ...message, ...expected });
});

test("keeps the app's own survey invitations when the inbox is reloaded", async () => {
  const stored: Record<string, InboxMessage> = {
    gone: { id: "gone" },
    same: { id: "same", title: "Before", modified: "2026-05-12T10:00:00Z" },
    changed: { id: "changed", title: "Before", modified: "2026-05-12T10:00:00Z" },
    survey: { id: "survey", shorex: true },
  };
  const reply = [
    { id: "same", title: "After", modified: "2026-05-12T10:00:00Z" },
    { id: "changed", title: "After", modified: "2026-05-12T10:00:01Z" },
    { id: "new" },
  ];
  const getJson = vi.fn(() => of(reply));
  const reduce = reducers.app.inbox.messages;
  const { dispatch, setState, emitted } = createEpicTestStore(epics, { getJson, updateBadge: vi.fn() });
  const change = (flag: boolean, principal?: string) =>
    setState((state) => ({
      ...state,
      app: { ...state.app, featureFlags: { INBOX: flag } as never, inbox: { ...state.app.inbox, messages: stored } },
      account: { ...state.account, user: { ...state.account.user, principal, token: principal } },
    }));
  change(false, "me");
  dispatch(inboxActions.messagesActions.fetchMessages());
  expect(getJson).not.toHaveBeenCalled();
  change(true);
  dispatch(inboxActions.messagesActions.fetchMessages());
  expect(getJson).not.toHaveBeenCalled();
  change(true, "me");
  expect(getJson).toHaveBeenCalledWith("/messages?audienceList=me", expect.anything());
  const success = emitted.map(([, action]) => action).find(inboxActions.messagesActions.fetchMessagesSuccess.match);
  const next = reduce(stored, success as Action);
  expect(Object.values(next).map(({ id, title }) => [id, title].join(" ").trim())).toEqual([
    "same Before",
    "changed After",
    "new",
    "survey",
  ]);
});

test("marks two inbox messages as read when the guest opens them in quick succession", () => {
  vi.useFakeTimers();
  const postJson = vi.fn((_path: string) => of(204));
  const { dispatch } = createEpicTestStore(epics, { postJson, updateBadge: vi.fn() });
  for (const id of ["a", "b"]) {
    dispatch(inboxActions.messagesActions.markMessageRead(id));
    vi.advanceTimersByTime(1000);
  }
  expect(postJson.mock.calls.map(([path]) => path)).toEqual(["/messages/read/a", "/messages/read/b"]);
  vi.useRealTimers();
});
