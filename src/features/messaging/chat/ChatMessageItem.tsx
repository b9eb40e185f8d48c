import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { memo } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { ChatMessage } from "#state/types/chat";
import { useBodyFontSize } from "#ui/hooks/useBodyFontSize";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { TimeLabel } from "#ui/text/TimeLabel";
import { Body3, ScreenReaderOnly } from "#ui/text/Typography";

interface Props {
  message: ChatMessage;
  previous?: ChatMessage;
  isOwn: boolean;
  partnerName: string;
  /** Offset of the ship's clock from UTC, in milliseconds. */
  offset: number;
}

const toShipTime = ({ sentAt }: ChatMessage, offset: number) => DateTime.fromMillis(sentAt + offset, { zone: "utc" });

/**
 * Chat message. The first message of each day has the date above it. Memoized so that scrolling only renders new
 * items.
 */
export const ChatMessageItem = memo(({ message, previous, isOwn, partnerName, offset }: Props) => {
  const { formatMessage } = useIntl();
  const time = toShipTime(message, offset);
  const date = time.toFormat("MMMM d");
  const isFirstOfDay = !previous || toShipTime(previous, offset).toFormat("MMMM d") !== date;
  const values = {
    sentBy: isOwn ? formatMessage(appMessages.you) : partnerName,
    encryptedMessage: message.encryptedMessage,
    ariaTime: time.toFormat("h:mm"),
  };
  return (
    <Row data-own={isOwn || undefined}>
      {isFirstOfDay && (
        <Body3 align="center" margin="0.75rem 0">
          {date}
        </Body3>
      )}
      <ChatMessageBubble
        text={message.encryptedMessage}
        time={time.toFormat("h:mm a")}
        ariaLabel={formatMessage(appMessages.messageAria, values)}
      />
    </Row>
  );
});

interface BubbleProps {
  text: string;
  time: string;
  ariaLabel: string;
}

function ChatMessageBubble({ text, time, ariaLabel }: BubbleProps) {
  const fontSize = useBodyFontSize();
  return (
    <Bubble>
      <ScreenReaderOnly component="span">{ariaLabel}</ScreenReaderOnly>
      <div aria-hidden>
        <Body3 color="inherit" margin="6px 0" fontSize={fontSize} style={{ whiteSpace: "pre-wrap" }}>
          {text}
        </Body3>
        <TimeLabel dateTime={time} align="right" type="DARK" />
      </div>
    </Bubble>
  );
}

const { chatMessageBubbleLeft, chatMessageBubbleRight, chatMessageText } = brandTheme;

const Row = styled.div({
  boxSizing: "border-box",
  maxWidth: "40rem",
  margin: "0 auto",
  padding: `0 ${DEFAULT_SPACER_SIZE} 0.75rem`,
});

const getBubbleTailStyles = (side: "left" | "right", color: string) => ({
  content: '""',
  position: "absolute" as const,
  bottom: 0,
  [side]: "-8px",
  border: "9px solid transparent",
  borderBottomColor: color,
  borderTop: 0,
});

const Bubble = styled.div({
  position: "relative",
  boxSizing: "border-box",
  width: "fit-content",
  maxWidth: "75%",
  padding: "5px 9px",
  borderRadius: "6px",
  background: chatMessageBubbleLeft,
  color: chatMessageText,
  overflowWrap: "anywhere",
  "&::before": getBubbleTailStyles("left", chatMessageBubbleLeft),
  "[data-own] > &": {
    marginLeft: "auto",
    background: chatMessageBubbleRight,
    "&::before": { ...getBubbleTailStyles("right", chatMessageBubbleRight), left: "auto" },
  },
});
