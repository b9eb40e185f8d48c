import emptyInboxImage from "#brand/images/emptyInbox.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { PageMessage } from "#ui/layout/PageMessage";

export function EmptyInboxView() {
  const { formatMessage } = useIntl();
  const emptyInbox = formatMessage(appMessages.emptyInbox);
  return (
    <PageMessage picture={<img src={emptyInboxImage} alt={emptyInbox} />} title={`${emptyInbox} - `}>
      {formatMessage(appMessages.checkBackLater)}
    </PageMessage>
  );
}
