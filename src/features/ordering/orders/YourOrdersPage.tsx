import styled from "@emotion/styled";
import { useLayoutEffect, useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getXDiningAvailabilityAction, refreshRestaurantAvailability } from "#state/actions/dining";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body2, H1, H3 } from "#ui/text/Typography";
import { getOrderStatus } from "../actions";
import { fetchOrdersAction } from "../reducers";
import { selectCurrentOrders } from "../selectors";
import { useIsInitialLoad } from "../useIsInitialLoad";
import { useRestaurants } from "../useRestaurants";
import { getOrderEntries, isCurrentOrder, type OrderEntry } from "./getOrderEntries";
import { OrdersList } from "./OrdersList";

const REFRESH_SECONDS = 15;

const selectIsLoadingOrders = (state: RootState) =>
  selectIsWaitingForAny(state, [
    "diningAndDrinks/fetchDiningAndDrinks",
    getXDiningAvailabilityAction.type,
    refreshRestaurantAvailability.type,
    fetchOrdersAction.type,
    getOrderStatus.type,
  ]);

/** Page with all orders that the guest has placed on this voyage, and their progress. */
export function YourOrdersPage() {
  const { formatMessage } = useIntl();
  useRefreshOrders();
  const orders = useOrderEntries();
  const isInitialLoad = useIsInitialLoad(selectIsLoadingOrders) && !orders.length;
  usePageTitle(formatMessage(appMessages.yourOrders));
  return (
    <PageContainer>
      <LoadingOverlay display={isInitialLoad} />
      <Column>
        <div>
          <H1 margin="0 0 0.25rem">{formatMessage(appMessages.yourOrders)}</H1>
          <Body2>{formatMessage(appMessages.viewOrdersLoading, { time: `${REFRESH_SECONDS}` })}</Body2>
        </div>
        {!isInitialLoad && (
          <>
            <CurrentOrdersList orders={orders} />
            <section>
              <H3 component="h2" margin="0 0 0.75rem">
                {formatMessage(appMessages.pastOrders)}
              </H3>
              <PastOrdersList orders={orders} />
            </section>
          </>
        )}
      </Column>
    </PageContainer>
  );
}

/** Loads the guest's orders when the page opens, again after three seconds, and then every 15 seconds. */
function useRefreshOrders() {
  const store = useStore<RootState>();
  // A layout effect runs before the first paint. With a normal effect, the page would briefly say that there are no
  // orders.
  useLayoutEffect(() => {
    store.dispatch(fetchOrdersAction());
    store.dispatch(getOrderStatus());
    let timer = setTimeout(function refreshAgain() {
      for (const action of [fetchOrdersAction(), getOrderStatus()]) {
        // Don't repeat a request that is still running. The new request would cancel it, and on a slow connection, no
        // response would ever arrive.
        if (!selectIsWaitingForAny(store.getState(), [action.type])) store.dispatch(action);
      }
      timer = setTimeout(refreshAgain, REFRESH_SECONDS * 1000);
    }, TIME_CONSTANTS.THREE_SECONDS_MS);
    return () => clearTimeout(timer);
  }, [store]);
}

function useOrderEntries() {
  const restaurants = useRestaurants();
  const venueOrders = useSelector(({ app }: RootState) => app.ordering.orders);
  const config = useSelector(({ app }: RootState) => app.atYourServiceConfig);
  const serviceOrders = useSelector(selectCurrentOrders);
  return useMemo(
    () => getOrderEntries({ restaurants, venueOrders, serviceOrders, config }, intl),
    [restaurants, venueOrders, serviceOrders, config],
  );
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
