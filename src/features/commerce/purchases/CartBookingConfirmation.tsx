import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { makeComparator } from "#core/sorting";
import { formatFullName } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { selectCurrentUser } from "#state/selectors/account";
import type { CartDetails } from "#state/types/cart";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BookingSummaryDetails } from "#ui/purchase/BookingSummaryDetails";
import { type ConfirmationAction, ConfirmationPanel } from "#ui/purchase/ConfirmationPanel";
import { getCartExcursions } from "../cart/cartTotals";
import { formatServiceTime } from "../cart/formatServiceTime";

interface Props {
  details: CartDetails;
  action: ConfirmationAction;
}

/** Confirmation after a cart checkout. It lists all items in chronological order. */
export function CartBookingConfirmation({ details, action }: Props) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const title = formatMessage(appMessages.excursionBookingConfirmed);
  usePageTitle(title);
  const user = useSelector(selectCurrentUser);

  const items = [...(details.guestDiningItems ?? []), ...getCartExcursions(details), ...(details.guestSpaItems ?? [])];
  items.sort(makeComparator(({ serviceDate }) => parseIsoUtc(serviceDate)));
  const bookingDetails = items.map((item) => {
    const otherGuestCount = "quantity" in item ? item.quantity - 1 : 0;
    const otherGuestsLabel = formatMessage(appMessages.guestQuantity, {
      quantity: otherGuestCount,
      guestCount: otherGuestCount,
    });
    const { titleCode, firstName, lastName } = item.guestInfo ?? {};
    const name = formatFullName({ title: titleCode, firstName, lastName });
    return (
      <BookingSummaryDetails
        key={item.cartItemId}
        title={item.name}
        date={parseIsoUtc(item.serviceDate).toFormat("MMM d, yyyy")}
        time={formatServiceTime(item.serviceDate, intl)}
        guests={[otherGuestCount > 0 ? `${name}, ${otherGuestsLabel}` : name]}
      />
    );
  });
  return (
    <ConfirmationPanel
      title={title}
      subtitle={user && `${formatMessage(appMessages.guest)}: ${formatFullName(user)}`}
      details={bookingDetails}
      action={action}
      normalCase
    />
  );
}
