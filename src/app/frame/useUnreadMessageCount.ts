import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectUnreadInboxCount } from "#state/selectors/onboard";

/** Returns the number of unread messages in the inbox and the chat. */
export function useUnreadMessageCount() {
  const { INBOX, CHAT } = useSelector(selectFeatureFlags);
  return useSelector(
    (state: RootState) => (INBOX ? selectUnreadInboxCount(state) : 0) + (CHAT ? selectTotalUnreadChatCount(state) : 0),
  );
}
