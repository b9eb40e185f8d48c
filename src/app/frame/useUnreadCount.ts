import { useSelector } from "react-redux";
import { NOTIFICATION_TYPES, type NotificationType } from "#core/kinds";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectInboxDisplayMessages } from "#state/selectors/onboard";

/** Chats, orders and the dining queue tell of themselves elsewhere. */
const COUNTED_INBOX_KINDS: readonly NotificationType[] = [
  NOTIFICATION_TYPES.ANNOUNCEMENT,
  NOTIFICATION_TYPES.INVITATION,
  NOTIFICATION_TYPES.OFFER,
  NOTIFICATION_TYPES.REMINDER,
  NOTIFICATION_TYPES.SHIP,
  NOTIFICATION_TYPES.MESSAGE,
  NOTIFICATION_TYPES.MARKETING_OFFER,
  NOTIFICATION_TYPES.CREW_APPRECIATION,
  NOTIFICATION_TYPES.BOUNTIVA,
];

/** How many messages of inbox and chat wait to be read. */
export function useUnreadCount() {
  const { INBOX, CHAT } = useSelector(selectFeatureFlags);
  const messages = useSelector(selectInboxDisplayMessages);
  const unreadChats = useSelector(selectTotalUnreadChatCount);
  const isCounted = ({ read, type, shorex }: (typeof messages)[number]) =>
    !read && !shorex && !!type && COUNTED_INBOX_KINDS.includes(type);
  return (INBOX ? messages.filter(isCounted).length : 0) + (CHAT ? unreadChats : 0);
}
