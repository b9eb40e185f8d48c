import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";

/** Price such as "$4.50", or a message that the item is free. */
export function PriceOrComplimentary({ price = 0 }: { price?: number }) {
  const { formatMessage } = useIntl();
  return price > 0 ? formatPrice(price) : formatMessage(appMessages.complimentary);
}
