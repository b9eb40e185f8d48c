import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { WAITING_FOR } from "#core/waitingFor";
import { renderScreen } from "#ui/renderScreen";
import { ChatContacts } from "../contacts/ChatContacts";
import { ChatInbox } from "./ChatInbox";

test.each([
  ["conversations", ChatInbox],
  ["contacts", ChatContacts],
])("shows no error in place of the %s while a new guest is being registered for chat", (_, Page) => {
  const findError = () => screen.queryByText(/Something went wrong with chat/);
  const renderWhileWaitingFor = (waiting: string[]) =>
    renderScreen(<Page />, { account: { user: { principal: "me" } }, app: { network: "SHIP", waiting } });
  renderWhileWaitingFor([WAITING_FOR.REGISTER_CHAT_USER]);
  expect(findError()).toBeNull();
  cleanup();
  renderWhileWaitingFor([]);
  expect(findError()).not.toBeNull();
});
