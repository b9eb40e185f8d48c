import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { getDinnerTotal } from "#core/prices";
import type { RestaurantMeal } from "#state/types/venues";

/** Returns the price for the selected guests in whole dollars, e.g. "$98", or "à la carte". */
export function diningPriceText(
  availability: readonly unknown[],
  meal: Pick<RestaurantMeal, "isFixedPrice" | "pricing"> | undefined,
  guestChecks: readonly { checked?: boolean }[],
  { formatMessage }: Pick<IntlShape, "formatMessage">,
) {
  if (meal && !meal.isFixedPrice) return formatMessage(appMessages.aLaCarte);
  const price = availability.length ? Math.trunc(meal?.pricing ?? 0) : 0;
  return `$${getDinnerTotal(price, guestChecks.filter(({ checked }) => checked).length)}`;
}
