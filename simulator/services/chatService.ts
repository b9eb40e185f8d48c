/*
 * Handles chat between guests: contacts and blocking, conversations, message pages, sending and
 * registration. Requests pass through requireOwnGuestId, and where a handler needs more,
 * requireChatGuest or requireOwnConversation loads it after that check. The guest search is the
 * exception, as it takes no id and just leaves the caller out. Handlers write straight to the
 * objects that getChat hands out, so these have to be the world's own and not copies.
 */
import { requireString } from "../http/fields";
import { badRequest, HttpError, notFound } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import {
  type Conversation,
  findOrCreateConversation,
  getChat,
  getListedConversations,
  getUnreadCounts,
  getVisibleMessages,
  isParticipant,
  type Message,
  sendMessage,
} from "../world/chat";
import { getUtcTime } from "../world/World";

const PAGE_SIZE = 25;

/**
 * Returns the guest's id. Throws if it isn't the signed-in guest's own id, because guests can't use each other's chats,
 * even when they travel together.
 */
function requireOwnGuestId({ account }: SignedInCall, guest: string | undefined): string {
  // Accounts without a person can't pass, whatever they send: their own id is undefined, and a
  // missing guest is refused before the two are compared.
  if (!guest || account.person?.id !== guest) throw new HttpError(403, "CHAT-4003", "That is somebody else's chat");
  return guest;
}

function requireChatGuest(call: SignedInCall, id: string | undefined) {
  // The ownership check runs first, so somebody else's id gives 403 whether or not the chat knows
  // it.
  const guest = getChat(call.world).guests.get(requireOwnGuestId(call, id));
  if (!guest) throw new HttpError(404, "CHAT-4004", "The chat doesn't know this guest yet");
  return guest;
}

function toContactList({ world }: SignedInCall, contacts: Map<string, boolean>) {
  const { guests } = getChat(world);
  return [...contacts].flatMap(([id, blocked]) => {
    const guest = guests.get(id);
    return guest ? [{ fidelioId: id, name: guest.name, handle: guest.name.split(" ")[0], blocked }] : [];
  });
}

/** Creates a handler that changes the guest's contacts and returns all of them. */
const createContactHandler =
  (change: (contacts: Map<string, boolean>, contactId: string) => void) => (call: SignedInCall) => {
    // On the contact routes contactId fills in for blockeeId. On the block routes me is undefined
    // and blockerId is used, so one handler serves both path shapes.
    const { me, blockerId, contactId = "", blockeeId = contactId } = call.params;
    const { contacts } = requireChatGuest(call, me ?? blockerId);
    // Checked before the change, so a failed request leaves the contacts as they were. This
    // applies to deleting a contact too.
    if (!getChat(call.world).guests.has(blockeeId)) throw notFound("Guest");
    change(contacts, blockeeId);
    return toContactList(call, contacts);
  };

const toConversationSummary = (guest: string, conversation: Conversation) => {
  const { id, participants, owner } = conversation;
  const unapprovedParticipants = participants.filter((participant) => participant !== owner);
  return {
    id,
    participants,
    owner,
    unapprovedParticipants,
    lastMessage: getVisibleMessages(guest, conversation).at(-1),
  };
};

function getConversationOverview(call: SignedInCall) {
  const { id: me, contacts } = requireChatGuest(call, call.params.me);
  const summaries = getListedConversations(call.world, me).map((conversation) =>
    toConversationSummary(me, conversation),
  );
  // Conversations without a visible message sort to the top, because infinity is later than any
  // sentAt.
  const getLastMessageTime = ({ lastMessage }: { lastMessage?: Message }) =>
    lastMessage?.sentAt ?? Number.POSITIVE_INFINITY;
  const partners = summaries.flatMap(({ participants }) => participants).filter((guest) => guest !== me);
  const toUserEntry = (guest: string) => {
    // A partner the chat doesn't know stays in the map with null for name and handle, unlike in
    // the contact list, where they are dropped.
    const name = getChat(call.world).guests.get(guest)?.name ?? null;
    return { name, handle: name?.split(" ")[0] ?? null, contactStatus: "APPROVED", blocked: !!contacts.get(guest) };
  };
  return {
    convoList: summaries.sort((a, b) => getLastMessageTime(b) - getLastMessageTime(a)),
    unreadCountMap: getUnreadCounts(call.world, me),
    userMap: Object.fromEntries(partners.map((guest) => [guest, toUserEntry(guest)])),
  };
}

/** Returns the conversation from the request's path. Throws if the guest isn't a participant. */
function requireOwnConversation(call: SignedInCall) {
  // In these paths recipientId is the caller, not the other guest as in the route that opens a
  // conversation.
  const me = requireOwnGuestId(call, call.params.recipientId);
  const conversation = getChat(call.world).conversations.find(({ id }) => id === call.params.conversationId);
  if (!conversation || !isParticipant(me, conversation)) throw notFound("Conversation");
  return { me, conversation };
}

/** Returns a page of messages, newest first, and marks them as read. */
function getMessagePage(call: SignedInCall) {
  const { me, conversation } = requireOwnConversation(call);
  // Query values arrive as text, hence Number below. Text that isn't a number becomes NaN, which
  // fails both comparisons and gives an empty page.
  const { before = Number.POSITIVE_INFINITY, after = 0 } = call.query;
  // slice takes up to 25 messages from the end, which relies on getVisibleMessages giving the
  // oldest first. reverse works on the copy that filter and slice made, so the stored order stays.
  const page = getVisibleMessages(me, conversation)
    .filter(({ sentAt }) => sentAt < Number(before) && sentAt > Number(after))
    .slice(-PAGE_SIZE)
    .reverse();
  // Only the messages of this page are marked, and a time already there stays.
  for (const { readBy } of page) readBy[me] ??= getUtcTime(call.world);
  return { messages: page };
}

function leaveConversation(call: SignedInCall) {
  const { me, conversation } = requireOwnConversation(call);
  // The conversation itself isn't deleted: this guest is taken off its listing and the time of
  // leaving is noted. The list below is read after that.
  conversation.listedBy.delete(me);
  conversation.leftAt[me] = getUtcTime(call.world);
  const otherConversations = getListedConversations(call.world, me);
  return { convoList: [conversation, ...otherConversations].map((candidate) => toConversationSummary(me, candidate)) };
}

function sendToRecipient(call: SignedInCall) {
  const { world, body } = call;
  const me = requireOwnGuestId(call, requireString(body, "senderId"));
  const partner = Array.isArray(body.recipients) ? body.recipients.find((guest) => guest !== me) : undefined;
  // Also catches a recipients value that isn't a list or holds only the sender, since partner is
  // then undefined.
  if (!getChat(world).guests.has(partner)) throw badRequest("recipients is wrong");
  // The flag is true only for a partner the sender has blocked. An unblocked contact or a guest
  // outside the contacts passes this check.
  if (getChat(world).guests.get(me)?.contacts.get(partner)) throw new HttpError(403, "CHAT-4005", "Unblock them first");
  return sendMessage(world, me, partner, requireString(body, "encryptedMessage"));
}

export const chatService: Service = {
  signedIn: {
    "GET /chat/v1.0.0/conversation/from/:me/to/:recipientId": (call) => {
      const { recipientId = "" } = call.params;
      const { id } = requireChatGuest(call, call.params.me);
      if (!getChat(call.world).guests.has(recipientId)) throw notFound("Guest");
      return toConversationSummary(id, findOrCreateConversation(call.world, id, recipientId));
    },
    "GET /chat/v1.0.0/fidelioId/:me": (call) => {
      const { id, name } = requireChatGuest(call, call.params.me);
      return { fidelioId: id, name };
    },
    "GET /chat/v1.0.0/fidelioId/:me/contacts": (call) =>
      toContactList(call, requireChatGuest(call, call.params.me).contacts),
    "PUT /chat/v1.0.0/fidelioId/:me/contacts/:contactId": createContactHandler((contacts, id) =>
      contacts.set(id, false),
    ),
    "DELETE /chat/v1.0.0/fidelioId/:me/contacts/:contactId": createContactHandler((contacts, id) =>
      contacts.delete(id),
    ),
    "PUT /chat/v1.0.0/blockerId/:blockerId/blockeeId/:blockeeId/block": createContactHandler((contacts, id) =>
      contacts.set(id, true),
    ),
    "PUT /chat/v1.0.0/blockerId/:blockerId/blockeeId/:blockeeId/unblock": createContactHandler((contacts, id) =>
      contacts.set(id, false),
    ),
    "GET /chat/v1.0.0/fidelioId/:me/conversations": getConversationOverview,
    "PUT /chat/v1.0.0/conversationId/:conversationId/recipientId/:recipientId/remove": leaveConversation,
    "GET /chat/v1.0.0/users": ({ world, account, query }) => {
      const wanted = (query.match ?? "").trim().toLowerCase();
      const found = [...getChat(world).guests.values()].filter(
        ({ id, name }) => id !== account.person?.id && name.replace(" | ", " ").toLowerCase().includes(wanted),
      );
      if (!wanted || !found.length) throw notFound("Guest");
      return found.map(({ id, name }) => ({ fidelioId: id, name, handle: name.split(" ")[0], blocked: false }));
    },
    "GET /chat/v1.0.0/messagesIn/conversationId/:conversationId/recipientId/:recipientId": getMessagePage,
    "POST /chat/v1.0.0/send": sendToRecipient,
    "POST /chat/v1.0.0/register": (call) => {
      const id = requireOwnGuestId(call, requireString(call.body, "fidelioId"));
      const { firstName, lastName } = call.account;
      const { guests } = getChat(call.world);
      // The bar keeps first and last name apart, and the search turns it into a space. An existing
      // guest is left alone, so contacts survive a second registration.
      if (!guests.has(id)) guests.set(id, { id, name: `${firstName} | ${lastName}`, contacts: new Map() });
    },
  },
};
