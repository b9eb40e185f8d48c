import { configureStore } from "@reduxjs/toolkit";
import { expect, test } from "vitest";
import { chatWebsocketMessageReceived } from "./chat";
import { shorexReservationFailure } from "./excursions";
import { openWarnToastMessage, showWarnToast } from "./toasts";

test.each<[object, object]>([
  [chatWebsocketMessageReceived({ messageCount: 2 }), { type: "UPDATE_UNREAD_MESSAGE_COUNT" }],
  [chatWebsocketMessageReceived({ messageCount: 0 }), { type: "CHAT_WEBSOCKET_MESSAGE_RECEIVED" }],
  [shorexReservationFailure({ ticketId: "1" }), { type: "SHOREX_BOOKING_FAILURE", ticketId: "1" }],
])("creates the action %j", (action, expected) => expect(action).toMatchObject(expected));

test("a warning toast's Undo button dispatches the undo actions in order", async () => {
  const seen: { type: string }[] = [];
  const store = configureStore({
    reducer: (state = null, action) => {
      seen.push(action);
      return state;
    },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  await store.dispatch(showWarnToast({ message: "Overlap", undoActions: [{ type: "a" }, { type: "b" }] }));
  const toast = seen.find(openWarnToastMessage.match);
  expect(toast?.args).toMatchObject({ showUndo: true, color: "warning" });
  toast?.args.onUndo?.();
  expect(seen.slice(-2).map(({ type }) => type)).toEqual(["a", "b"]);
});
