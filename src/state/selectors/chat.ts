import type { RootState } from "../RootState";
import { createSelector } from "./createSelector";

export const selectChat = (state: RootState) => state.chat;
export const selectUnreadCounts = (state: RootState) => state.chat.conversations.unreadCountMap;
export const selectTotalUnreadChatCount = createSelector([selectUnreadCounts], (counts) =>
  Object.values(counts).reduce((sum, count) => sum + count, 0),
);
