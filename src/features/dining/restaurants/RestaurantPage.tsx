import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { generatePath, useLocation, useNavigate, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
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
import { selectIsSailing } from "#state/selectors/featureState";
import { selectAtYourServiceWithMenuAvailability } from "#state/selectors/onboard";
import type { Restaurant } from "#state/types/venues";
import { Button } from "#ui/buttons/Button";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { AccentImageLayout } from "#ui/layout/backgrounds";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { ShipsWithVenue } from "#ui/lists/ShipsWithVenue";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { updateShipsForRestaurant } from "../actions";
import { RestaurantPlaceholderPage } from "../RestaurantPlaceholderPage";
import { selectIsShipOutOfReach, selectRestaurantsHaveAvailability, selectShipsForRestaurant } from "../selectors";
import { RestaurantWaitlistCard } from "../waitlist/RestaurantWaitlistCard";
import { VirtualQueueModal } from "../waitlist/VirtualQueueModal";
import { RestaurantDetailsClassic, RestaurantMenuList } from "./RestaurantDetailsClassic";
import { RestaurantInfoSection } from "./RestaurantInfoSection";

const selectRestaurantPageLoading = (state: RootState) =>
  selectIsWaitingForAny(state, [refreshRestaurantsAction.type, updateShipsForRestaurant.type]);

/** Details page for a restaurant, with its menus, and buttons for reserving a table and for ordering. */
export function RestaurantPage() {
  const { restaurantKey = "" } = useParams();
  // Read the restaurant directly from the state, because a link may open a restaurant that isn't in the lists.
  const restaurant = useSelector((state: RootState) => state.cruise.restaurants[restaurantKey]);
  const isLoading = useSelector(selectRestaurantPageLoading);
  const { DINING_PURCHASE_PRECRUISE } = useSelector(selectFeatureFlags);
  usePageTitle(restaurant?.name, restaurant?.cuisine);
  useTrackRestaurantView(restaurant, isLoading);

  if (!restaurant) return <RestaurantPlaceholderPage />;
  const Layout = DINING_PURCHASE_PRECRUISE ? HeroLayout : ClassicLayout;
  return (
    <>
      <Layout key={restaurantKey} restaurant={restaurant} />
      <VirtualQueueModal />
    </>
  );
}

const getFirstMealPrice = ({ meals }: Restaurant) => meals.find(({ pricing }) => pricing)?.pricing ?? null;

/** Tracks a product view each time the page shows a different restaurant. */
function useTrackRestaurantView(restaurant: Restaurant | undefined, isLoading: boolean) {
  const dispatch = useDispatch();
  const reportedRestaurantKeyRef = useRef<string>(undefined);
  useEffect(() => {
    if (!restaurant || isLoading || reportedRestaurantKeyRef.current === restaurant.restaurantKey) return;
    reportedRestaurantKeyRef.current = restaurant.restaurantKey;
    dispatch(
      trackProductDetailViewAction({
        productId: restaurant.restaurantKey,
        productName: restaurant.name,
        productType: "dining",
        price: getFirstMealPrice(restaurant),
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

/** Returns the conditions that both layouts need, e.g. whether the restaurant has a table that can be reserved. */
function useRestaurantPageState(restaurant: Restaurant) {
  const { DINING_PURCHASE, X_DINING } = useSelector(selectFeatureFlags);
  const isSailing = useSelector(selectIsSailing);
  const hasCruise = useSelector(selectUserIsPreCruise) || isSailing;
  const hasFreeTable = !!useSelector(selectRestaurantsHaveAvailability)[restaurant.restaurantKey];
  const isShipOutOfReach = useSelector(selectIsShipOutOfReach);
  return {
    isSailing,
    hasCruise,
    hasReservableTable: !!DINING_PURCHASE && hasFreeTable && !isShipOutOfReach,
    showLocation: hasCruise && !!restaurant.showLocation,
    showReservationInfo: restaurant.isDiningRoom && isSailing && !X_DINING,
  };
}

/** For guests without a cruise, loads the list of ships that have the restaurant. */
function useLoadShipsWithRestaurant({ restaurantKey, additionalLocationCodes }: Restaurant, hasCruise: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!hasCruise) dispatch(updateShipsForRestaurant(restaurantKey, additionalLocationCodes));
  }, [dispatch, hasCruise, restaurantKey, additionalLocationCodes]);
}

function HeroLayout({ restaurant }: LayoutProps) {
  const { hasReservableTable, hasCruise, showLocation, showReservationInfo } = useRestaurantPageState(restaurant);
  useLoadShipsWithRestaurant(restaurant, hasCruise);
  const { X_DINING, VIRTUAL_DINING_QUEUE } = useSelector(selectFeatureFlags);
  const isOnShip = useSelectorWhenNetworkKnown(selectNetworkState) === NETWORK_STATES.SHIP;
  const isInPreBookingWindow = useSelector(selectIsInPreBookingWindow);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isBeforeCruise = useFeatureState() === FEATURE_STATES.AUTHENTICATED || isPreCruise;
  const orderLink = useOrderLink(restaurant);

  const { name, shortDescription, secondaryFlowId, isDiningRoom, bookable } = restaurant;
  const acceptsReservations = !!(isDiningRoom ? X_DINING : bookable);
  const isBookingOpen = isInPreBookingWindow || !isBeforeCruise;
  const isBookable = hasReservableTable && acceptsReservations && isBookingOpen;
  return (
    <HeroPage
      images={[anchorImageByKey(restaurant, "venue")]}
      height="30vh"
      header={
        <CreditBanner>
          <PromotionalCreditBanner type="dining" secondaryFlowId={secondaryFlowId} />
        </CreditBanner>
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
  const { hasReservableTable, isSailing, hasCruise, showLocation, showReservationInfo } =
    useRestaurantPageState(restaurant);
  useLoadShipsWithRestaurant(restaurant, hasCruise);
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
            {bookable && hasReservableTable && isSailing && <ReserveButton restaurant={restaurant} />}
            {!hasCruise && <ShipsWithVenue name={name} ships={ships} />}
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
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const { restaurantKey, name, meals } = restaurant;
  const label = formatMessage(appMessages.reserveNow);
  const openReservationPage = () => {
    const path = generatePath("/dining/:restaurantKey/reserve", { restaurantKey });
    const product = { productId: restaurantKey, productName: name, productType: "dining" };
    const price = meals[0]?.pricing ?? null;
    const page = getAnalyticsPageInfo(pathname).name;
    trackLinkClickWithReset("reserve now", path, page, { ...product, price });
    navigate(path);
  };
  return (
    <Button kind="PRIMARY_CTA" type="button" aria-label={`${label}: ${name}`} onClick={openReservationPage}>
      {label}
    </Button>
  );
}

/** Returns the link to the page for ordering from this restaurant, if guests can order right now. */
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
  const openOrderPage = () => {
    const extra = { component: { name: buildComponentName(page, label) }, ctaLabel: label };
    dispatch(trackLinkClickAction(label, link, page, extra));
    navigate(link);
  };
  return (
    <Button kind={isSecond ? "SECONDARY_CTA" : "PRIMARY_CTA"} type="button" onClick={openOrderPage}>
      {label}
    </Button>
  );
}

const PhoneOnly = styled.div({
  width: "100%",
  [`@media ${brandTheme.devices.tablet}`]: { display: "none" },
});

/** Banner at the top of the hero image. Unlike other text on the image, its text has no shadow. */
const CreditBanner = styled.div({ width: "100%", marginBottom: "auto", "& > *": { textShadow: "none" } });
