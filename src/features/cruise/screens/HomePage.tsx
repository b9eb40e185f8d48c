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
import { selectHomepageConfigForPhase } from "#state/selectors/home";
import type { HomepageItem, LabelledLink } from "#state/shapes/content";
import { ContentSection } from "#ui/cards/ContentSection";
import { MediaTile } from "#ui/cards/MediaTile";
import { TILE_SIZE, type TileSize } from "#ui/cards/tileSizes";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefresh } from "#ui/hooks/useRefresh";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { DEFAULT_SPACER_SIZE } from "#ui/layout/spacingMixin";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { HorizontalScrollList } from "#ui/lists/HorizontalScrollList";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { fetchHomepageConfig } from "../actions";
import { EmbarkationCardContainer } from "../components/EmbarkationCardContainer";
import { HomeLayout } from "../components/HomeLayout";
import { HomeMenu } from "../components/HomeMenu";
import { homepageActions } from "../homepage";
import { guestActionActions } from "../reducers";
import { useWifiGuide } from "../useWifiGuide";

const { AUTHENTICATED, ON_SHIP_NO_MATCH, PRE_BOARDING, UNAUTHENTICATED } = FEATURE_STATES;
const WITHOUT_ITINERARY: readonly FeatureState[] = [UNAUTHENTICATED, AUTHENTICATED, PRE_BOARDING, ON_SHIP_NO_MATCH];

const LOADING = [guestActionActions.fetchGuestAction.type, fetchHomepageConfig.type, refreshCruiseItinerary.type];

type Follow = (link?: LabelledLink) => void;

/** The classic home page, for guests who aren't on board yet. */
export function HomePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  useRefresh(
    useCallback(() => {
      dispatch(guestActionActions.fetchGuestAction());
      dispatch(fetchHomepageConfig());
      if (!WITHOUT_ITINERARY.includes(selectUserFeatureState(getState()))) dispatch(refreshCruiseItinerary());
    }, [dispatch, getState]),
    "homepage",
  );
  useEffect(() => {
    dispatch(homepageActions.marketingCardActions.getMarketingCards());
  }, [dispatch]);
  useWifiGuide();

  const openLink = useLinkHandler();
  const { trackLinkClick } = useAdobeAnalytics();
  const follow: Follow = ({ label = "", link = "" } = {}) => {
    trackLinkClick(label, link, getAnalyticsPageInfo("/home").name);
    openLink(link);
  };

  const isLoading = useIsWaitingFor(LOADING);
  const { header, content = [] } = useSelector(selectHomepageConfigForPhase);
  const scroller = useRef<HTMLDivElement>(null);
  return (
    <>
      {/* What is stored can be used while it is filled anew. */}
      <LoadingOverlay display={isLoading && !header} />
      <HomeLayout header={header} ref={scroller}>
        <Notice>
          <PromotionalCreditBanner />
        </Notice>
        <Embarkation>
          <EmbarkationCardContainer />
        </Embarkation>
        <HomeMenu onFollow={follow} containerRef={scroller} />
        {content.map(({ name = "", action, size = "SMALL", items }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: several may have no name
          <ContentSection key={index} title={name} action={{ label: action?.label, onClick: () => follow(action) }}>
            <HorizontalScrollList
              containerRef={scroller}
              data={items}
              renderItem={Tile}
              itemComponentProps={{ size: TILE_SIZE[size], follow }}
            />
          </ContentSection>
        ))}
      </HomeLayout>
    </>
  );
}

/** Takes no room while there is nothing to say. */
const Notice = styled.div({ "&:not(:has([data-open]))": { display: "none" } });

const Embarkation = styled.div({ padding: `0 ${DEFAULT_SPACER_SIZE}`, "&:empty": { display: "none" } });

const Tile = ({ item, parentProps }: ScrollItemProps<HomepageItem, { size: TileSize; follow: Follow }>) => (
  <MediaTile
    title={item.label ?? ""}
    image={anchorImageSrc(item.image) ?? undefined}
    link={item.link}
    size={parentProps.size}
    onClick={(event) => {
      event.preventDefault();
      parentProps.follow(item);
    }}
  />
);
