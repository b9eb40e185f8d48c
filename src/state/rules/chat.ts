import { makeComparator } from "#core/sorting";
import type { ChatMessage } from "../shapes/chat";

/** Adds messages to a conversation, oldest first. Of one that is there already the later copy stays. */
export function mergeConversationMessages(
  conversations: Record<string, ChatMessage[]>,
  conversationId: string,
  messages: ChatMessage | ChatMessage[],
) {
  const all = [...(conversations[conversationId] ?? []), messages].flat().sort(makeComparator(({ sentAt }) => sentAt));
  return { ...conversations, [conversationId]: all.filter(({ id }, index) => id !== all[index + 1]?.id) };
}
