import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { Body1, H2 } from "../text/Typography";

interface Props {
  onRetry: () => void;
}

const Message = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: "1rem",
  maxWidth: "28rem",
  margin: "0 auto",
  padding: "20vh 1.5rem 2rem",
  textAlign: "center",
});

/** Stands where a screen's script didn't arrive. */
export function ScreenUnavailable({ onRetry }: Props) {
  const { formatMessage } = useIntl();
  return (
    <Message role="alert">
      <H2 component="h1">{formatMessage(appMessages.wereSorry)}</H2>
      <Body1>{formatMessage(appMessages.screenUnavailable)}</Body1>
      <Button kind="PRIMARY_CTA" type="button" onClick={onRetry}>
        {formatMessage(appMessages.tryAgain)}
      </Button>
    </Message>
  );
}
