import { describeCruiseDay } from "#analytics/cruiseDay";
import type { AnalyticsProduct } from "#analytics/dataLayerEvents";
import type { RootState } from "#state/RootState";
import { getExcursionPricing } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import type { DatedExcursion } from "./selectors";

/** Returns an excursion's data for the analytics service. */
export function buildExcursionAnalyticsProduct(state: RootState, excursion: DatedExcursion): AnalyticsProduct {
  const { departure, location, nameExcursion, nbrTour } = excursion;
  const [price] = getExcursionPricing({ excursion, user: selectCurrentUser(state) }).pricingInfoArray;
  const { uiTextTime, timeDprt, atYourLeisure } = departure;
  const { day, port, portCode } = describeCruiseDay(state, departure.dateDprt);
  const timeText = typeof uiTextTime === "string" ? uiTextTime : uiTextTime.defaultMessage;
  return {
    productId: String(departure.idTourDprt || nbrTour) || null,
    productName: nameExcursion ?? null,
    productType: "shorex",
    price: price?.finalPrice ?? departure.adultPrice ?? null,
    port: port ?? location ?? null,
    portCode,
    day,
    time: (!atYourLeisure && timeDprt?.toFormat("h:mm a")) || timeText || null,
  };
}
