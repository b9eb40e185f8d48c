import styled from "@emotion/styled";
import { useCallback, useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getXDiningAvailabilityAction, refreshRestaurantAvailability } from "#state/actions/dining";
import { getOrderStatus } from "#state/actions/ordering";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body2, H1, H3 } from "#ui/text/Typography";
import { OrdersList } from "../components/OrdersList";
import { isCurrentOrder, type OrderEntry, orderEntries } from "../orderEntries";
import { fetchOrdersAction } from "../reducers";
import { useRestaurants } from "../useRestaurants";

const REFRESH_SECONDS = 15;

const selectIsBusy = (state: RootState) =>
  selectIsWaitingForAny(state, [
    "diningAndDrinks/fetchDiningAndDrinks",
    getXDiningAvailabilityAction.type,
    refreshRestaurantAvailability.type,
  ]);

/** All that the guest has ordered on this voyage, and how far it has come. */
export function YourOrdersPage() {
  const { formatMessage } = useIntl();
  const isBusy = useSelector(selectIsBusy);
  const orders = useOrders();
  usePageTitle(formatMessage(appMessages.yourOrders));
  useRestaurants();
  return (
    <PageContainer header footer>
      <LoadingOverlay display={isBusy} />
      <Column>
        <div>
          <H1 margin="0 0 0.25rem">{formatMessage(appMessages.yourOrders)}</H1>
          <Body2 color="tertiary">{formatMessage(appMessages.viewOrdersLoading, { time: `${REFRESH_SECONDS}` })}</Body2>
        </div>
        <CurrentOrdersList orders={orders} />
        <section>
          <H3 component="h2" margin="0 0 0.75rem">
            {formatMessage(appMessages.pastOrders)}
          </H3>
          <PastOrdersList orders={orders} />
        </section>
      </Column>
    </PageContainer>
  );
}

/** The list as it was when it was last looked through: soon after the page opens, then every 15 seconds. */
function useOrders() {
  const store = useStore<RootState>();
  const read = useCallback(() => {
    const { app, account, cruise } = store.getState();
    const { atYourServiceConfig: config, ordering } = app;
    const orders = { restaurants: cruise.restaurants, venueOrders: ordering.orders, serviceOrders: account.ordering };
    return orderEntries({ ...orders, config }, intl);
  }, [store]);
  const [orders, setOrders] = useState(read);

  useEffect(() => {
    const refresh = () => {
      store.dispatch(fetchOrdersAction());
      store.dispatch(getOrderStatus());
      setOrders(read());
    };
    refresh();
    let timer = setTimeout(function refreshAgain() {
      refresh();
      timer = setTimeout(refreshAgain, REFRESH_SECONDS * 1000);
    }, TIME_CONSTANTS.THREE_SECONDS_MS);
    return () => clearTimeout(timer);
  }, [store, read]);
  return orders;
}

interface ListProps {
  orders: readonly OrderEntry[];
}
const CurrentOrdersList = ({ orders }: ListProps) => (
  <OrdersList orders={orders.filter((order) => isCurrentOrder(order, Date.now()))} />
);
const PastOrdersList = ({ orders }: ListProps) => (
  <OrdersList orders={orders.filter((order) => !isCurrentOrder(order, Date.now()))} />
);

const Column = styled(PageColumn)({ maxWidth: "800px" });
