import styled from "@emotion/styled";
import { Body1, Body2, Body3 } from "#ui/text/Typography";

interface Props {
  name: string;
  unread: boolean;
  /** "3:05 PM", or "Jan 24, 3:05 PM" */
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

/** With large type the time stands below the name. */
const NameAndTime = styled.span({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  justifyContent: "space-between",
  gap: "0.125rem 0.75rem",
});

/** Two lines of it say enough. */
const LatestMessage = styled.span({
  display: "-webkit-box",
  overflow: "hidden",
  overflowWrap: "anywhere",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 2,
});
