import type { NotificationType } from "#core/kinds";
export interface ChatMessage {
  id: string;
  conversationId: string;
  /** The text as the guest typed it. */
  encryptedMessage: string;
  /** The sender's guest id. */
  senderId: string;
  recipients: string[];
  /** Epoch milliseconds */
  sentAt: number;
  /** Guest id to epoch milliseconds */
  readBy?: Record<string, number>;
}

/** The server may have it all the same. */
export interface UnansweredMessage {
  conversationId?: string;
  text: string;
  /** When the newest message known before was sent, in epoch milliseconds. */
  since: number;
}

export interface Conversation {
  id: string;
  participants: string[];
  owner: string;
  unapprovedParticipants?: string[] | string;
  lastMessage?: ChatMessage;
}

export interface ChatUserEntry {
  /** First and last name, joined by " | ". */
  name: string | null;
  handle: string | null;
  contactStatus?: string;
  blocked?: boolean;
}

export interface ChatContact {
  fidelioId: string;
  /** First and last name, joined by " | ". */
  name: string;
  handle?: string;
  blocked?: boolean;
}

export interface ChatContactAction {
  actionType: "BLOCK" | "DELETE" | "UNBLOCK" | null;
  /** A guest id when the message input chose the partner. */
  contact: ChatContact | string | null;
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
  /** Only on the survey entries that the app makes itself. */
  shorex?: true;
  created?: string;
  modified?: string;
  deliverTime?: string;
  sentShipDateTime?: string;
  [field: string]: unknown;
}
