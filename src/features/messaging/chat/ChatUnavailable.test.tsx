import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { ChatContacts } from "../contacts/ChatContacts";
import { ChatInbox } from "./ChatInbox";

afterEach(cleanup);

test.each([
  ["conversations", ChatInbox],
  ["contacts", ChatContacts],
])("shows no error in place of the %s while a new guest is being registered for chat", (_, Page) => {
  const { account, app } = initialState;
  const findError = () => screen.queryByText(/Something went wrong with chat/);
  const renderWhileWaitingFor = (waiting: string[]) => {
    const state = {
      ...initialState,
      account: { ...account, user: { ...account.user, principal: "me" } },
      app: { ...app, network: NETWORK_STATES.SHIP, waiting },
    };
    render(
      <Provider store={configureStore({ reducer: () => state })}>
        <LocaleProvider>
          <Page />
        </LocaleProvider>
      </Provider>,
    );
  };
  renderWhileWaitingFor([WAITING_FOR.REGISTER_CHAT_USER]);
  expect(findError()).toBeNull();
  cleanup();
  renderWhileWaitingFor([]);
  expect(findError()).not.toBeNull();
});
