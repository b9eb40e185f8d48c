import { addDays, parseWallClock } from "./days";
import { FAMILY_CHAT_HISTORY } from "./familyChatHistory";
import { getGuestsOnBoard } from "./parties";
import { getUtcTime, memoizePerWorld, type World } from "./World";

export interface Message {
  id: string;
  conversationId: string;
  encryptedMessage: string;
  senderId: string;
  recipients: string[];
  sentAt: number;
  /** Time when each guest read the message, by guest id. */
  readBy: Record<string, number>;
}

export interface Conversation {
  id: string;
  participants: string[];
  owner: string;
  messages: Message[];
  /** Time when a guest deleted the conversation, by guest id. The guest no longer sees older messages. */
  leftAt: Record<string, number>;
  /** Guests who see the conversation in their list. */
  listedBy: Set<string>;
}

interface ChatGuest {
  id: string;
  /** First and last name, joined by " | ". */
  name: string;
  /** Whether each contact is blocked, by guest id. */
  contacts: Map<string, boolean>;
}

interface Chat {
  guests: Map<string, ChatGuest>;
  conversations: Conversation[];
}

/** Other guests on board for testing the chat. They have no accounts. */
const OTHER_CHAT_GUESTS = [
  { id: "70018701", name: "Brenna | Hollowick" },
  { id: "70018702", name: "Tavish | Hollowick" },
  { id: "70018703", name: "Idris | Quenby" },
];

const MINUTE_MS = 60_000;
const ORVAN = "70018401";
const MARIS = "70018402";
const WENNA = "70018404";
const BRENNA = "70018701";
const IDRIS = "70018703";

const addConversation = (chat: Chat, owner: string, partner: string): Conversation => {
  const id = `C${chat.conversations.length + 1}`;
  const participants = [owner, partner];
  const conversation = { id, participants, owner, messages: [], leftAt: {}, listedBy: new Set([owner]) };
  chat.conversations.push(conversation);
  return conversation;
};

/** Adds a message to a conversation. If the recipient has blocked the sender, only the sender sees the message. */
function addMessage(
  conversation: Conversation,
  { senderId, text, time, isBlocked }: { senderId: string; text: string; time: number; isBlocked?: boolean },
): Message {
  const { id, participants, messages, leftAt, listedBy } = conversation;
  const recipients = isBlocked ? [senderId] : [senderId, ...participants.filter((guest) => guest !== senderId)];
  for (const guest of recipients) listedBy.add(guest);
  // The app requests pages of messages by their time, so each message needs a unique time.
  const sentAt = Math.max(time, (messages.at(-1)?.sentAt ?? 0) + 1, ...Object.values(leftAt).map((left) => left + 1));
  const message: Message = {
    id: `${id}-${messages.length + 1}`,
    conversationId: id,
    encryptedMessage: text,
    senderId,
    recipients,
    sentAt,
    readBy: { [senderId]: sentAt },
  };
  messages.push(message);
  return message;
}

/** Returns a world's chat. It starts with the messages that Orvan's family has sent since embarkation. */
export const getChat = memoizePerWorld((world): Chat => {
  const onboardGuests = getGuestsOnBoard(world).map(({ id, firstName, lastName }) => ({
    id,
    name: `${firstName} | ${lastName}`,
  }));
  const guests = [onboardGuests, OTHER_CHAT_GUESTS].flatMap((group) =>
    group.map((guest): [string, ChatGuest] => {
      const others = group.filter((other) => other !== guest).map(({ id }): [string, boolean] => [id, false]);
      return [guest.id, { ...guest, contacts: new Map(others) }];
    }),
  );
  const chat: Chat = { guests: new Map(guests), conversations: [] };
  const orvan = chat.guests.get(ORVAN);
  if (!orvan) return chat;
  orvan.contacts.set(IDRIS, true);

  const now = getUtcTime(world);
  const conversationWithMaris = addConversation(chat, ORVAN, MARIS);
  for (const { daysAgo, time, lines } of FAMILY_CHAT_HISTORY) {
    const start = parseWallClock(`${addDays(world.today, -daysAgo)}T${time}`) - world.offsetHours * 60 * MINUTE_MS;
    for (const [index, line] of lines.trim().split("\n").entries()) {
      const text = line.trim();
      const { readBy } = addMessage(conversationWithMaris, {
        senderId: text.startsWith("O") ? ORVAN : MARIS,
        text: text.slice(2),
        time: start + 2 * index * MINUTE_MS,
      });
      Object.assign(readBy, { [ORVAN]: start, [MARIS]: start });
    }
  }
  const conversationWithWenna = addConversation(chat, WENNA, ORVAN);
  addMessage(conversationWithWenna, {
    senderId: WENNA,
    text: "I have found the quiet library on deck 11. Nobody here but a harpist.",
    time: now - 14 * MINUTE_MS,
  });
  addMessage(conversationWithWenna, {
    senderId: WENNA,
    text: "Bring Pell after lunch, there is a globe he can turn.",
    time: now - 12 * MINUTE_MS,
  });
  addMessage(addConversation(chat, BRENNA, ORVAN), {
    senderId: BRENNA,
    text: "You left your umbrella at our table!",
    time: now - 50 * MINUTE_MS,
  });
  return chat;
});

export const isParticipant = (guest: string, { participants }: Conversation) => participants.includes(guest);

/** Returns the messages that a guest can see, oldest first. */
export const getVisibleMessages = (guest: string, { messages, leftAt }: Conversation) =>
  messages.filter(({ recipients, sentAt }) => recipients.includes(guest) && sentAt > (leftAt[guest] ?? 0));

export const getListedConversations = (world: World, guest: string) =>
  getChat(world).conversations.filter(({ listedBy }) => listedBy.has(guest));

/** Returns the number of unread messages for each conversation id. */
export const getUnreadCounts = (world: World, guest: string): Record<string, number> =>
  Object.fromEntries(
    getListedConversations(world, guest).map((conversation) => [
      conversation.id,
      getVisibleMessages(guest, conversation).filter(({ readBy }) => !readBy[guest]).length,
    ]),
  );

/**
 * Returns the conversation between two guests, or creates a new one. If `guest` has deleted the conversation, it
 * appears in that guest's list again.
 */
export function findOrCreateConversation(world: World, guest: string, partner: string): Conversation {
  const chat = getChat(world);
  const found = chat.conversations.find(
    (conversation) => isParticipant(guest, conversation) && isParticipant(partner, conversation),
  );
  found?.listedBy.add(guest);
  return found ?? addConversation(chat, guest, partner);
}

const hasBlocked = (world: World, guest: string, other: string) =>
  !!getChat(world).guests.get(guest)?.contacts.get(other);

export function sendMessage(world: World, senderId: string, partner: string, text: string): Message {
  const conversation = findOrCreateConversation(world, senderId, partner);
  const message = addMessage(conversation, {
    senderId,
    text,
    time: getUtcTime(world),
    isBlocked: hasBlocked(world, partner, senderId),
  });
  for (const [socket, guest] of world.sockets) {
    if (!guest || guest === senderId || !message.recipients.includes(guest)) continue;
    const unreadMap = getUnreadCounts(world, guest);
    const messageCount = Object.values(unreadMap).reduce((sum, count) => sum + count, 0);
    socket.send(JSON.stringify({ messageCount, unreadMap, conversationId: conversation.id }));
  }
  return message;
}
