import { createAction } from "@reduxjs/toolkit";
import type { InboxMessage } from "../types/chat";

/** What the operator writes to the guest, and the reminder to allow notifications. */
export const inboxActions = {
  messagesActions: {
    fetchMessages: createAction("messages/fetchMessages"),
    /** Takes all messages there are: one that isn't among them is gone. */
    fetchMessagesSuccess: createAction<InboxMessage[]>("messages/fetchMessagesSuccess"),
    /** With the message's id. */
    markMessageRead: createAction<string>("messages/markMessageRead"),
  },
  notificationActions: {
    /** With the moment on the device's clock, in milliseconds. */
    bannerClosedTime: createAction<number>("notificationsBanner/bannerClosedTime"),
    bannerClosed: createAction("BANNER_CLOSED"),
  },
};
