import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { parsePrice } from "./parsePrice";

/** Returns "From $149.00" before the voyage and "$149.00" on board, or undefined if the price isn't a number. */
export function useTreatmentPriceLabel(price?: string) {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const amount = parsePrice(price);
  if (amount === undefined) return undefined;
  const message = isPreCruise ? appMessages.preCruiseSpaPricePrefix : appMessages.cruiseSpaPricePrefix;
  return formatMessage(message, { price: formatPrice(amount) });
}
