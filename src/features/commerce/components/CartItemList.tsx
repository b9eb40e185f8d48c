import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { selectPrecruiseParty } from "#state/selectors/account";
import type { CartDetails, CartItemRef } from "#state/shapes/cart";
import { cartCards } from "../model/cartSums";
import { CartItemCard } from "./CartItemCard";

export function CartItemList({ cartData, cartItems }: { cartData: CartDetails; cartItems: readonly CartItemRef[] }) {
  const party = useSelector(selectPrecruiseParty);
  return (
    <List>
      {cartCards(cartData, cartItems, party).map((card) => (
        <CartItemCard key={card.item.cartItemId} card={card} />
      ))}
    </List>
  );
}

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });
