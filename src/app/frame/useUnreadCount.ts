import { useSelector } from "react-redux";
import { NOTIFICATION_TYPES, type NotificationType } from "#core/kinds";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";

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
  const messages = Object.values(useSelector((state: RootState) => state.app.inbox.messages));
  const unreadChats = Object.values(useSelector((state: RootState) => state.chat.conversations.unreadCountMap)).reduce(
    (sum, count) => sum + count,
    0,
  );
  const isCounted = ({ read, type, shorex }: (typeof messages)[number]) =>
    !read && !shorex && COUNTED_INBOX_KINDS.includes(type as NotificationType);
  return (INBOX ? messages.filter(isCounted).length : 0) + (CHAT ? unreadChats : 0);
}
