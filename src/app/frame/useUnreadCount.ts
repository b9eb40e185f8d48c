import { useSelector } from "react-redux";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectUnreadInboxCount } from "#state/selectors/onboard";

/** How many messages of inbox and chat wait to be read. */
export function useUnreadCount() {
  const { INBOX, CHAT } = useSelector(selectFeatureFlags);
  const unreadMessages = useSelector(selectUnreadInboxCount);
  const unreadChats = useSelector(selectTotalUnreadChatCount);
  return (INBOX ? unreadMessages : 0) + (CHAT ? unreadChats : 0);
}
