import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { BasketItem } from "#state/types/venues";
import { StatusBanner } from "#ui/alerts/StatusBanner";
import { Body2, Body3 } from "#ui/text/Typography";

interface Props {
  items: readonly BasketItem[];
}

/** Banner with a health warning, shown if it applies to any of the items. */
export function HealthAdvisory({ items }: Props) {
  const { formatMessage } = useIntl();
  if (!items.some(({ healthAdvisory }) => healthAdvisory)) return null;
  return (
    <StatusBanner>
      <Body3 component="span">{formatMessage(appMessages.healthAdvisory)}</Body3>
    </StatusBanner>
  );
}

/** Notes about service charges and to-go cups, shown if they apply to any of the items. */
export function ServiceAdvisories({ items }: Props) {
  const { formatMessage } = useIntl();
  return (
    <>
      {items.some(({ serviceChargeAdvisory }) => serviceChargeAdvisory) && (
        <Body2>{formatMessage(appMessages.serviceChargeAdvisory)}</Body2>
      )}
      {items.some(({ toGoCupAdvisory }) => toGoCupAdvisory) && (
        <Body2>{formatMessage(appMessages.toGoCupAdvisory)}</Body2>
      )}
    </>
  );
}
