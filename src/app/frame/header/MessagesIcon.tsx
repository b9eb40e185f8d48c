import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import { selectFeatureFlags } from "#state/selectors/app";
import { BellIcon } from "#ui/icons/BellIcon";
import { ChatIcon } from "#ui/icons/ChatIcon";
import { useUnreadMessageCount } from "../useUnreadMessageCount";

/** Link to the chat or inbox, with the number of unread messages. Hidden if both features are off. */
export function MessagesIcon() {
  const { formatMessage } = useIntl();
  const { CHAT, INBOX } = useSelector(selectFeatureFlags);
  const unreadCount = useUnreadMessageCount();
  if (!CHAT && !INBOX) return null;
  const Icon = INBOX ? BellIcon : ChatIcon;
  return (
    <IconLink
      to={CHAT ? "/chat" : "/inbox"}
      aria-label="chat"
      title={unreadCount > 0 ? formatMessage(appMessages.unreadMessages, { count: unreadCount }) : undefined}
    >
      <Icon />
      {unreadCount > 0 && <Badge>{unreadCount > 9 ? "9+" : unreadCount}</Badge>}
    </IconLink>
  );
}

const IconLink = styled(Link)({
  position: "relative",
  display: "grid",
  placeItems: "center",
  width: "44px",
  height: "44px",
  marginRight: "-10px",
  color: systemColors.white,
});

const Badge = styled.span({
  position: "absolute",
  top: "4px",
  left: "24px",
  minWidth: "18px",
  boxSizing: "border-box",
  padding: "0 5px",
  borderRadius: "9px",
  background: brandTheme.chatBubbleBackground,
  color: brandTheme.chatBubbleForeground,
  fontSize: "11px",
  fontWeight: 600,
  lineHeight: "18px",
  textAlign: "center",
});
