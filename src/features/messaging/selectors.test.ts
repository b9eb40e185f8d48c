import { expect, test } from "vitest";
import { initialState } from "#state/initialState";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectConvoListWithName, selectCurrentConversationMessages } from "./selectors";

test("conversations show the other guest's name, the unread status and the time of the last message", () => {
  const userID = "100";
  const conversation = (id: string, partner: string, sentAt?: number) => ({
    id,
    owner: userID,
    participants: [userID, partner],
    ...(sentAt !== undefined && { lastMessage: { id: "m", conversationId: id, sentAt } as never }),
  });
  const { account, chat, ship } = initialState;
  const state = {
    ...initialState,
    account: { ...account, user: { ...account.user, principal: userID } },
    ship: { ...ship, time: { shipTimeZoneOffset: -8 * 3600000 } },
    chat: {
      ...chat,
      contacts: [{ fidelioId: "7", name: "Ada | Lovelace", blocked: true }],
      currentConversation: { ...chat.currentConversation, id: "a" },
      conversations: {
        convoList: [conversation("a", "7", 9 * 3600000), conversation("b", "8"), conversation("c", "9")],
        unreadCountMap: { a: 2, b: 0 },
        userMap: { 7: { name: null, handle: null }, 8: { name: "Bo | Berg", handle: null } },
      },
    },
  };
  const conversations = selectConvoListWithName(state);
  expect(conversations).toMatchObject([
    { id: "a", fullName: "Ada Lovelace", initials: ["A", "L"], isContact: true, blocked: true, unread: true },
    { id: "b", fullName: "Bo Berg", isContact: false, blocked: false, unread: false },
  ]);
  expect(conversations?.[0]?.lastMessage?.formattedTime.toISO()).toBe("1970-01-01T01:00:00.000Z");
  expect(selectCurrentConversationMessages(state)).toHaveLength(1);
  expect(selectTotalUnreadChatCount(state)).toBe(2);
  expect(selectConvoListWithName(initialState)).toBeNull();
});
