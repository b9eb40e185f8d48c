import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { selectedAmenities } from "./model/selectedAmenities";

type Values = Record<string, unknown>;

/** What the ship's service desk reads, and the guest's list of orders after it. */
export function amenityOrderSummary(
  deliveryValues: Values | undefined,
  pickupValues: Values | undefined,
  serviceValues: Values | undefined,
  { formatMessage }: IntlShape,
) {
  const [delivery, pickup, service] = [deliveryValues, pickupValues, serviceValues].map(selectedAmenities);
  const names = (amenities: typeof delivery) => amenities?.map(({ name }) => name).join(", ");
  const quantities = delivery?.map(({ name, quantity }) => `${name}: ${quantity}`).join(", ");
  return [
    quantities && `${formatMessage(appMessages.delivery)}:\n${quantities}\n\n`,
    names(pickup) && `${formatMessage(appMessages.pickup)}:\n${names(pickup)}`,
    names(service) && `${formatMessage(appMessages.serviceRequest)}:\n${names(service)}`,
  ]
    .filter(Boolean)
    .join("");
}
