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
import { selectVenueMenuHours } from "#state/selectors/onboard";
import type { OrderingVenue } from "#state/types/venues";
import { StatusBanner } from "#ui/alerts/StatusBanner";
import { Button } from "#ui/buttons/Button";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { Divider } from "#ui/layout/boxes";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { Body1, H1, H2 } from "#ui/text/Typography";
import { venueCreateOrder } from "../actions";
import { guestOrderActions, venuesActions } from "../reducers";
import { useIsInitialLoad } from "../useIsInitialLoad";
import { useTrackLinkClick } from "../useTrackLinkClick";
import { buildBasket, getOrderLines } from "./basket";
import { useVenue } from "./useVenue";
import { VenueMenuItemRow } from "./VenueMenuItemRow";
import { VenueUnavailable } from "./VenueUnavailable";

const { NO_NETWORK_AUTH, ON_SHIP_AUTH, ON_SHIP_UNAUTH, ON_SHIP_NO_MATCH } = FEATURE_STATES;

/**
 * Feature states in which the guest can open the cart. Guests who are offline can open it too, because they may be
 * online again when they send the order.
 */
const STATES_WITH_CART: readonly FeatureState[] = [NO_NETWORK_AUTH, ON_SHIP_AUTH, ON_SHIP_UNAUTH];

const selectIsLoadingMenu = (state: RootState) =>
  selectIsWaitingForAny(state, [fetchOrderingStatus.type, venuesActions.fetchOpenStatus.type]);

/** Page with a venue's menu. It only shows items that can be ordered now. */
export function VenueMenuPage() {
  const { formatMessage } = useIntl();
  const { venueId, venue } = useVenue();
  const isInitialLoad = useIsInitialLoad(selectIsLoadingMenu);
  const featureState = useFeatureState();
  const [needsBooking, setNeedsBooking] = useState(false);
  usePageTitle(venue?.name, formatMessage(appMessages.venues));
  useDiscardUnorderedItems(venueId, venue);

  if (needsBooking && featureState === ON_SHIP_NO_MATCH) return <AddBookingModal />;
  // The guest may be signed out while `AddBookingModal` is open.
  if (needsBooking && featureState === ON_SHIP_UNAUTH) return <RedirectModal />;
  if (!venue) return <VenueUnavailable />;
  return (
    <>
      <LoadingOverlay display={isInitialLoad} />
      <Menu isInitialLoad={isInitialLoad} onBookingNeeded={() => setNeedsBooking(true)} />
    </>
  );
}

/** Removes items that the guest has viewed, but not added to the order. If the order is empty, creates a new basket. */
function useDiscardUnorderedItems(venueId: string, venue?: OrderingVenue) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    if (!venue) return;
    const basket = store.getState().app.ordering.guestOrder[venueId] ?? {};
    if (!getOrderLines(basket).length) {
      const newBasket = buildBasket({ initialState: {}, products: venue.menus });
      dispatch(guestOrderActions.setCart({ venueId, basket: newBasket }));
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
  /** Whether the menu is loading for the first time. */
  isInitialLoad: boolean;
  onBookingNeeded: () => void;
}

function Menu({ isInitialLoad, onBookingNeeded }: MenuProps) {
  const { formatMessage } = useIntl();
  const { venueId, venue, basket, address } = useVenue();
  const { isInMenuHours, openMenues = {} } = useSelector(selectVenueMenuHours)[venueId] ?? {};
  const cartCount = getOrderLines(basket).reduce((count, { quantity }) => count + quantity, 0);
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
        {!isInitialLoad && !(venue?.active && isInMenuHours) && (
          <StatusBanner>{formatMessage(appMessages.atYourServiceClosed)}</StatusBanner>
        )}
        {!isInitialLoad &&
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
  const trackLinkClick = useTrackLinkClick();
  const featureState = useFeatureState();
  // Don't open the cart while an order is being sent, because the order's confirmation page would soon replace it.
  const isOrdering = useIsWaitingFor([venueCreateOrder.type]);
  const viewCart = () => {
    const orderPath = `${address}/order`;
    trackLinkClick("View Cart", orderPath, {}, "view-cart");
    if (featureState === ON_SHIP_NO_MATCH) onBookingNeeded();
    // While the guest is ashore, the page "/atYourService" shows how to join the ship's Wi-Fi.
    else navigate(STATES_WITH_CART.includes(featureState) ? orderPath : "/atYourService");
  };
  return (
    <Button kind="PRIMARY_CTA" type="button" disabled={isOrdering} onClick={viewCart}>
      {formatMessage(appMessages.viewCart)} ({cartCount})
    </Button>
  );
}

const Items = styled.ul({ margin: 0, padding: 0, listStyle: "none" });
