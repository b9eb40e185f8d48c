import { expect, test } from "vitest";
import { inboxActions } from "#state/actions/inbox";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { InboxPage } from "./InboxPage";

test("loads the messages when the page opens, and again when the app is back online", () => {
  const { actions, dispatch } = renderScreen(<InboxPage />, { app: { network: "OFFLINE" } });
  const countRequests = () => actions.filter(inboxActions.messagesActions.fetchMessages.match).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("SHIP"));
  expect(countRequests()).toBe(2);
});
