import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { PageMessage } from "../layout/PageMessage";

interface Props {
  onRetry: () => void;
}

/** Stands where a screen's script didn't arrive. */
export function ScreenUnavailable({ onRetry }: Props) {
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
      {formatMessage(appMessages.screenUnavailable)}
    </PageMessage>
  );
}
