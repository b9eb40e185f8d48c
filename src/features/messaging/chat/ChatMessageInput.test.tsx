import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { renderScreen } from "#ui/renderScreen";
import { getContactsSuccess, submitMessage } from "./actions";
import { ChatMessageInput } from "./ChatMessageInput";
import { chatReducers } from "./reducers";

const reduceChat = combineSliceReducers("chat", [{ chat: chatReducers }]);
const toContacts = (blocked: boolean) => getContactsSuccess([{ fidelioId: "you", name: "Ada | A", blocked }] as never);

const type = (value: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value } });
const tap = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));

test.each([
  ["sends a text that was typed on this page", () => type("I'm back"), ["I'm back"]],
  ["sends a text from an earlier visit if the guest taps Send", () => [tap("Send"), tap(/^Unblock/)], ["Go away!"]],
  ["doesn't send a text from an earlier visit without a tap", () => {}, []],
])("when the partner is unblocked, %s", (_, prepare, expected) => {
  const { actions, dispatch } = renderScreen(
    <ChatMessageInput />,
    {
      account: { user: { principal: "me" } },
      chat: {
        contacts: toContacts(true).contacts,
        currentConversation: { id: "c", participants: ["me", "you"] },
        unsentMessages: { you: "Go away!" },
      },
    },
    { reduce: (state, action) => ({ ...state, chat: reduceChat(state.chat, action) }) },
  );
  prepare();
  dispatch(toContacts(false));
  expect(actions.filter(submitMessage.match).map(({ payload }) => payload.messageBody)).toEqual(expected);
});
