import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { generatePath, useLocation, useNavigate, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { adobeTrackLinkClickWithReset } from "#analytics/dataLayerEvents";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageByKey } from "#core/contentUrls";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { refreshRestaurantsAction } from "#state/actions/dining";
import { trackLinkClickAction, trackProductDetailViewAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags, selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectIsInPreBookingWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectShipsForRestaurant } from "#state/selectors/cruise";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import { selectAtYourServiceWithMenuAvailability } from "#state/selectors/onboard";
import type { Restaurant } from "#state/shapes/venues";
import { Button } from "#ui/buttons/Button";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { AccentImageLayout } from "#ui/layout/backgrounds";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { FeaturingShips } from "#ui/lists/FeaturingShips";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { updateShipsForRestaurant } from "../actions";
import { RestaurantDetailsClassic, RestaurantMenuList } from "../components/RestaurantDetailsClassic";
import { RestaurantInfoSection } from "../components/RestaurantInfoSection";
import { RestaurantLoading } from "../components/RestaurantLoading";
import { selectIsShipOutOfReach, selectRestaurantsHaveAvailability } from "../selectors";
import { RestaurantWaitlistCard } from "../waitlist/RestaurantWaitlistCard";
import { VirtualQueueModal } from "../waitlist/VirtualQueueModal";

const selectRestaurantPageLoading = (state: RootState) =>
  selectIsWaitingForAny(state, [refreshRestaurantsAction.type, updateShipsForRestaurant.type]);

/** One restaurant: what it is like, its menus, and the way to a table. */
export function RestaurantPage() {
  const { restaurantKey = "" } = useParams();
  // One that the lists leave out may be opened by a link.
  const restaurant = useSelector((state: RootState) => state.cruise.restaurants[restaurantKey]);
  const isLoading = useSelector(selectRestaurantPageLoading);
  const { DINING_PURCHASE_PRECRUISE } = useSelector(selectFeatureFlags);
  usePageTitle(restaurant?.name, restaurant?.cuisine);
  useViewReport(restaurant, isLoading);

  if (!restaurant) return <RestaurantLoading />;
  const Layout = DINING_PURCHASE_PRECRUISE ? SheetLayout : ClassicLayout;
  return (
    <>
      <Layout key={restaurantKey} restaurant={restaurant} />
      <VirtualQueueModal />
    </>
  );
}

const priceOf = ({ meals }: Restaurant) => meals.find(({ pricing }) => pricing)?.pricing ?? null;

/** Each restaurant that the page comes to show is reported once. */
function useViewReport(restaurant: Restaurant | undefined, isLoading: boolean) {
  const dispatch = useDispatch();
  const reported = useRef<string>(undefined);
  useEffect(() => {
    if (!restaurant || isLoading || reported.current === restaurant.restaurantKey) return;
    reported.current = restaurant.restaurantKey;
    dispatch(
      trackProductDetailViewAction({
        productId: restaurant.restaurantKey,
        productName: restaurant.name,
        productType: "dining",
        price: priceOf(restaurant),
        port: null,
        day: null,
        numberOfGuests: null,
        time: null,
      }),
    );
  }, [restaurant, isLoading, dispatch]);
}

interface LayoutProps {
  restaurant: Restaurant;
}

/** What this guest can do here and needs to know. */
function useSituation(restaurant: Restaurant) {
  const dispatch = useDispatch();
  const { restaurantKey, additionalLocationCodes } = restaurant;
  const { DINING_PURCHASE, X_DINING } = useSelector(selectFeatureFlags);
  const isSailing = useSelector(selectIsSailing);
  const hasCruise = useSelector(selectUserIsPreCruise) || isSailing;
  const hasTable = !!useSelector(selectRestaurantsHaveAvailability)[restaurantKey];
  const isOutOfReach = useSelector(selectIsShipOutOfReach);

  useEffect(() => {
    if (!hasCruise) dispatch(updateShipsForRestaurant(restaurantKey, additionalLocationCodes));
  }, [dispatch, hasCruise, restaurantKey, additionalLocationCodes]);

  return {
    isSailing,
    hasCruise,
    canReserve: !!DINING_PURCHASE && hasTable && !isOutOfReach,
    showLocation: hasCruise && !!restaurant.showLocation,
    showReservationInfo: restaurant.isDiningRoom && isSailing && !X_DINING,
  };
}

function SheetLayout({ restaurant }: LayoutProps) {
  const { canReserve, hasCruise, showLocation, showReservationInfo } = useSituation(restaurant);
  const { X_DINING, VIRTUAL_DINING_QUEUE } = useSelector(selectFeatureFlags);
  const isOnShip = useSettledSelector(selectNetworkState) === NETWORK_STATES.SHIP;
  const isInTime = useSelector(selectIsInPreBookingWindow);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isAhead = useSettledSelector(selectUserFeatureState) === FEATURE_STATES.AUTHENTICATED || isPreCruise;
  const orderLink = useOrderLink(restaurant);

  const { name, shortDescription, secondaryFlowId, isDiningRoom, bookable } = restaurant;
  const isBookable = canReserve && !!(isDiningRoom ? X_DINING : bookable) && (isInTime || !isAhead);
  return (
    <HeroPage
      images={[anchorImageByKey(restaurant, "venue")]}
      height="30vh"
      header={
        <Credit>
          <PromotionalCreditBanner type="dining" secondaryFlowId={secondaryFlowId} />
        </Credit>
      }
      action={
        (isBookable || orderLink) && (
          <>
            {isBookable && <ReserveButton restaurant={restaurant} />}
            {orderLink && <OrderButton link={orderLink} isSecond={isBookable} />}
          </>
        )
      }
    >
      <PageColumn>
        <div>
          <H1 margin="0">{name}</H1>
          {shortDescription && <SanitizedHtml component={Body1} as="div" html={shortDescription} />}
        </div>
        <RestaurantInfoSection
          restaurant={restaurant}
          hasCruise={hasCruise}
          showLocation={showLocation}
          showReservationInfo={showReservationInfo}
          waitlistComponent={
            VIRTUAL_DINING_QUEUE && isDiningRoom && isOnShip && <RestaurantWaitlistCard restaurant={restaurant} />
          }
        />
      </PageColumn>
    </HeroPage>
  );
}

function ClassicLayout({ restaurant }: LayoutProps) {
  const { formatMessage } = useIntl();
  const { canReserve, isSailing, hasCruise, showLocation, showReservationInfo } = useSituation(restaurant);
  const orderLink = useOrderLink(restaurant);
  const { name, restaurantKey, bookable } = restaurant;
  const ships = useSelector(selectShipsForRestaurant)[restaurantKey];
  return (
    <PageContainer>
      <ActionLayout
        action={
          orderLink && (
            <PhoneOnly>
              <OrderButton link={orderLink} />
            </PhoneOnly>
          )
        }
      >
        <AccentImageLayout accentImage={anchorImageByKey(restaurant, "venue") ?? ""}>
          <PageColumn>
            <RestaurantDetailsClassic restaurant={restaurant} showLocation={showLocation} />
            {bookable && canReserve && isSailing && <ReserveButton restaurant={restaurant} />}
            {!hasCruise && <FeaturingShips name={name} ships={ships} />}
            <RestaurantMenuList restaurant={restaurant} hasCruise={hasCruise} />
            {showReservationInfo && <Body2 italic>{formatMessage(appMessages.phoneInfoForReservations)}</Body2>}
          </PageColumn>
        </AccentImageLayout>
      </ActionLayout>
    </PageContainer>
  );
}

function ReserveButton({ restaurant }: LayoutProps) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const { pathname } = useLocation();
  const { metadata } = useAdobeAnalytics();
  const flags = useSelector(selectFeatureFlags);
  const { restaurantKey, name, meals } = restaurant;
  const label = formatMessage(appMessages.reserveNow);
  const reserve = () => {
    const path = generatePath("/dining/:restaurantKey/reserve", { restaurantKey });
    const product = { productId: restaurantKey, productName: name, productType: "dining" };
    const price = meals[0]?.pricing ?? null;
    const page = getAnalyticsPageInfo(pathname).name;
    adobeTrackLinkClickWithReset("reserve now", path, page, { ...product, price }, metadata, flags);
    navigate(path);
  };
  return (
    <Button kind="PRIMARY_CTA" type="button" aria-label={`${label}: ${name}`} onClick={reserve}>
      {label}
    </Button>
  );
}

/** Where guests can order from this restaurant right now. */
function useOrderLink({ name }: Restaurant) {
  const { content = [] } = useSelector(selectAtYourServiceWithMenuAvailability);
  const { ORDERING } = useSelector(selectFeatureFlags);
  const venue = content
    .flatMap(({ items }) => items)
    .filter(({ label }) => label?.toUpperCase() === name.toUpperCase())
    .at(-1);
  return ORDERING && venue?.isMenuAvailable ? venue.link : undefined;
}

function OrderButton({ link, isSecond }: { link: string; isSecond?: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const page = getAnalyticsPageInfo(useLocation().pathname).name;
  const label = formatMessage(appMessages.orderNow);
  const order = () => {
    const extra = { component: { name: buildComponentName(page, label) }, ctaLabel: label };
    dispatch(trackLinkClickAction(label, link, page, extra));
    navigate(link);
  };
  return (
    <Button kind={isSecond ? "SECONDARY_CTA" : "PRIMARY_CTA"} type="button" onClick={order}>
      {label}
    </Button>
  );
}

const PhoneOnly = styled.div({
  width: "100%",
  [`@media ${brandTheme.devices.tablet}`]: { display: "none" },
});

/** At the picture's upper edge, without the shadow of what stands on pictures. */
const Credit = styled.div({ width: "100%", marginBottom: "auto", "& > *": { textShadow: "none" } });
