import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { ChatContact } from "#state/types/chat";
import { LocaleProvider } from "#ui/LocaleProvider";
import { getContactsSuccess } from "../chat/actions";
import { chatReducers } from "../chat/reducers";
import { EditContactsList } from "./EditContactsList";

afterEach(cleanup);

const ada = { fidelioId: "1", name: "Ada | A" };
const bob = { fidelioId: "2", name: "Bob | B", blocked: true };

test.each<[string, ChatContact[], string, string | null]>([
  ["keeps the selected contact and its dialog when the list is reloaded", [ada, { ...bob }], "2", "UNBLOCK"],
  ["selects the first contact after the selected one was unblocked", [ada, { ...bob, blocked: false }], "1", null],
  ["selects the first contact after the selected one was deleted on another device", [ada], "1", null],
])("%s", (_, reloadedContacts, expectedId, expectedAction) => {
  const reduceChat = combineSliceReducers("chat", [{ chat: chatReducers }]);
  const store = configureStore({
    reducer: (state = initialState, action) => ({ ...state, chat: reduceChat(state.chat, action) }),
  });
  store.dispatch(getContactsSuccess([ada, bob]));
  render(
    <Provider store={store}>
      <LocaleProvider>
        <EditContactsList />
      </LocaleProvider>
    </Provider>,
  );
  fireEvent.click(screen.getByRole("radio", { name: /Bob/ }));
  fireEvent.click(screen.getByRole("button", { name: "Unblock Bob B" }));
  act(() => void store.dispatch(getContactsSuccess(reloadedContacts)));
  expect(store.getState().chat.currentContact).toMatchObject({
    contact: { fidelioId: expectedId },
    actionType: expectedAction,
  });
});
