import styled from "@emotion/styled";
import { Body1, Body2, Body3 } from "#ui/text/Typography";

interface Props {
  name: string;
  unread: boolean;
  /** "3:05 PM" */
  receivedTime?: string;
  latestMessage?: string;
}

export function ConversationRowContent({ name, unread, receivedTime, latestMessage }: Props) {
  const look = { component: "span", display: "block", bold: unread, color: unread ? "secondary" : undefined } as const;
  return (
    <Grid>
      <Body1 {...look}>{name}</Body1>
      <Body3 {...look} align="right">
        <time>{receivedTime}</time>
      </Body3>
      <Latest>
        <Body2 {...look}>{latestMessage}</Body2>
      </Latest>
    </Grid>
  );
}

const Grid = styled.span({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr) auto",
  alignItems: "baseline",
  gap: "0.125rem 0.75rem",
  overflowWrap: "anywhere",
});

/** Two lines of it say enough. */
const Latest = styled.span({
  gridColumn: "1 / -1",
  display: "-webkit-box",
  overflow: "hidden",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 2,
});
