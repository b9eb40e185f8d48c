import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { Body1, H3 } from "../text/Typography";

export interface BookingDetails {
  title?: string;
  date?: string;
  time?: string;
  location?: string;
  /** Total price in dollars. */
  totalPrice?: number;
  guests?: readonly string[];
  seats?: readonly string[];
  /** Whether the booking has been requested, but isn't confirmed yet. */
  pending?: boolean;
}

/** Details of a booking, in white text for a background in the brand's color. */
export function BookingSummaryDetails(props: BookingDetails) {
  const { title, date, time, location, totalPrice, guests = [], seats = [], pending } = props;
  const { formatMessage } = useIntl();
  const guestsLabel = formatMessage(pending ? appMessages.requestedGuests : appMessages.bookedGuests, {
    count: guests.length,
  });
  const price = totalPrice === undefined || totalPrice < 0 ? undefined : formatPrice(totalPrice);
  const labelledValues = [
    { label: appMessages.date, value: date },
    { label: appMessages.time, value: time },
    { label: appMessages.location, value: location },
    { label: appMessages.totalPrice, value: price },
  ].filter(({ value }) => value);
  return (
    <Block>
      <H3 component="h2" color="white" margin="0" bold>
        {title}
      </H3>
      {labelledValues.map(({ label, value }) => (
        <Body1 key={label.id} color="white">
          {formatMessage(label)}: {value}
        </Body1>
      ))}
      {guests.length > 0 && (
        <div>
          <Body1 color="white">{guestsLabel}:</Body1>
          <ul>
            {guests.map((guest, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two guests may have the same name
              <Body1 component="li" key={index} color="white">
                {guest}
              </Body1>
            ))}
          </ul>
        </div>
      )}
      {seats.length > 0 && (
        <Body1 color="white">
          {formatMessage(appMessages.seats, { count: seats.length })}: {seats.join(", ")}
        </Body1>
      )}
    </Block>
  );
}

const Block = styled.div({
  display: "grid",
  gap: "0.5rem",
  "& ul": { margin: 0, padding: 0, listStyle: "none" },
});
