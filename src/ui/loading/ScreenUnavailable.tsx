import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { PageMessage } from "../layout/PageMessage";

interface Props {
  text?: MessageDescriptor;
  onRetry: () => void;
}

/** Error message with a retry button, for a screen whose chunk or data couldn't be loaded. */
export function ScreenUnavailable({ text = appMessages.screenUnavailable, onRetry }: Props) {
  const { formatMessage } = useIntl();
  return (
    <PageMessage
      role="alert"
      title={formatMessage(appMessages.wereSorry)}
      action={
        <Button kind="PRIMARY_CTA" type="button" onClick={onRetry}>
          {formatMessage(appMessages.tryAgain)}
        </Button>
      }
    >
      {formatMessage(text)}
    </PageMessage>
  );
}

/** Retry button for a small part of the screen, e.g. the message field of a chat. */
export function InlineRetryButton({ onRetry }: Pick<Props, "onRetry">) {
  const { formatMessage } = useIntl();
  return (
    <RetryArea>
      <Button kind="text_link" type="button" onClick={onRetry}>
        {formatMessage(appMessages.tryAgain)}
      </Button>
    </RetryArea>
  );
}

const RetryArea = styled.div({
  display: "grid",
  placeItems: "center",
  minHeight: "44px",
  background: brandTheme.white,
});
