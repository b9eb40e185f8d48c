import { makeComparator } from "#core/sorting";
import type { ChatMessage } from "../types/chat";

/** Adds messages to a conversation, oldest first. Of one that is there already the later copy stays. */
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
