import styled from "@emotion/styled";
import { useCallback, useEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { refreshCruiseItinerary } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { HomepageItem, LabelledLink } from "#state/types/content";
import { ContentSection } from "#ui/cards/ContentSection";
import { MediaTile } from "#ui/cards/MediaTile";
import { TILE_SIZE, type TileSize } from "#ui/cards/tileSizes";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { HorizontalScrollList } from "#ui/lists/HorizontalScrollList";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { fetchHomepageConfig } from "../actions";
import { homepageActions } from "../home/reducers";
import { EmbarkationCardContainer } from "../preCruise/EmbarkationCardContainer";
import { guestActionActions } from "../reducers";
import { selectHomepageConfigForPhase } from "../selectors";
import { HomeLayout } from "./HomeLayout";
import { HomeMenu } from "./HomeMenu";
import { useAutoOpenWifiGuide } from "./useAutoOpenWifiGuide";

const { AUTHENTICATED, ON_SHIP_NO_MATCH, PRE_BOARDING, UNAUTHENTICATED } = FEATURE_STATES;
const STATES_WITHOUT_ITINERARY: readonly FeatureState[] = [
  UNAUTHENTICATED,
  AUTHENTICATED,
  PRE_BOARDING,
  ON_SHIP_NO_MATCH,
];

const LOADING_ACTIONS = [
  guestActionActions.fetchGuestAction.type,
  fetchHomepageConfig.type,
  refreshCruiseItinerary.type,
];

type LabelledLinkHandler = (link?: LabelledLink) => void;

/** Classic home page, used if `HomePageV2` isn't enabled. */
export function HomePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { header, content = [] } = useSelector(selectHomepageConfigForPhase);
  useRefreshOnMountAndPull(
    useCallback(() => {
      dispatch(guestActionActions.fetchGuestAction());
      dispatch(fetchHomepageConfig());
      if (!STATES_WITHOUT_ITINERARY.includes(selectUserFeatureState(getState()))) dispatch(refreshCruiseItinerary());
    }, [dispatch, getState]),
    "homepage",
  );
  useEffect(() => {
    dispatch(homepageActions.marketingCardActions.getMarketingCards());
  }, [dispatch]);
  useAutoOpenWifiGuide();

  const openLink = useLinkHandler();
  const { trackLinkClick } = useAdobeAnalytics();
  const trackAndOpenLink: LabelledLinkHandler = ({ label = "", link = "" } = {}) => {
    trackLinkClick(label, link, getAnalyticsPageInfo("/home").name);
    openLink(link);
  };

  const isLoading = useIsWaitingFor(LOADING_ACTIONS);
  const scrollContainerRef = useRef<HTMLDivElement>(null);
  return (
    <>
      {/* Show stored content while it is being reloaded. */}
      <LoadingOverlay display={isLoading && !header} />
      <HomeLayout header={header} ref={scrollContainerRef}>
        <Notice>
          <PromotionalCreditBanner />
        </Notice>
        <EmbarkationSection>
          <EmbarkationCardContainer />
        </EmbarkationSection>
        <HomeMenu onFollow={trackAndOpenLink} containerRef={scrollContainerRef} />
        {content.map(({ name = "", action, size = "SMALL", items }, index) => (
          <ContentSection
            // biome-ignore lint/suspicious/noArrayIndexKey: several sections may have no name
            key={index}
            title={name}
            action={{ label: action?.label, onClick: () => trackAndOpenLink(action) }}
          >
            <HorizontalScrollList
              containerRef={scrollContainerRef}
              data={items}
              renderItem={Tile}
              itemComponentProps={{ size: TILE_SIZE[size], trackAndOpenLink }}
            />
          </ContentSection>
        ))}
      </HomeLayout>
    </>
  );
}

/** Hidden while there is no notice. */
const Notice = styled.div({ "&:not(:has([data-open]))": { display: "none" } });

const EmbarkationSection = styled.div({ padding: `0 ${DEFAULT_SPACER_SIZE}`, "&:empty": { display: "none" } });

const Tile = ({
  item,
  parentProps,
}: ScrollItemProps<HomepageItem, { size: TileSize; trackAndOpenLink: LabelledLinkHandler }>) => (
  <MediaTile
    title={item.label ?? ""}
    image={anchorImageSrc(item.image) ?? undefined}
    link={item.link}
    size={parentProps.size}
    onClick={(event) => {
      event.preventDefault();
      parentProps.trackAndOpenLink(item);
    }}
  />
);
