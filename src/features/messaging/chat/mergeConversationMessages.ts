import { makeComparator } from "#core/sorting";
import type { ChatMessage } from "#state/types/chat";

/** Adds messages to a conversation and sorts it, oldest first. A new message replaces a stored one with the same id. */
export function mergeConversationMessages(
  conversations: Record<string, ChatMessage[]>,
  conversationId: string,
  messages: ChatMessage | ChatMessage[],
) {
  const messagesById = new Map(
    [...(conversations[conversationId] ?? []), messages].flat().map((message) => [message.id, message]),
  );
  return {
    ...conversations,
    [conversationId]: [...messagesById.values()].sort(makeComparator(({ sentAt }) => sentAt)),
  };
}
