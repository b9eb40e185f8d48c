import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { getContactsSuccess, saveUnsentMessage, submitMessage } from "./actions";
import { ChatMessageInput } from "./ChatMessageInput";
import { chatReducers } from "./reducers";

afterEach(cleanup);

const reduceChat = combineSliceReducers("chat", [{ chat: chatReducers }]);
const toContacts = (blocked: boolean) => getContactsSuccess([{ fidelioId: "you", name: "Ada | A", blocked }] as never);

const type = (value: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value } });
const tap = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));

test.each([
  ["sends a text that was typed on this page", () => type("I'm back"), ["I'm back"]],
  ["sends a text from an earlier visit if the guest taps Send", () => [tap("Send"), tap(/^Unblock/)], ["Go away!"]],
  ["doesn't send a text from an earlier visit without a tap", () => {}, []],
])("when the partner is unblocked, %s", (_, prepare, expected) => {
  const { account, chat } = initialState;
  const submitted: string[] = [];
  const state = {
    ...initialState,
    account: { ...account, user: { ...account.user, principal: "me" } },
    chat: { ...chat, currentConversation: { ...chat.currentConversation, id: "c", participants: ["me", "you"] } },
  };
  const store = configureStore({
    reducer: (current = state, action: Action) => {
      if (submitMessage.match(action)) submitted.push(action.payload.messageBody);
      return { ...current, chat: reduceChat(current.chat, action) };
    },
    middleware: () => new Tuple(),
  });
  store.dispatch(toContacts(true));
  store.dispatch(saveUnsentMessage({ conversationPartner: "you", messageBody: "Go away!" }));
  render(
    <Provider store={store}>
      <LocaleProvider>
        <ChatMessageInput />
      </LocaleProvider>
    </Provider>,
  );
  prepare();
  act(() => void store.dispatch(toContacts(false)));
  expect(submitted).toEqual(expected);
});
