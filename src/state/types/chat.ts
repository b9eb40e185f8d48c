import type { NotificationType } from "#core/kinds";
export interface ChatMessage {
  id: string;
  conversationId: string;
  /** The message as the guest typed it. Despite the name, it isn't encrypted. */
  encryptedMessage: string;
  /** The sender's guest id. */
  senderId: string;
  recipients: string[];
  /** Epoch milliseconds */
  sentAt: number;
  /** When each guest read the message, by guest id, in epoch milliseconds. */
  readBy?: Record<string, number>;
}

/** Message that was sent but got no response. The server may have received it anyway. */
export interface UnansweredMessage {
  conversationId?: string;
  text: string;
  /** When the newest message before this one was sent, in epoch milliseconds. */
  since: number;
}

export interface Conversation {
  id: string;
  participants: string[];
  owner: string;
  /** The app doesn't read this. */
  unapprovedParticipants?: string[] | string;
  lastMessage?: ChatMessage;
}

export interface ChatUserEntry {
  /** First and last name, separated by " | ". */
  name: string | null;
  handle: string | null;
  /** E.g. "APPROVED". The app doesn't read this. */
  contactStatus?: string;
  blocked?: boolean;
}

export interface ChatContact {
  fidelioId: string;
  /** First and last name, separated by " | ". */
  name: string;
  handle?: string;
  blocked?: boolean;
}

export interface ChatContactAction {
  actionType: "BLOCK" | "DELETE" | "UNBLOCK" | null;
  /** A contact, or only the guest id if the guest was chosen in the message input. */
  contact: ChatContact | string | null;
  /** The app reads neither this nor `errorMessage`. */
  confirmed: boolean;
  errorMessage: string | null;
  error?: unknown;
}

export const CHAT_MODES = {
  SELECT: "SELECT",
  EDIT: "EDIT",
  SEARCH: "SEARCH",
  SEARCH_FAILURE: "SEARCH_FAILURE",
  BLOCK_CONTACT_FAILURE: "BLOCK_CONTACT_FAILURE",
} as const;
export type ChatMode = keyof typeof CHAT_MODES;

export interface InboxMessage {
  id: string;
  type?: NotificationType;
  title?: string;
  body?: string;
  read?: boolean;
  /** Only set on survey messages, which the app creates itself. */
  shorex?: true;
  created?: string;
  modified?: string;
  deliverTime?: string;
  sentShipDateTime?: string;
  [field: string]: unknown;
}
