import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice, sumMoney } from "#core/money";
import { getExcursionPricing, getGuestPriceEntry, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import type { PurchaseOrder } from "#state/types/purchases";
import { usePaymentSession } from "#ui/payment/PaymentSessionContext";
import { ExcursionPriceSummary } from "#ui/purchase/ExcursionPriceSummary";
import { Body2, H3 } from "#ui/text/Typography";
import { CartBookingSummary } from "../cart/CartBookingSummary";
import { BookingSummaryCard } from "./BookingSummaryCard";
import { CountdownRow } from "./CountdownRow";
import { toExcursionGuestLines } from "./toExcursionGuestLines";

/** Summary of the order on the payment page, with the time left to pay. */
export function PurchaseSummary({ order }: { order: PurchaseOrder }) {
  const { formatMessage } = useIntl();
  const { showCountdown, sessionExpired } = usePaymentSession();
  const countdown = { showCountdown, sessionExpired };
  switch (order.type) {
    case "shorex":
      return <ExcursionSummary order={order.payload} />;
    case "spa": {
      const { user, treatment, slot, image } = order.payload;
      return (
        <BookingSummaryCard type="spa" guest={user} treatment={treatment} slot={slot} image={image} {...countdown} />
      );
    }
    case "dining": {
      const { user, restaurant, slot, quantity, image } = order.payload;
      return (
        <BookingSummaryCard
          type="dining"
          guest={user}
          treatment={restaurant}
          slot={slot}
          quantity={quantity}
          image={image}
          {...countdown}
        />
      );
    }
    case "cart":
      return (
        <div>
          <H3 component="h1">{formatMessage(appMessages.checkoutSummary)}</H3>
          <CartBookingSummary {...countdown} />
        </div>
      );
  }
}

function ExcursionSummary({ order }: { order: Extract<PurchaseOrder, { type: "shorex" }>["payload"] }) {
  const { formatMessage } = useIntl();
  const { showCountdown, sessionExpired, generalError } = usePaymentSession();
  const pricing = getExcursionPricing({ excursion: order.excursion, user: useSelector(selectCurrentUser) });
  const guests = toExcursionGuestLines(order, (guest) => guestExcursionPrice(guest, pricing));
  // Compare with the full price for the guest's age: the lower price for children isn't a discount.
  const originalTotal = sumMoney(
    ...guests.map(({ priceCode }) => getGuestPriceEntry(priceCode, pricing)?.originalPrice),
  );
  const finalTotal = sumMoney(...guests.map(({ price }) => price));
  const discount = sumMoney(originalTotal, -finalTotal);
  return (
    <section>
      {showCountdown && <CountdownRow sessionExpired={sessionExpired} />}
      {generalError && (
        <Body2 color="error" role="alert">
          {generalError}
        </Body2>
      )}
      <H3 component="h1">{formatMessage(appMessages.bookingSummary)}</H3>
      <ExcursionPriceSummary
        excursionHeader={formatMessage(appMessages.shoreExcursion)}
        excursionTitle={order.excursion.nameExcursion}
        confirmedGuestsLabel={formatMessage(appMessages.confirmedGuests)}
        confirmedGuests={guests.map(({ name, price }) => ({ name, price: formatPrice(price) }))}
        surchargeAmount={order.surchargeAmount ? formatPrice(order.surchargeAmount) : undefined}
        discount={discount === 0 ? undefined : formatPrice(discount)}
        total={formatPrice(order.totalPrice)}
        totalLabel={formatMessage(appMessages.totalUSD)}
      />
    </section>
  );
}
