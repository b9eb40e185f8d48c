import styled from "@emotion/styled";
import { Body1, Body2, Body3 } from "#ui/text/Typography";

interface Props {
  name: string;
  unread: boolean;
  /** E.g. "3:05 PM" or "Jan 24, 3:05 PM". */
  receivedTime?: string;
  latestMessage?: string;
}

export function ConversationRowContent({ name, unread, receivedTime, latestMessage }: Props) {
  const textProps = {
    component: "span",
    display: "block",
    bold: unread,
    color: unread ? "secondary" : undefined,
  } as const;
  return (
    <>
      <NameAndTime>
        <Body1 {...textProps}>{name}</Body1>
        <Body3 {...textProps}>
          <time>{receivedTime}</time>
        </Body3>
      </NameAndTime>
      <LatestMessage>
        <Body2 {...textProps}>{latestMessage}</Body2>
      </LatestMessage>
    </>
  );
}

/** The time wraps below the name if the font is large. */
const NameAndTime = styled.span({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  justifyContent: "space-between",
  gap: "0.125rem 0.75rem",
});

/** Shows at most two lines of the message. */
const LatestMessage = styled.span({
  display: "-webkit-box",
  overflow: "hidden",
  overflowWrap: "anywhere",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 2,
});
