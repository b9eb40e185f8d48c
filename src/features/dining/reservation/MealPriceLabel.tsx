import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RestaurantMeal } from "#state/types/venues";
import { Price } from "#ui/text/Price";
import { Body2 } from "#ui/text/Typography";

interface Props {
  mealData?: Pick<RestaurantMeal, "hidePrice" | "isFixedPrice">;
  /** The price for all guests. */
  total: number;
}

/** Label that shows the price of a meal on board, or says "complimentary" or "à la carte". */
export function MealPriceLabel({ mealData, total }: Props) {
  const { formatMessage } = useIntl();
  if (mealData?.hidePrice) return <PriceLabel>{null}</PriceLabel>;
  if (!mealData?.isFixedPrice) return <PriceLabel>{formatMessage(appMessages.aLaCarte)}</PriceLabel>;
  if (!total) return <PriceLabel>{formatMessage(appMessages.complimentary)}</PriceLabel>;
  return (
    <PriceLabel extra={formatMessage(appMessages.serviceCharge)}>
      <Price price={total} />
    </PriceLabel>
  );
}

/** Label such as "Price: $98.00". */
export function PriceLabel({ children, extra }: { children: ReactNode; extra?: string }) {
  const { formatMessage } = useIntl();
  const value = (
    <Body2 key="value" component="span" color="secondary">
      <b>{children}</b> {extra}
    </Body2>
  );
  return <Body2 align="center">{formatMessage(appMessages.priceLabelValue, { value })}</Body2>;
}
