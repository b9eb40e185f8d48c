import { createAction } from "@reduxjs/toolkit";
import type { InboxMessage } from "../types/chat";

/** Actions for the operator's messages and for the banner that asks the guest to allow notifications. */
export const inboxActions = {
  messagesActions: {
    fetchMessages: createAction("messages/fetchMessages"),
    /** Replaces all stored messages so that deleted messages disappear. */
    fetchMessagesSuccess: createAction<InboxMessage[]>("messages/fetchMessagesSuccess"),
    /** Takes the message's id. */
    markMessageRead: createAction<string>("messages/markMessageRead"),
  },
  notificationActions: {
    /** Takes the device's time in milliseconds. */
    bannerClosedTime: createAction<number>("notificationsBanner/bannerClosedTime"),
    bannerClosed: createAction("BANNER_CLOSED"),
  },
};
