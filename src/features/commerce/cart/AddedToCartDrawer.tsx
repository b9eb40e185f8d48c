import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { parseIsoUtc } from "#core/time";
import { cartActions } from "#state/actions/cart";
import { refreshRestaurantAvailability } from "#state/actions/dining";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import type { CartDetails, CartItemRef } from "#state/types/cart";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { OffsetSpinner } from "#ui/loading/LoadingOverlay";
import { ResponsiveModal } from "#ui/overlays/ResponsiveModal";
import { LabelValue } from "#ui/text/LabelValue";
import { Body1, H3, H5, ScreenReaderOnly } from "#ui/text/Typography";
import { CartSuggestions } from "./CartSuggestions";
import { CutoffNotice } from "./CutoffNotice";
import { getCartEntries } from "./cartTotals";
import { formatServiceTime } from "./formatServiceTime";

const { addItemToCartSuccess, getCart } = cartActions;

/**
 * Whether an item was just added to the cart. True only briefly, because the waiting flag is cleared on the next tick.
 */
const useWasItemJustAdded = () => useIsWaitingFor([addItemToCartSuccess.type]);

/** Returns the most recently added item, or undefined if its name or date is missing. */
function findLastAddedItem(details: CartDetails, itemList: readonly CartItemRef[]) {
  const lastId = itemList.at(-1)?.id;
  const item = getCartEntries(details).find((entry) => entry.item.cartItemId === lastId)?.item;
  return item?.name && item.serviceDate ? item : undefined;
}

/** Dialog that shows the item that was just added to the cart and suggests others. */
export function AddedToCartDrawer({ openCart }: { openCart: () => void }) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const wasItemJustAdded = useWasItemJustAdded();

  useEffect(() => {
    // `CartSuggestions` only suggests restaurants with free tables.
    dispatch(refreshRestaurantAvailability());
    if (!wasItemJustAdded) return;
    setIsOpen(true);
    dispatch(getCart());
  }, [wasItemJustAdded, dispatch]);

  const close = () => setIsOpen(false);
  return (
    <ResponsiveModal isOpen={isOpen} onButtonPress={close}>
      <AddedToCartContent
        close={close}
        openCart={() => {
          close();
          openCart();
        }}
      />
    </ResponsiveModal>
  );
}

interface ContentProps {
  close: () => void;
  openCart: () => void;
}

function AddedToCartContent({ close, openCart }: ContentProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useDispatch();
  const addedItem = findLastAddedItem(useSelector(selectCartDetails), useSelector(selectCartItemList));
  const isIn72HourWindow = useSelector(selectIsInShorex72HourWindow);
  const isLoadingCart = useIsWaitingFor([refreshRestaurantAvailability.type, getCart.type]);

  const goToCart = () => {
    // The new item may be missing from the stored cart, e.g. because a request failed. Load the cart again.
    if (!addedItem) dispatch(getCart());
    openCart();
  };
  return (
    <Content aria-live="assertive">
      {isLoadingCart ? (
        <>
          <OffsetSpinner />
          <ScreenReaderOnly>loading</ScreenReaderOnly>
        </>
      ) : (
        <>
          {isIn72HourWindow && <CutoffNotice />}
          <H3 component="h1" align="center" margin="0" role="status">
            {formatMessage(appMessages.addedToYourCart)}
          </H3>
          <ScreenReaderOnly>{formatMessage(appMessages.addedToCart)}</ScreenReaderOnly>
          {addedItem && (
            <div>
              <H5 component="h2" margin="0">
                {addedItem.name}
              </H5>
              <LabelValue
                label={formatMessage(appMessages.date)}
                value={parseIsoUtc(addedItem.serviceDate).toFormat("MMMM d, yyyy")}
              />
              <LabelValue
                label={formatMessage(appMessages.time)}
                value={formatServiceTime(addedItem.serviceDate, intl)}
              />
            </div>
          )}
          <CartSuggestions title={<Body1>{formatMessage(appMessages.youMightEnjoy)}:</Body1>} onChoose={close} />
          <Button kind="PRIMARY_CTA" type="button" normalCase buttonWidth="100%" onClick={goToCart}>
            {formatMessage(appMessages.goToCart)}
          </Button>
        </>
      )}
    </Content>
  );
}

const Content = styled.div({ display: "grid", gap: "1.25rem", minHeight: "12rem", alignContent: "center" });
