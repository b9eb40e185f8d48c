import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useStore } from "react-redux";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { findRestaurantByCode } from "#state/rules/dining";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { BasketItem } from "#state/types/venues";
import { StyledSubmitButton } from "#ui/buttons/StyledSubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { Divider } from "#ui/layout/boxes";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { focusRing } from "#ui/styles/focusRing";
import { linkStyles } from "#ui/styles/linkStyles";
import { touchArea } from "#ui/styles/touchArea";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { venueCreateOrder } from "../actions";
import { fetchOrdersAction, orderErrorActions } from "../reducers";
import { useIsGuestKnown } from "../useIsGuestKnown";
import { useRestaurants } from "../useRestaurants";
import { useTrackLinkClick } from "../useTrackLinkClick";
import { HealthAdvisory, ServiceAdvisories } from "./Advisories";
import { getOrderLines, orderTotal, selectedAddOns } from "./basket";
import { OrderErrorDialog } from "./OrderErrorDialog";
import { OrderLineRow } from "./OrderLineRow";
import { PriceOrComplimentary } from "./PriceOrComplimentary";
import { useVenue } from "./useVenue";

const { VENUE_ORDER_DETAILS } = FORM_NAMES;

/** Page where the guest reviews an order and sends it. */
export function VenueOrderSummary() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const trackLinkClick = useTrackLinkClick();
  const { venueId, basket, address } = useVenue();
  const isSendingOrder = useIsWaitingFor([venueCreateOrder.type]);
  usePageTitle(formatMessage(appMessages.orderSummary), formatMessage(appMessages.venues));
  useRestaurants();
  const isGuestKnown = useIsGuestKnown();
  // Keep a copy of the order. The basket is emptied as soon as the order succeeds, while this page is still visible.
  const [order] = useState(() => {
    const items = getOrderLines(basket);
    return { items, totalPrice: orderTotal(items) };
  });
  const { items } = order;
  const isPreviousOrderCleared = useClearPreviousOrder(!items.length, address);

  const submit = () => {
    if (selectIsWaitingForAny(store.getState(), [venueCreateOrder.type])) return;
    // The order has just succeeded, and the confirmation page is about to open. Ignore another tap.
    if (!getOrderLines(basket).length) return;
    const successUrl = `${address}/order/confirmation`;
    trackLinkClick("Submit Order", successUrl, {}, "submit-order");
    const deptName = findRestaurantByCode(selectRestaurants(store.getState()), venueId).name;
    const orderLines = items.map((item) => ({ ...item, addOns: selectedAddOns(item) }));
    dispatch(venueCreateOrder({ deptId: venueId, deptName }, { ...order, items: orderLines }, successUrl));
    dispatch(fetchOrdersAction());
  };

  return (
    <PageContainer>
      {isPreviousOrderCleared && <OrderErrorDialog />}
      <ActionLayout
        action={
          <StyledSubmitButton form={VENUE_ORDER_DETAILS} disabled={isSendingOrder || !isGuestKnown}>
            {formatMessage(appMessages.submitOrder)}
          </StyledSubmitButton>
        }
      >
        <PageColumn>
          <HealthAdvisory items={items} />
          <H1 margin="0" align="center">
            {formatMessage(appMessages.orderSummary)}
          </H1>
          <AppForm form={VENUE_ORDER_DETAILS} isSubmittingAction={venueCreateOrder.type} onSubmit={submit}>
            <Lines>
              {items.map((item) => (
                <li key={item.id}>
                  <OrderSummaryLineField item={item} address={address} />
                  <Divider color={brandTheme.dividerColorBlue} />
                </li>
              ))}
            </Lines>
          </AppForm>
          <ServiceAdvisories items={items} />
          <H3 component="p" margin="0" align="right">
            {formatMessage(appMessages.orderTotal)}: <PriceOrComplimentary price={order.totalPrice} />
          </H3>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/**
 * Removes the previous order's error when the page opens, and returns to the menu if the new order is empty. Returns
 * true once this is done.
 */
function useClearPreviousOrder(isEmpty: boolean, address: string) {
  const dispatch = useDispatch();
  const [isPreviousOrderCleared, setPreviousOrderCleared] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per visit
  useEffect(() => {
    if (isEmpty) dispatch(routerReplace(address));
    dispatch(orderErrorActions.clearError());
    // Load the guest's existing orders before a new one is sent. If the response to the new order is lost, the app
    // looks for an order that wasn't in this list.
    dispatch(fetchOrdersAction());
    setPreviousOrderCleared(true);
  }, []);
  return isPreviousOrderCleared;
}

function OrderSummaryLineField({ item, address }: { item: BasketItem; address: string }) {
  const { formatMessage } = useIntl();
  return (
    <OrderLineRow item={item} addOns={selectedAddOns(item)}>
      <Aside>
        <Body1 color="secondary">{item.quantity}</Body1>
        <EditLink
          to={`${address}/${encodeURIComponent(item.id)}`}
          replace
          aria-label={`${formatMessage(appMessages.edit)} ${item.name}`}
        >
          {formatMessage(appMessages.edit)}
        </EditLink>
      </Aside>
    </OrderLineRow>
  );
}

const Lines = styled.ul({ margin: 0, padding: 0, listStyle: "none" });

const Aside = styled.div({ display: "grid", justifyItems: "end", gap: "0.5rem" });

const EditLink = styled(Link)({
  ...linkStyles,
  ...touchArea,
  ...focusRing,
  position: "relative",
  color: brandTheme.textLink,
  textTransform: "capitalize",
});
