import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { combineSliceReducers } from "#state/combineSliceReducers";
import type { ChatContact } from "#state/types/chat";
import { renderScreen } from "#ui/renderScreen";
import { getContactsSuccess } from "../chat/actions";
import { chatReducers } from "../chat/reducers";
import { EditContactsList } from "./EditContactsList";

const ada = { fidelioId: "1", name: "Ada | A" };
const bob = { fidelioId: "2", name: "Bob | B", blocked: true };

test.each<[string, ChatContact[], string, string | null]>([
  ["keeps the selected contact and its dialog when the list is reloaded", [ada, { ...bob }], "2", "UNBLOCK"],
  ["selects the first contact after the selected one was unblocked", [ada, { ...bob, blocked: false }], "1", null],
  ["selects the first contact after the selected one was deleted on another device", [ada], "1", null],
])("%s", (_, reloadedContacts, expectedId, expectedAction) => {
  const reduceChat = combineSliceReducers("chat", [{ chat: chatReducers }]);
  const { dispatch, getState } = renderScreen(
    <EditContactsList />,
    { chat: { contacts: [ada, bob] } },
    { reduce: (state, action) => ({ ...state, chat: reduceChat(state.chat, action) }) },
  );
  fireEvent.click(screen.getByRole("radio", { name: /Bob/ }));
  fireEvent.click(screen.getByRole("button", { name: "Unblock Bob B" }));
  dispatch(getContactsSuccess(reloadedContacts));
  expect(getState().chat.currentContact).toMatchObject({
    contact: { fidelioId: expectedId },
    actionType: expectedAction,
  });
});
