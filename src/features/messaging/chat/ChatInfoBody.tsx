import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { Body1 } from "#ui/text/Typography";

/** Renders each line of the message as a paragraph. */
export function ChatInfoBody({ messageString }: { messageString: MessageDescriptor }) {
  const { formatMessage } = useIntl();
  const brand = formatMessage(appMessages.brand);
  const appName = formatMessage(appMessages.appName);
  return formatMessage(messageString, { brand, appName })
    .split("\n")
    .map((line) => <Body1 key={line}>{line}</Body1>);
}
