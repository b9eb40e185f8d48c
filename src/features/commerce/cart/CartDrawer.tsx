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
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { Body2 } from "#ui/text/Typography";
import { purchaseOutcomeUnknown } from "../actions";
import { TermsOfUseField } from "../purchases/TermsOfUseField";
import { AddedToCartDrawer } from "./AddedToCartDrawer";
import { CartBookingSummary } from "./CartBookingSummary";
import { CartItemList } from "./CartItemList";
import { CutoffNotice } from "./CutoffNotice";
import { completeTransaction, selectIsCartAvailable, selectIsCartInSync } from "./completeTransaction";
import { FloatingCartButton } from "./FloatingCartButton";

const { CART_TERMS } = FORM_NAMES;

/** The purchase itself, the forms of the check-in, and the boarding pass, whose bars have to be read. */
const PAGES_WITHOUT_CART_BUTTON = /^\/(purchase|checkin|account\/boardingPass)/i;

const CART_BUSY_ACTION_TYPES = [
  cartActions.getCart.type,
  cartActions.purchaseCartItems.type,
  cartActions.removeItemFromCart.type,
  purchaseOutcomeUnknown.type,
];

/**
 * The cart before the voyage, over every page: its button, the drawer, and the panel that tells of an addition. A page
 * that sells something dispatches `cartActions.addItemToCart(items, form, path)`; the rest follows by itself.
 */
export function CartDrawer() {
  return useSelector(selectIsCartAvailable) && <CartOverlay />;
}

function CartOverlay() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { pathname, key } = useLocation();
  // Another page closes it.
  const [openedOnPage, setOpenedOnPage] = useState<string>();
  const isOpen = openedOnPage === key;
  const [hasTriedToPay, setHasTriedToPay] = useState(false);
  const hasAgreedToTerms = useFormValues(CART_TERMS).termsOfUse === true;
  const itemList = useSelector(selectCartItemList);
  const details = useSelector(selectCartDetails);
  const isIn72HourWindow = useSelector(selectIsInShorex72HourWindow);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;
  const { send, isHeldBack } = useDispatchWithRetry(cartActions.purchaseCartItems.type);
  const isCartBusy = useIsWaitingFor(CART_BUSY_ACTION_TYPES) || isHeldBack;
  const isCartInSync = useSelector(selectIsCartInSync);
  const hint = useRef<HTMLElement>(null);
  const count = itemList.length;

  const open = useCallback(() => setOpenedOnPage(key), [key]);
  const close = useCallback(() => {
    setOpenedOnPage(undefined);
    // After the drawer has given the focus back.
    setTimeout(focusPageTitle);
  }, []);

  // Coming back to the page it is closed, too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has a key of its own
  useEffect(() => () => setOpenedOnPage(undefined), [key]);
  // The guest who takes out the last item knows why it closes.
  const isRemovingItem = useIsWaitingFor([cartActions.removeItemFromCart.type]);
  const hasRemovedItemRef = useRef(false);
  useEffect(() => {
    if (isRemovingItem) hasRemovedItemRef.current = true;
    if (!isOpen || isCartBusy || count) return;
    close();
    if (!hasRemovedItemRef.current) dispatch(openInfoToastMessage(formatMessage(appMessages.nothingLeftToPay)));
  }, [isOpen, isCartBusy, isRemovingItem, count, close, dispatch, formatMessage]);

  // What another phone, or the guest before the last sign-out, has put there shows at once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each booking has a cart of its own
  useEffect(() => {
    dispatch(cartActions.getCart());
  }, [dispatch, bookingNumber]);

  const isCartShown = isOpen && count > 0;
  useEffect(() => {
    if (!isCartShown) return;
    setHasTriedToPay(false);
    hasRemovedItemRef.current = false;
    // The others of the booking fill the same cart, and prices change.
    dispatch(cartActions.getCart());
    const { name, ...page } = getAnalyticsPageInfo("/cart");
    dispatch(trackPageViewAction(name, null, { ...page, pageType: page.type }));
  }, [isCartShown, dispatch]);

  // What the guest has agreed to, and what was refused, is over once the drawer has closed. A refusal that comes later
  // waits for the next opening.
  useEffect(() => {
    if (!isOpen) dispatch(formActions.reset(CART_TERMS));
  }, [isOpen, dispatch]);

  const isCartOutdated = !isCartInSync && !isCartBusy;
  const missing = hasAgreedToTerms ? isCartOutdated && appMessages.tryAgainLater : appMessages.agreeToTermsToProceed;
  const hintMessage = hasTriedToPay && missing && formatMessage(missing);
  useEffect(() => {
    if (hintMessage) hint.current?.focus();
  }, [hintMessage]);

  const complete = () => {
    setHasTriedToPay(true);
    if (!hasAgreedToTerms) {
      hint.current?.focus();
      return;
    }
    const { name } = getAnalyticsPageInfo("/cart");
    const component = { componentName: `${name}:complete-transaction`, cartItemCount: count };
    dispatch(trackLinkClickAction("complete-transaction", "/purchase", name, component));
    const next = completeTransaction(store.getState());
    if (cartActions.purchaseCartItems.match(next)) send(next);
    else dispatch(next);
  };
  return (
    <>
      <AddedToCartDrawer openCart={open} />
      <Sheet
        open={isOpen}
        position="bottom"
        title={formatMessage(appMessages.myCart)}
        titleAlign="left"
        onButtonPress={close}
        stickyButton={
          isCartBusy ? undefined : { label: formatMessage(appMessages.completeTransaction), onClick: complete }
        }
      >
        <Column>
          <LoadingOverlay display={isCartBusy} />
          <CartBookingSummary />
          {isIn72HourWindow && <CutoffNotice />}
          <AppForm form={CART_TERMS} initialValues={{ termsOfUse: false }}>
            <TermsOfUseField form={CART_TERMS} />
          </AppForm>
          {hintMessage && (
            <Body2 color="error" tabIndex={-1} aria-label={hintMessage} ref={hint}>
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

const Column = styled.div({ display: "grid", gap: "1rem", gridTemplateColumns: "minmax(0, 1fr)" });

/** The page stays in sight above it, and so does the cart's button. */
const Sheet = styled(DrawerModal)({
  "&&": { background: "transparent", transition: "none" },
  "&& .panel": {
    height: "70%",
    animation: "none",
    transition: "none",
    [`@media ${brandTheme.devices.mobileL}`]: { height: "75%" },
  },
});
