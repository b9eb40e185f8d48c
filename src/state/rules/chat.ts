import { makeComparator } from "#core/sorting";
import type { ChatMessage } from "../shapes/chat";

/** Adds messages to a conversation, oldest first. Of one that is there already the later copy stays. */
export function mergeConversationMessages(
  conversations: Record<string, ChatMessage[]>,
  conversationId: string,
  messages: ChatMessage | ChatMessage[],
) {
  const byId = new Map(
    [...(conversations[conversationId] ?? []), messages].flat().map((message) => [message.id, message]),
  );
  return { ...conversations, [conversationId]: [...byId.values()].sort(makeComparator(({ sentAt }) => sentAt)) };
}
