import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatAmount, formatPrice } from "#core/money";
import { selectCartDetails } from "#state/selectors/cruise";
import { AmountList } from "#ui/lists/AmountList";
import { H3, ScreenReaderOnly } from "#ui/text/Typography";
import { CountdownRow } from "../purchases/CountdownRow";
import { type CartSubtotal, getCartSubtotals } from "./cartTotals";

const SUBTOTAL_LABELS: Record<CartSubtotal["kind"], typeof appMessages.totalUSD> = {
  shorex: appMessages.excToursTitle,
  spa: appMessages.spaPackages,
  dining: appMessages.diningReservations,
  shorexPromo: appMessages.bountivaShorex,
  diningPromo: appMessages.bountivaDining,
};

interface Props {
  /** Whether to show how much time is left to pay. Only the payment page has a time limit. */
  showCountdown?: boolean;
  sessionExpired?: boolean;
}

/**
 * Summary of the cart's costs, with a line for each kind of item. The total comes from the server, so the lines may not
 * add up to it.
 */
export function CartBookingSummary({ showCountdown, sessionExpired }: Props) {
  const { formatMessage } = useIntl();
  const details = useSelector(selectCartDetails);

  const renderDiscount = (amount: number) => (
    <>
      <ScreenReaderOnly component="span">
        {formatMessage(appMessages.discountBookingSummary, { amount: formatAmount(-amount) })}
      </ScreenReaderOnly>
      <span aria-hidden>{formatPrice(amount)}</span>
    </>
  );
  const lines = getCartSubtotals(details).map(({ kind, amount }) => {
    const isReduction = kind === "shorexPromo" || kind === "diningPromo";
    return {
      label: formatMessage(SUBTOTAL_LABELS[kind]),
      amount: isReduction ? renderDiscount(amount) : formatPrice(amount),
      isReduction,
    };
  });
  return (
    <section>
      {showCountdown && <CountdownRow sessionExpired={sessionExpired} />}
      <H3 component="h2" margin="0 0 0.75rem">
        {formatMessage(appMessages.bookingSummary)}
      </H3>
      <AmountList
        lines={lines}
        total={{ label: formatMessage(appMessages.totalUSD), amount: formatPrice(details.nonMorrickTotal ?? 0) }}
      />
    </section>
  );
}
