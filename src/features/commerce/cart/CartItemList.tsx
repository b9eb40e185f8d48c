import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { selectPrecruiseParty } from "#state/selectors/account";
import type { CartDetails } from "#state/types/cart";
import { CartItemCard } from "./CartItemCard";
import { getCartEntries } from "./cartTotals";

export function CartItemList({ cartData }: { cartData: CartDetails }) {
  const party = useSelector(selectPrecruiseParty);
  return (
    <List>
      {getCartEntries(cartData, party).map((card) => (
        <CartItemCard key={card.item.cartItemId} card={card} />
      ))}
    </List>
  );
}

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });
