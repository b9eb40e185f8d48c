import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { PageMessage } from "#ui/layout/PageMessage";

/** Message for a tab without any days: offline, the itinerary can't be loaded. Renders nothing while it is loading. */
export function MissingDaysMessage() {
  const { formatMessage } = useIntl();
  return useIsOffline() && <PageMessage title={formatMessage(appMessages.connectionRequired)} />;
}
