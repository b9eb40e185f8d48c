import styled from "@emotion/styled";
import { createContext, useContext, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import { fetchOrderingStatus } from "#state/actions/dining";
import { refreshShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny, selectVenues } from "#state/selectors/app";
import { selectAtYourServiceWithMenuAvailability } from "#state/selectors/onboard";
import { selectShipDateTime } from "#state/selectors/ship";
import type { HomepageItem, LabelledLink } from "#state/types/content";
import { Button } from "#ui/buttons/Button";
import type { ClickHandler } from "#ui/buttons/getClickableProps";
import { MediaTile } from "#ui/cards/MediaTile";
import type { TileSize } from "#ui/cards/tileSizes";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { OrderingPageLayout } from "#ui/layout/OrderingPageLayout";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { fetchAtYourServiceConfigAction, getOrderStatus } from "./actions";
import { fetchOrdersAction, venuesActions } from "./reducers";
import { selectCurrentOrders } from "./selectors";
import { useIsInitialLoad } from "./useIsInitialLoad";
import { useTrackLinkClick } from "./useTrackLinkClick";

const PAGE_ID = "atYourService";

const selectIsLoadingServices = (state: RootState) =>
  selectIsWaitingForAny(state, [
    fetchAtYourServiceConfigAction.type,
    fetchOrderingStatus.type,
    venuesActions.fetchOpenStatus.type,
  ]);

/**
 * Whether the page is loading for the first time. If so, no service is marked as closed, because the app doesn't know
 * yet which services are open.
 */
const InitialLoadContext = createContext(false);

/** Page where guests order food, drinks and services for their suite while they are on board. */
export function AtYourServicePage() {
  const { header, content } = useSelector((state: RootState) => state.app.atYourServiceConfig);
  const featureState = useFeatureState();
  useRefreshServices();
  const isInitialLoad = useIsInitialLoad(selectIsLoadingServices);

  const contentPage = <AnchorPage pageRoot={brandAssetFolder} pageId={PAGE_ID} />;
  switch (featureState) {
    case FEATURE_STATES.AUTHENTICATED:
    case FEATURE_STATES.UNAUTHENTICATED:
      return contentPage;
    case FEATURE_STATES.NO_NETWORK_AUTH:
    case FEATURE_STATES.PRE_BOARDING:
    case FEATURE_STATES.OFF_SHIP_AUTH:
      return <WifiConnectInstructions />;
    case FEATURE_STATES.ON_SHIP_NO_MATCH:
    case FEATURE_STATES.ON_SHIP_AUTH:
    case FEATURE_STATES.ON_SHIP_UNAUTH:
      return (
        <InitialLoadContext value={isInitialLoad}>
          <LoadingOverlay display={isInitialLoad} />
          {header && content ? <ServiceTiles /> : contentPage}
        </InitialLoadContext>
      );
    default:
      return <RedirectModal />;
  }
}

/**
 * Loads the services, their open status and the guest's orders. Repeats this every minute, and whenever the services
 * change.
 */
function useRefreshServices() {
  const dispatch = useDispatch();
  const config = useSelector((state: RootState) => state.app.atYourServiceConfig);
  const venues = useSelector(selectVenues);
  // Every response updates the ship's clock. Ignore the seconds. Otherwise, each response would trigger another
  // request.
  const shipClockTime = useSelector((state: RootState) => selectShipDateTime(state)?.toFormat("HH:mm"));
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again every minute
  useEffect(() => {
    dispatch(refreshShip());
    dispatch(fetchAnchorPageAction(brandAssetFolder, PAGE_ID));
    dispatch(fetchAtYourServiceConfigAction({ force: !Object.keys(config).length }));
    dispatch(fetchOrderingStatus({ force: !Object.keys(venues).length }));
    dispatch(fetchOrdersAction());
    dispatch(getOrderStatus());
  }, [dispatch, config, venues, shipClockTime]);
}

function ServiceTiles() {
  const openLink = useLinkHandler();
  const trackLinkClick = useTrackLinkClick();
  const { header, content } = useSelector(selectAtYourServiceWithMenuAvailability);
  usePageTitle(header?.text);
  const openActionLink = ({ label = "Order Now", link }: LabelledLink = {}) => {
    trackLinkClick(label, link, { ctaLabel: label });
    openLink(link);
  };
  return (
    <OrderingPageLayout header={header} content={content} onAction={openActionLink} Tile={Tile}>
      <ViewOrdersButton />
    </OrderingPageLayout>
  );
}

type TileProps = ScrollItemProps<HomepageItem & { isMenuAvailable: boolean }, { size: TileSize }>;

function Tile({ item, parentProps: { size } }: TileProps) {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  const trackLinkClick = useTrackLinkClick();
  const { label = "", status, image, link, isMenuAvailable } = item;
  const isInitialLoad = useContext(InitialLoadContext);
  const openService: ClickHandler = (event) => {
    event.preventDefault();
    const name = label || "Ordering service";
    trackLinkClick(name, link, { ctaLabel: name, venueLabel: label });
    openLink(link);
  };
  return (
    <MediaTile
      title={label}
      subTitle={status}
      image={anchorImageSrc(image) ?? undefined}
      link={isMenuAvailable ? link : undefined}
      onClick={isMenuAvailable && link ? openService : undefined}
      size={size}
      overlayText={formatMessage(appMessages.atYourServiceClosed)}
      showOverlay={!isMenuAvailable && !isInitialLoad}
    />
  );
}

/** Button that opens the list of orders. Only guests who have ordered something see it. */
function ViewOrdersButton() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const { pathname } = useLocation();
  const { trackButtonClick } = useAdobeAnalytics();
  const isSignedIn = useFeatureState() === FEATURE_STATES.ON_SHIP_AUTH;
  const hasOrders = useSelector(
    (state: RootState) => state.app.ordering.orders.length + selectCurrentOrders(state).length > 0,
  );
  if (!hasOrders || !isSignedIn) return null;
  const viewOrders = () => {
    const destination = "/atYourService/viewOrders";
    trackButtonClick("View Orders", "navigate", getAnalyticsPageInfo(pathname).name, { destination });
    navigate(destination);
  };
  return (
    <ButtonContainer>
      <Button kind="SECONDARY_CTA" type="button" onClick={viewOrders}>
        {formatMessage(appMessages.viewOrders)}
      </Button>
    </ButtonContainer>
  );
}

const ButtonContainer = styled.div({ padding: `0 ${DEFAULT_SPACER_SIZE}` });
