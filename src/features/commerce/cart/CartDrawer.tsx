import styled from "@emotion/styled";
import { useCallback, useEffect, useRef, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { openInfoToastMessage } from "#state/actions/toasts";
import { trackLinkClickAction, trackPageViewAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectIsInShorex72HourWindow, selectNextBooking } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import { AppForm } from "#ui/forms/AppForm";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageState } from "#ui/hooks/usePageState";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { Body2 } from "#ui/text/Typography";
import { purchaseOutcomeUnknown } from "../actions";
import { selectIsCartPurchaseInDoubt } from "../purchases/purchasesInDoubt";
import { TermsOfUseField } from "../purchases/TermsOfUseField";
import { AddedToCartDrawer } from "./AddedToCartDrawer";
import { CartBookingSummary } from "./CartBookingSummary";
import { CartItemList } from "./CartItemList";
import { CutoffNotice } from "./CutoffNotice";
import { FloatingCartButton } from "./FloatingCartButton";
import { getCheckoutAction, selectIsCartAvailable, selectIsCartInSync } from "./getCheckoutAction";

const { CART_TERMS } = FORM_NAMES;

/**
 * Pages without the cart button: the payment page, the check-in forms, and the boarding pass, where the button could
 * cover the barcode.
 */
const PAGES_WITHOUT_CART_BUTTON = /^\/(purchase|checkin|account\/boardingPass)/i;

const CART_BUSY_ACTION_TYPES = [
  cartActions.getCart.type,
  cartActions.purchaseCartItems.type,
  cartActions.removeItemFromCart.type,
  purchaseOutcomeUnknown.type,
];

/**
 * Shopping cart for guests before their voyage. It consists of the cart button, the drawer, and the dialog that opens
 * after an item is added. To add items, a page only has to dispatch `cartActions.addItemToCart(items, form, path)`.
 */
export function CartDrawer() {
  return useSelector(selectIsCartAvailable) && <CartOverlay />;
}

function CartOverlay() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const count = useSelector(selectCartItemList).length;
  const details = useSelector(selectCartDetails);
  const isIn72HourWindow = useSelector(selectIsInShorex72HourWindow);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;

  const { isOpen, open, close } = useDrawerState();
  const isCartShown = isOpen && count > 0;
  const { isCartBusy, pay, hintMessage, hintRef } = useCheckout(isCartShown);
  useCloseWhenEmpty({ isOpen, isCartBusy, isEmpty: !count, close });

  // Load the cart, because its button shows the number of items. The cart may have changed on another device, or
  // another guest may have signed in on this device.
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again when the booking changes
  useEffect(() => {
    dispatch(cartActions.getCart());
  }, [dispatch, bookingNumber]);
  useReloadCartWhenOnline();

  useEffect(() => {
    if (!isCartShown) return;
    // Load the latest items and prices each time the cart opens, because all guests on the booking share it.
    dispatch(cartActions.getCart());
    const { name, ...page } = getAnalyticsPageInfo("/cart");
    dispatch(trackPageViewAction(name, null, { ...page, pageType: page.type }));
  }, [isCartShown, dispatch]);

  // When the drawer closes, reset the terms checkbox and the error message. An error that arrives later is shown when
  // the drawer opens again.
  useEffect(() => {
    if (!isOpen) dispatch(formActions.reset(CART_TERMS));
  }, [isOpen, dispatch]);

  return (
    <>
      <AddedToCartDrawer openCart={open} />
      <Sheet
        open={isOpen}
        position="bottom"
        title={formatMessage(appMessages.myCart)}
        titleAlign="left"
        onButtonPress={close}
        stickyButton={isCartBusy ? undefined : { label: formatMessage(appMessages.completeTransaction), onClick: pay }}
      >
        <Column>
          <LoadingOverlay display={isCartBusy} />
          <CartBookingSummary />
          {isIn72HourWindow && <CutoffNotice />}
          <AppForm form={CART_TERMS} initialValues={{ termsOfUse: false }}>
            <TermsOfUseField form={CART_TERMS} />
          </AppForm>
          {hintMessage && (
            <Body2 color="error" tabIndex={-1} aria-label={hintMessage} ref={hintRef}>
              {hintMessage}
            </Body2>
          )}
          <CartItemList cartData={details} />
        </Column>
      </Sheet>
      <FloatingCartButton
        cartItemCount={count}
        cartDrawerOpen={isOpen}
        showCartButton={!PAGES_WITHOUT_CART_BUTTON.test(pathname)}
        toggleCartHandler={isOpen ? close : open}
      />
    </>
  );
}

/** Loads the cart again when the connection is restored, because an earlier request may have failed. */
function useReloadCartWhenOnline() {
  const store = useStore<RootState>();
  const isOffline = useIsOffline();
  const wasOfflineRef = useRef(isOffline);
  useEffect(() => {
    const isBackOnline = wasOfflineRef.current && !isOffline;
    wasOfflineRef.current = isOffline;
    // While a payment is unconfirmed, keep the stored cart, because it shows what the guest tried to buy.
    if (isBackOnline && !selectIsCartPurchaseInDoubt(store.getState())) store.dispatch(cartActions.getCart());
  }, [isOffline, store]);
}

/**
 * Returns whether the drawer is open, and functions that open and close it. The drawer also closes when the guest
 * leaves the page.
 */
function useDrawerState() {
  const [isOpen = false, setIsOpen] = usePageState<boolean>();
  const open = useCallback(() => setIsOpen(true), [setIsOpen]);
  const close = useCallback(() => {
    setIsOpen(false);
    // The closing drawer first returns focus to the previously focused element. Then focus the page title.
    setTimeout(focusPageTitle);
  }, [setIsOpen]);
  return { isOpen, open, close };
}

/** Returns a function that pays for the cart or, if the guest can't pay yet, focuses a hint that explains why. */
function useCheckout(isCartShown: boolean) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const hasAgreedToTerms = useFormValues(CART_TERMS).termsOfUse === true;
  const isCartInSync = useSelector(selectIsCartInSync);
  const isCartBusy = useIsWaitingFor(CART_BUSY_ACTION_TYPES);
  const [hasTriedToPay, setHasTriedToPay] = useState(false);
  useEffect(() => {
    if (isCartShown) setHasTriedToPay(false);
  }, [isCartShown]);

  const getHint = () => {
    if (!hasTriedToPay) return;
    if (!hasAgreedToTerms) return appMessages.agreeToTermsToProceed;
    if (!isCartInSync && !isCartBusy) return appMessages.tryAgainLater;
  };
  const hint = getHint();
  const hintMessage = hint && formatMessage(hint);
  const hintRef = useRef<HTMLElement>(null);
  useEffect(() => {
    if (hintMessage) hintRef.current?.focus();
  }, [hintMessage]);

  const pay = () => {
    setHasTriedToPay(true);
    if (!hasAgreedToTerms) {
      // If the hint is already visible, e.g. on a second tap, the effect above doesn't focus it again.
      hintRef.current?.focus();
      return;
    }
    const { name } = getAnalyticsPageInfo("/cart");
    const cartItemCount = selectCartItemList(store.getState()).length;
    const component = { componentName: `${name}:complete-transaction`, cartItemCount };
    dispatch(trackLinkClickAction("complete-transaction", "/purchase", name, component));
    dispatch(getCheckoutAction(store.getState()));
  };
  return { isCartBusy, pay, hintMessage, hintRef };
}

interface CartState {
  isOpen: boolean;
  isCartBusy: boolean;
  isEmpty: boolean;
  close: () => void;
}

/** Closes the drawer when the cart is empty. Shows a message, unless the guest has just removed the last item. */
function useCloseWhenEmpty({ isOpen, isCartBusy, isEmpty, close }: CartState) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isRemovingItem = useIsWaitingFor([cartActions.removeItemFromCart.type]);
  const hasRemovedItemRef = useRef(false);
  useEffect(() => {
    if (isRemovingItem) hasRemovedItemRef.current = true;
    if (!isOpen || isCartBusy) return;
    if (isEmpty) {
      close();
      if (!hasRemovedItemRef.current) dispatch(openInfoToastMessage(formatMessage(appMessages.nothingLeftToPay)));
    }
    hasRemovedItemRef.current = false;
  }, [isOpen, isCartBusy, isRemovingItem, isEmpty, close, dispatch, formatMessage]);
}

const Column = styled.div({ display: "grid", gap: "1rem", gridTemplateColumns: "minmax(0, 1fr)" });

/** Drawer that leaves the top of the page visible, including the cart button. */
const Sheet = styled(DrawerModal)({
  "&&": { background: "transparent", transition: "none" },
  "&& .panel": {
    height: "70%",
    animation: "none",
    transition: "none",
    [`@media ${brandTheme.devices.mobileL}`]: { height: "75%" },
  },
});
