import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { NOTIFICATION_TYPES } from "#core/kinds";
import { CREDIT_STATUSES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { inboxActions } from "#state/actions/inbox";
import { routerPush } from "#state/actions/router";
import { selectShipDateTime, selectShipTimeZoneOffset } from "#state/selectors/ship";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { Body2, Body3, H5, ScreenReaderOnly } from "#ui/text/Typography";
import { ChatList } from "../ChatListRow";
import { addOfferStatus, type ShownInboxMessage } from "./inboxMessages";
import { MessageKindIcon } from "./MessageKindIcon";

interface Props {
  days: [day: string, messages: ShownInboxMessage[]][];
}

/** List of the cruise line's messages, grouped by day. */
export const InboxMessageList = ({ days }: Props) =>
  days.map(([day, messages]) => (
    <section key={day}>
      <H5 component="h2" margin="0">
        {day}
      </H5>
      <ChatList>
        {messages.map((message) => (
          <li key={message.id}>
            <MessageRow message={message} />
          </li>
        ))}
      </ChatList>
    </section>
  ));

function MessageRow({ message }: { message: ShownInboxMessage }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const followLink = useLinkHandler();
  const now = useSelector(selectShipDateTime) ?? DateTime.utc();
  const offset = useSelector(selectShipTimeZoneOffset) ?? 0;
  const messageWithStatus = addOfferStatus(message, now);
  const { id, type, title, body, read, shorex: isSurvey, link, sentShipDateTime, created } = message;
  // The app doesn't know whether the guest has read a survey invitation, so survey invitations never count as unread.
  const isUnread = !read && !isSurvey;
  const isExpired = "status" in messageWithStatus && messageWithStatus.status === CREDIT_STATUSES.EXPIRED;
  // Time at which the message was sent. The heading shows the day on which it appeared, which may be later.
  const time = sentShipDateTime ? parseIsoUtc(sentShipDateTime) : parseIsoUtc(created).plus(offset);

  const open = () => {
    if (!read) dispatch(inboxActions.messagesActions.markMessageRead(id));
    if (type === NOTIFICATION_TYPES.MARKETING_OFFER) {
      dispatch(routerPush(`/positivesurprises/${encodeURIComponent(id)}`, { message: messageWithStatus }));
    } else if (typeof link === "string" && link) followLink(link);
    // The link of a survey invitation is an object. The message's own page shows it as a button.
    else dispatch(routerPush(`/inbox/${encodeURIComponent(id)}`, message));
  };
  return (
    <Row type="button" onClick={open}>
      <UnreadDot data-unread={isUnread || undefined} />
      <MessageKindIcon type={type} />
      <MessageContent>
        <Title component="span" bold={isUnread} color="secondary">
          {title}
          {isExpired && ` ${formatMessage(appMessages.expiredInParenthesis)}`}
        </Title>
        <Body3 component="span">{time.isValid && <time>{time.toFormat("h:mm a")}</time>}</Body3>
        <Text component="span" bold={isUnread}>
          {body}
        </Text>
      </MessageContent>
      {isUnread && (
        <ScreenReaderOnly component="span">{formatMessage(appMessages.unreadMessages, { count: 1 })}</ScreenReaderOnly>
      )}
    </Row>
  );
}

const { unreadIconColor, systemColors } = brandTheme;

const Row = styled.button({
  display: "grid !important",
  gridTemplateColumns: "0.5rem 1.5rem minmax(0, 1fr)",
  gap: "0.75rem",
  boxSizing: "border-box",
  padding: "1rem 0",
  border: "none",
  background: "none",
  font: "inherit",
  textAlign: "left",
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
});

const UnreadDot = styled.span({
  width: "0.5rem",
  height: "0.5rem",
  marginTop: "0.5rem",
  borderRadius: "50%",
  "&[data-unread]": { background: unreadIconColor },
});

/** The time wraps below the title if the font is large. */
const MessageContent = styled.span({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  justifyContent: "space-between",
  gap: "0.25rem 0.75rem",
});

const Title = styled(Body2)({
  "&&&&": { display: "block" },
  flex: "1 1 10rem",
  minWidth: 0,
  overflow: "hidden",
  textOverflow: "ellipsis",
  whiteSpace: "nowrap",
});

const Text = styled(Body2)({
  "&&&&": { display: "-webkit-box" },
  width: "100%",
  overflow: "hidden",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 3,
});
