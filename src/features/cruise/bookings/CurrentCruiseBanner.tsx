import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { cruiseHeaderInfo } from "#state/rules/bookings";
import type { CruiseBooking } from "#state/types/account";
import { CruiseHeaderCard } from "./CruiseHeaderCard";

/** Card for the current voyage. */
export function CurrentCruiseBanner({ booking }: { booking: CruiseBooking }) {
  const { formatMessage } = useIntl();
  const { bookingNumber, voyageName } = booking;
  const { date, shipName } = cruiseHeaderInfo(booking);
  return (
    <CruiseHeaderCard
      bannerLabel={formatMessage(appMessages.currentCruise)}
      bannerType="PRIMARY"
      bookingNumber={formatMessage(appMessages.bookingNumberWithValue, { bookingNumber })}
      date={date}
      shipName={shipName}
      title={voyageName}
    />
  );
}
