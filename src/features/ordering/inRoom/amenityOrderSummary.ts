import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { getSelectedAmenities } from "./getSelectedAmenities";

type AmenityFormValues = Record<string, unknown>;

/**
 * Formats the selected amenities as text for the ship's service desk. `parseServiceRequest` parses this text for the
 * guest's order list.
 */
export function amenityOrderSummary(
  deliveryValues: AmenityFormValues | undefined,
  pickupValues: AmenityFormValues | undefined,
  serviceValues: AmenityFormValues | undefined,
  { formatMessage }: IntlShape,
) {
  const delivery = getSelectedAmenities(deliveryValues);
  const pickup = getSelectedAmenities(pickupValues);
  const service = getSelectedAmenities(serviceValues);
  const joinNames = (amenities: typeof delivery) => amenities?.map(({ name }) => name).join(", ");
  const deliverySummary = delivery?.map(({ name, quantity }) => `${name}: ${quantity}`).join(", ");
  return [
    deliverySummary && `${formatMessage(appMessages.delivery)}:\n${deliverySummary}\n\n`,
    joinNames(pickup) && `${formatMessage(appMessages.pickup)}:\n${joinNames(pickup)}`,
    joinNames(service) && `${formatMessage(appMessages.serviceRequest)}:\n${joinNames(service)}`,
  ]
    .filter(Boolean)
    .join("");
}
