import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { PageMessage } from "#ui/layout/PageMessage";

/** Error message with a retry button, for a page whose excursions, days or guests couldn't be loaded. */
export function ExcursionsLoadError({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <PageMessage
      role="alert"
      picture={<img src={featureImages.shorex} alt="" />}
      title={formatMessage(appMessages.excToursTitle)}
      action={
        <Button kind="SECONDARY_CTA" type="button" onClick={onRetry}>
          {formatMessage(appMessages.tryAgain)}
        </Button>
      }
    >
      {formatMessage(appMessages.shorexFetchingError)}
    </PageMessage>
  );
}
