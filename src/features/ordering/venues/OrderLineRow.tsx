import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { formatPrice } from "#core/money";
import { toFiniteNumber } from "#core/numbers";
import type { BasketItem } from "#state/types/venues";
import { Body2, H5 } from "#ui/text/Typography";
import type { SelectedAddOn } from "./basket";
import { MenuItemPicture } from "./MenuItemPicture";
import { PriceOrComplimentary } from "./PriceOrComplimentary";

interface Props {
  item: BasketItem;
  addOns: readonly SelectedAddOn[];
  /** Content at the right end of the row, e.g. the quantity and a link for changing it. */
  children?: ReactNode;
}

/** Formats an item's add-ons and notes, e.g. as "Oat milk($0.50), Extra shot, No sugar". */
const formatAddOnsAndNotes = (addOns: readonly SelectedAddOn[], notes: string) =>
  [
    ...addOns.map(({ itemAddOnName, itemAddOnPrice }) => {
      const price = toFiniteNumber(itemAddOnPrice);
      return price > 0 ? `${itemAddOnName}(${formatPrice(price)})` : itemAddOnName;
    }),
    notes,
  ]
    .filter(Boolean)
    .join(", ");

/** Row for an ordered item, with its add-ons, notes and price. */
export const OrderLineRow = ({ item, addOns, children }: Props) => (
  <Row title={item.name}>
    <MenuItemPicture image={item.image} />
    <Details>
      <H5 component="h2" margin="0">
        {item.name}
      </H5>
      <Body2>{formatAddOnsAndNotes(addOns, item.notes)}</Body2>
      <Body2 color="secondary" bold>
        <PriceOrComplimentary price={item.totalPrice} />
      </Body2>
    </Details>
    {children}
  </Row>
);

/** At large font sizes, the content at the right end wraps to a new line. */
const Row = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "flex-start",
  justifyContent: "flex-end",
  gap: "1rem",
  padding: "1rem 0",
});

const Details = styled.div({
  display: "grid",
  gap: "0.25rem",
  flex: "1 1 6.5rem",
  minWidth: 0,
  overflowWrap: "anywhere",
});
