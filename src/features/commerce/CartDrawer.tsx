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
import { CutoffNotice } from "#ui/cards/CutoffNotice";
import { AppForm } from "#ui/forms/AppForm";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { Body2 } from "#ui/text/Typography";
import { purchaseUnanswered } from "./actions";
import { completeTransaction, selectIsCartAsShown, selectIsCartOffered } from "./completeTransaction";
import { AddedToCartDrawer } from "./components/AddedToCartDrawer";
import { CartBookingSummary } from "./components/CartBookingSummary";
import { CartItemList } from "./components/CartItemList";
import { FloatingCartButton } from "./components/FloatingCartButton";
import { TermsOfUseField } from "./components/TermsOfUseField";

const { CART_TERMS } = FORM_NAMES;

/** The purchase itself, the forms of the check-in, and the boarding pass, whose bars have to be read. */
const COVERED_BY_BUTTON = /^\/(purchase|checkin|account\/boardingPass)/i;

const BUSY_WITH = [
  cartActions.getCart.type,
  cartActions.purchaseCartItems.type,
  cartActions.removeItemFromCart.type,
  purchaseUnanswered.type,
];

/**
 * The cart before the voyage, over every page: its button, the drawer, and the panel that tells of an addition. A page
 * that sells something dispatches `cartActions.addItemToCart(items, form, path)`; the rest follows by itself.
 */
export function CartDrawer() {
  return useSelector(selectIsCartOffered) && <OfferedCart />;
}

function OfferedCart() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { pathname, key } = useLocation();
  // Another page closes it.
  const [openPage, setOpenPage] = useState<string>();
  const isOpen = openPage === key;
  const [hasTried, setHasTried] = useState(false);
  const hasAgreed = useFormValues(CART_TERMS).termsOfUse === true;
  const itemList = useSelector(selectCartItemList);
  const details = useSelector(selectCartDetails);
  const isLate = useSelector(selectIsInShorex72HourWindow);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber;
  const { send, isHeldBack } = usePatientDispatch(cartActions.purchaseCartItems.type);
  const isBusy = useIsWaitingFor(BUSY_WITH) || isHeldBack;
  const isAsShown = useSelector(selectIsCartAsShown);
  const hint = useRef<HTMLElement>(null);
  const count = itemList.length;

  const open = useCallback(() => setOpenPage(key), [key]);
  const close = useCallback(() => {
    setOpenPage(undefined);
    // After the drawer has given the focus back.
    setTimeout(focusPageTitle);
  }, []);

  // Coming back to the page it is closed, too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has a key of its own
  useEffect(() => () => setOpenPage(undefined), [key]);
  // The guest who takes out the last item knows why it closes.
  const isRemoving = useIsWaitingFor([cartActions.removeItemFromCart.type]);
  const hasRemoved = useRef(false);
  useEffect(() => {
    if (isRemoving) hasRemoved.current = true;
    if (!isOpen || isBusy || count) return;
    close();
    if (!hasRemoved.current) dispatch(openInfoToastMessage(formatMessage(appMessages.nothingLeftToPay)));
  }, [isOpen, isBusy, isRemoving, count, close, dispatch, formatMessage]);

  // What another phone, or the guest before the last sign-out, has put there shows at once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each booking has a cart of its own
  useEffect(() => {
    dispatch(cartActions.getCart());
  }, [dispatch, bookingNumber]);

  const isShown = isOpen && count > 0;
  useEffect(() => {
    if (!isShown) return;
    setHasTried(false);
    hasRemoved.current = false;
    // The others of the booking fill the same cart, and prices change.
    dispatch(cartActions.getCart());
    const { name, ...page } = getAnalyticsPageInfo("/cart");
    dispatch(trackPageViewAction(name, null, { ...page, pageType: page.type }));
  }, [isShown, dispatch]);

  // What the guest has agreed to, and what was refused, is over once the drawer has closed. A refusal that comes later
  // waits for the next opening.
  useEffect(() => {
    if (!isOpen) dispatch(formActions.reset(CART_TERMS));
  }, [isOpen, dispatch]);

  const isOutdated = !isAsShown && !isBusy;
  const missing = hasAgreed ? isOutdated && appMessages.tryAgainLater : appMessages.agreeToTermsToProceed;
  const hintText = hasTried && missing && formatMessage(missing);
  useEffect(() => {
    if (hintText) hint.current?.focus();
  }, [hintText]);

  const complete = () => {
    setHasTried(true);
    if (!hasAgreed) {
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
        stickyButton={isBusy ? undefined : { label: formatMessage(appMessages.completeTransaction), onClick: complete }}
      >
        <Column>
          <LoadingOverlay display={isBusy} />
          <CartBookingSummary />
          {isLate && <CutoffNotice />}
          <AppForm form={CART_TERMS} initialValues={{ termsOfUse: false }}>
            <TermsOfUseField form={CART_TERMS} />
          </AppForm>
          {hintText && (
            <Body2 color="error" tabIndex={-1} aria-label={hintText} ref={hint}>
              {hintText}
            </Body2>
          )}
          <CartItemList cartData={details} />
        </Column>
      </Sheet>
      <FloatingCartButton
        cartItemCount={count}
        cartDrawerOpen={isOpen}
        showCartButton={!COVERED_BY_BUTTON.test(pathname)}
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
