import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { fetchOrderingStatus } from "#state/actions/dining";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectVenueMenuHours } from "#state/selectors/onboard";
import type { OrderingVenue } from "#state/shapes/venues";
import { Button } from "#ui/buttons/Button";
import { StatusBanner } from "#ui/cards/StatusBanner";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { Divider } from "#ui/layout/boxes";
import { HeroPage } from "#ui/layout/HeroPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { Body1, H1, H2 } from "#ui/text/Typography";
import { getAmenitiesList, venueCreateOrder } from "../actions";
import { VenueMenuItemRow } from "../components/VenueMenuItemRow";
import { VenueUnavailable } from "../components/VenueUnavailable";
import { buildBasket, orderLines } from "../model/basket";
import { guestOrderActions, venuesActions } from "../reducers";
import { useIsOpening } from "../useIsOpening";
import { useReportLink } from "../useReportLink";
import { useVenue } from "../useVenue";

const { NO_NETWORK_AUTH, ON_SHIP_AUTH, ON_SHIP_UNAUTH, ON_SHIP_NO_MATCH } = FEATURE_STATES;

/** The connection may be back by the time that the guest orders. */
const CAN_SEE_CART: readonly FeatureState[] = [NO_NETWORK_AUTH, ON_SHIP_AUTH, ON_SHIP_UNAUTH];

/** The toggles are waited for under the name of the amenities. */
const selectIsBusy = (state: RootState) =>
  selectIsWaitingForAny(state, [fetchOrderingStatus.type, venuesActions.fetchOpenStatus.type, getAmenitiesList.type]);

/** What can be ordered from a venue right now. */
export function VenueMenuPage() {
  const { formatMessage } = useIntl();
  const { venueId, venue } = useVenue();
  const isOpening = useIsOpening(selectIsBusy);
  const featureState = useSettledSelector(selectUserFeatureState);
  const [needsBooking, setNeedsBooking] = useState(false);
  usePageTitle(venue?.name, formatMessage(appMessages.venues));
  useFreshBasket(venueId, venue);

  if (needsBooking && featureState === ON_SHIP_NO_MATCH) return <AddBookingModal />;
  if (needsBooking && featureState === ON_SHIP_UNAUTH) return <RedirectModal />;
  if (!venue) return <VenueUnavailable />;
  return (
    <>
      <LoadingOverlay display={isOpening} />
      <Menu isOpening={isOpening} onBookingNeeded={() => setNeedsBooking(true)} />
    </>
  );
}

/** What was looked at and not taken is forgotten, and an order that holds nothing begins anew. */
function useFreshBasket(venueId: string, venue?: OrderingVenue) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    if (!venue) return;
    const basket = store.getState().app.ordering.guestOrder[venueId] ?? {};
    if (!orderLines(basket).length) {
      const fresh = buildBasket({ initialState: {}, products: venue.menus });
      dispatch(guestOrderActions.setCart({ venueId, basket: fresh }));
      return;
    }
    for (const { id, quantity, addedToOrder } of Object.values(basket)) {
      if (quantity > 0 && !addedToOrder) {
        dispatch(guestOrderActions.resetInitialGuestOrderQuantity({ venueId, itemId: id }));
      }
    }
  }, [dispatch, store, venueId, venue]);
}

interface MenuProps {
  /** What there is to order is still being asked for. */
  isOpening: boolean;
  onBookingNeeded: () => void;
}

function Menu({ isOpening, onBookingNeeded }: MenuProps) {
  const { formatMessage } = useIntl();
  const { venueId, venue, basket, address } = useVenue();
  const { isInMenuHours, openMenues = {} } = useSelector(selectVenueMenuHours)[venueId] ?? {};
  const cartCount = orderLines(basket).reduce((count, { quantity }) => count + quantity, 0);
  return (
    <HeroPage
      images={[anchorImageSrc(venue?.logo)]}
      height="30vh"
      action={
        cartCount > 0 && <ViewCartButton address={address} cartCount={cartCount} onBookingNeeded={onBookingNeeded} />
      }
    >
      <PageColumn>
        <div>
          <H1 margin="0 0 0.25rem">{venue?.name}</H1>
          <Body1>{venue?.description}</Body1>
        </div>
        {!isOpening && !(venue?.active && isInMenuHours) && (
          <StatusBanner>{formatMessage(appMessages.atYourServiceClosed)}</StatusBanner>
        )}
        {!isOpening &&
          venue?.menus
            .filter(({ id = "", items }) => id in openMenues && items.some(({ active }) => active))
            .map(({ id, name, items }) => (
              <section key={id}>
                <H2 margin="0">{name}</H2>
                <Items>
                  {items
                    .filter(({ active }) => active)
                    .map((item) => (
                      <li key={item.id}>
                        <VenueMenuItemRow item={item} to={`${address}/${encodeURIComponent(item.id)}`} />
                        <Divider color={brandTheme.dividerColorBlue} />
                      </li>
                    ))}
                </Items>
              </section>
            ))}
      </PageColumn>
    </HeroPage>
  );
}

interface ViewCartButtonProps {
  /** The path of the venue's page. */
  address: string;
  cartCount: number;
  onBookingNeeded: () => void;
}

function ViewCartButton({ address, cartCount, onBookingNeeded }: ViewCartButtonProps) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const report = useReportLink();
  const featureState = useSettledSelector(selectUserFeatureState);
  // What came into the cart since isn't part of it: its confirmation mustn't take the place of the new cart.
  const isOrdering = useIsWaitingFor([venueCreateOrder.type]);
  const viewCart = () => {
    const order = `${address}/order`;
    report("View Cart", order, {}, "view-cart");
    if (CAN_SEE_CART.includes(featureState)) navigate(order);
    if (featureState === ON_SHIP_NO_MATCH) onBookingNeeded();
  };
  return (
    <Button kind="PRIMARY_CTA" type="button" disabled={isOrdering} onClick={viewCart}>
      {formatMessage(appMessages.viewCart)} ({cartCount})
    </Button>
  );
}

const Items = styled.ul({ margin: 0, padding: 0, listStyle: "none" });
