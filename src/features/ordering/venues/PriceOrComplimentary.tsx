import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";

/** $4.50, or that it costs nothing. */
export function PriceOrComplimentary({ price = 0 }: { price?: number }) {
  const { formatMessage } = useIntl();
  return price > 0 ? formatPrice(price) : formatMessage(appMessages.complimentary);
}
