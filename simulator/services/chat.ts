/*
 * Answers the chat requests of signed-in guests from the chat state kept in the world. Handlers
 * that take the caller's id first prove that it is their own, then fetch the guest or
 * conversation, and only then read or change it. Registering adds a guest whom the chat doesn't
 * know yet. A contact list maps the other guest's id to a flag that is true while that guest is
 * blocked.
 */
import { textField } from "../frame/fields";
import { badRequest, notFound, Refusal } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import {
  type Conversation,
  chatOf,
  conversationBetween,
  isParticipant,
  listedConversations,
  type Message,
  sendMessage,
  unreadCounts,
  visibleTo,
} from "../world/chat";
import { worldTime } from "../world/World";

const PAGE_SIZE = 25;

/** Nobody chats in another's name, not even within a party. */
function checkSelf({ account }: SignedInCall, guest: string | undefined): string {
  // The test for a missing guest matters: an account without a person has an undefined id, which
  // would otherwise equal a missing parameter and pass.
  if (!guest || account.person?.id !== guest) throw new Refusal(403, "CHAT-4003", "That is somebody else's chat");
  return guest;
}

function chatGuest(call: SignedInCall, id: string | undefined) {
  const guest = chatOf(call.world).guests.get(checkSelf(call, id));
  if (!guest) throw new Refusal(404, "CHAT-4004", "The chat doesn't know this guest yet");
  return guest;
}

function contactsOf({ world }: SignedInCall, contacts: Map<string, boolean>) {
  const { guests } = chatOf(world);
  return [...contacts].flatMap(([id, blocked]) => {
    // Contacts that the chat doesn't know are left out. The handle is the first word of the name,
    // so Ann | Lee gives Ann.
    const guest = guests.get(id);
    return guest ? [{ fidelioId: id, name: guest.name, handle: guest.name.split(" ")[0], blocked }] : [];
  });
}

/** Changes the guest's contacts and answers with all of them. */
const changing = (change: (contacts: Map<string, boolean>, contactId: string) => void) => (call: SignedInCall) => {
  // The contact routes name the two guests me and contactId, the block routes blockerId and
  // blockeeId. The default for blockeeId uses contactId, so contactId has to be unpacked first.
  const { me, blockerId, contactId = "", blockeeId = contactId } = call.params;
  const { contacts } = chatGuest(call, me ?? blockerId);
  if (!chatOf(call.world).guests.has(blockeeId)) throw notFound("Guest");
  // Adding and unblocking both store false, so adding a blocked guest also lifts the block, and
  // unblocking a stranger makes them a contact.
  change(contacts, blockeeId);
  return contactsOf(call, contacts);
};

const summary = (guest: string, conversation: Conversation) => {
  const { id, participants, owner } = conversation;
  const unapprovedParticipants = participants.filter((participant) => participant !== owner);
  // visibleTo must give the oldest first for at(-1) to be the latest. With nothing visible,
  // lastMessage is undefined.
  return { id, participants, owner, unapprovedParticipants, lastMessage: visibleTo(guest, conversation).at(-1) };
};

function conversations(call: SignedInCall) {
  const { id: me, contacts } = chatGuest(call, call.params.me);
  const listed = listedConversations(call.world, me).map((conversation) => summary(me, conversation));
  // A conversation with nothing visible counts as infinitely recent and goes to the top. Two of
  // them subtract to NaN, which sort treats as equal.
  const latest = ({ lastMessage }: { lastMessage?: Message }) => lastMessage?.sentAt ?? Number.POSITIVE_INFINITY;
  const partners = listed.flatMap(({ participants }) => participants).filter((guest) => guest !== me);
  const userEntry = (guest: string) => {
    const name = chatOf(call.world).guests.get(guest)?.name ?? null;
    return { name, handle: name?.split(" ")[0] ?? null, contactStatus: "APPROVED", blocked: !!contacts.get(guest) };
  };
  return {
    convoList: listed.sort((a, b) => latest(b) - latest(a)),
    unreadCountMap: unreadCounts(call.world, me),
    userMap: Object.fromEntries(partners.map((guest) => [guest, userEntry(guest)])),
  };
}

/** The conversation, when the guest belongs to it. */
function ownConversation(call: SignedInCall): [string, Conversation] {
  const me = checkSelf(call, call.params.recipientId);
  const found = chatOf(call.world).conversations.find(({ id }) => id === call.params.conversationId);
  // A conversation between others is answered like one that doesn't exist.
  if (!found || !isParticipant(me, found)) throw notFound("Conversation");
  return [me, found];
}

/** The newest first. What was handed over counts as read. */
function messages(call: SignedInCall) {
  const [me, conversation] = ownConversation(call);
  const { before = Number.POSITIVE_INFINITY, after = 0 } = call.query;
  // Both bounds are exclusive. Of 60 matching messages this takes the 25 newest, 36 to 60, and
  // returns them from 60 down to 36. Passing the oldest sentAt as before fetches the page behind
  // it.
  const page = visibleTo(me, conversation)
    .filter(({ sentAt }) => sentAt < Number(before) && sentAt > Number(after))
    .slice(-PAGE_SIZE)
    .reverse();
  // Keeps the time of the first reading when a message is fetched again.
  for (const { readBy } of page) readBy[me] ??= worldTime(call.world);
  return { messages: page };
}

function leave(call: SignedInCall) {
  const [me, conversation] = ownConversation(call);
  conversation.listedBy.delete(me);
  conversation.leftAt[me] = worldTime(call.world);
  const rest = listedConversations(call.world, me);
  return { convoList: [conversation, ...rest].map((candidate) => summary(me, candidate)) };
}

function send(call: SignedInCall) {
  const { world, body } = call;
  const me = checkSelf(call, textField(body, "senderId"));
  // The list may include the sender: the first id that isn't theirs is the partner, and the rest
  // are ignored. Without a list partner is undefined, which the next check refuses.
  const partner = Array.isArray(body.recipients) ? body.recipients.find((guest) => guest !== me) : undefined;
  if (!chatOf(world).guests.has(partner)) throw badRequest("recipients is wrong");
  if (chatOf(world).guests.get(me)?.contacts.get(partner)) throw new Refusal(403, "CHAT-4005", "Unblock them first");
  return sendMessage(world, me, partner, textField(body, "encryptedMessage"));
}

export const chat: Service = {
  signedIn: {
    "GET /chat/v1.0.0/conversation/from/:me/to/:recipientId": (call) => {
      const { recipientId = "" } = call.params;
      const { id } = chatGuest(call, call.params.me);
      if (!chatOf(call.world).guests.has(recipientId)) throw notFound("Guest");
      return summary(id, conversationBetween(call.world, id, recipientId));
    },
    "GET /chat/v1.0.0/fidelioId/:me": (call) => {
      const { id, name } = chatGuest(call, call.params.me);
      return { fidelioId: id, name };
    },
    "GET /chat/v1.0.0/fidelioId/:me/contacts": (call) => contactsOf(call, chatGuest(call, call.params.me).contacts),
    "PUT /chat/v1.0.0/fidelioId/:me/contacts/:contactId": changing((contacts, id) => contacts.set(id, false)),
    "DELETE /chat/v1.0.0/fidelioId/:me/contacts/:contactId": changing((contacts, id) => contacts.delete(id)),
    "PUT /chat/v1.0.0/blockerId/:blockerId/blockeeId/:blockeeId/block": changing((contacts, id) =>
      contacts.set(id, true),
    ),
    "PUT /chat/v1.0.0/blockerId/:blockerId/blockeeId/:blockeeId/unblock": changing((contacts, id) =>
      contacts.set(id, false),
    ),
    "GET /chat/v1.0.0/fidelioId/:me/conversations": conversations,
    "PUT /chat/v1.0.0/conversationId/:conversationId/recipientId/:recipientId/remove": leave,
    "GET /chat/v1.0.0/users": ({ world, account, query }) => {
      const wanted = (query.match ?? "").trim().toLowerCase();
      // The separator in the stored name is replaced by a space, so a search for ann lee finds Ann
      // | Lee.
      const found = [...chatOf(world).guests.values()].filter(
        ({ id, name }) => id !== account.person?.id && name.replace(" | ", " ").toLowerCase().includes(wanted),
      );
      // A search of nothing but spaces would match every name, so it is refused as well.
      if (!wanted || !found.length) throw notFound("Guest");
      return found.map(({ id, name }) => ({ fidelioId: id, name, handle: name.split(" ")[0], blocked: false }));
    },
    "GET /chat/v1.0.0/messagesIn/conversationId/:conversationId/recipientId/:recipientId": messages,
    "POST /chat/v1.0.0/send": send,
    "POST /chat/v1.0.0/register": (call) => {
      const id = checkSelf(call, textField(call.body, "fidelioId"));
      const { firstName, lastName } = call.account;
      const { guests } = chatOf(call.world);
      // Registering again keeps the entry, and with it the contacts and blocks.
      if (!guests.has(id)) guests.set(id, { id, name: `${firstName} | ${lastName}`, contacts: new Map() });
    },
  },
};
