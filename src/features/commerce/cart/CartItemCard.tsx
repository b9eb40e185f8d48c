import styled from "@emotion/styled";
import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatAmount, formatPrice } from "#core/money";
import { formatFullName } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { Button } from "#ui/buttons/Button";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { Body1, Body2, H5, ScreenReaderOnly } from "#ui/text/Typography";
import { type CartEntry, getCartEntryAmounts } from "./cartTotals";
import { formatServiceTime } from "./formatServiceTime";
import { RemoveFromCartModal } from "./RemoveFromCartModal";

/** Cart item with its date, guest and price, and a button that removes it. */
export function CartItemCard({ card }: { card: CartEntry }) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const [isRemoveModalOpen, setIsRemoveModalOpen] = useState(false);
  const { item, hasPromo } = card;
  const { price, count, amount, discount } = getCartEntryAmounts(card);
  const portName = "portName" in item ? item.portName : undefined;
  const date = parseIsoUtc(item.serviceDate).toFormat("MMMM d");
  const time = formatServiceTime(item.serviceDate, intl);
  const guest = formatFullName(item.guestInfo ?? {});
  return (
    <Row>
      <H5 component="h2" margin="0">
        {item.name}
      </H5>
      <Button
        kind="icon"
        type="button"
        aria-label={`Remove ${item.name || "this excursion"} from cart`}
        onClick={() => setIsRemoveModalOpen(true)}
      >
        <CloseIcon width="20" height="20" />
      </Button>
      <Body2>
        {date} ({count} x {formatPrice(price)})
        {portName && (
          <>
            <br />
            {portName}
          </>
        )}
        <br />
        {time}
        <br />
        {guest}
      </Body2>
      <Amounts>
        {hasPromo && (
          <>
            <Body2 component="span" color="error">
              {formatMessage(appMessages.bountivaDiscount)}
            </Body2>
            <ScreenReaderOnly component="span">
              {formatMessage(appMessages.discountCovered, { amount: formatAmount(discount) })}
            </ScreenReaderOnly>
            <Body2 component="span" aria-hidden style={{ textDecoration: "line-through" }}>
              {formatPrice(discount)}
            </Body2>
          </>
        )}
        <Body1 component="span" color="secondary">
          {formatPrice(amount)}
        </Body1>
      </Amounts>
      <RemoveFromCartModal
        item={item}
        date={portName ? `${date} - ${portName}` : date}
        time={time}
        formattedGuestName={guest}
        removeItemModalOpen={isRemoveModalOpen}
        toggleRemoveItemModal={() => setIsRemoveModalOpen(false)}
      />
    </Row>
  );
}

const Row = styled.li({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr) auto",
  alignItems: "end",
  gap: "0.25rem 1rem",
  padding: "1rem 0",
  borderTop: `1px solid ${brandTheme.dividerColorBlue}`,
  "& > button": { justifySelf: "end", alignSelf: "start" },
});

const Amounts = styled.div({ display: "grid", justifyItems: "end", textAlign: "right" });
