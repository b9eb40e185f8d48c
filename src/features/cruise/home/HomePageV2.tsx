import { useCallback, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchPorts } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { EnvSafeArea } from "#ui/layout/safeArea";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { fetchHomePageContent } from "./fetchHomePageContent";
import { homepageActions } from "./reducers";

const { cruise101Actions, getHomePageV2Content, offerCarouselActions } = homepageActions;

const HomeV2Content = lazyScreen(() => import("./HomeV2Content"), "HomeV2Content");

const CONTENT_REQUESTS = [
  offerCarouselActions.getOffersCarousel.type,
  cruise101Actions.getCruise101.type,
  getHomePageV2Content.type,
  fetchPorts.type,
  WAITING_FOR.GET_USER_ITINERARY,
  WAITING_FOR.GET_USER_SCHEDULE,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
];

const MAX_LOADING_MS = 3000;

const hasHomepageContent = (state: RootState) => Object.keys(state.app.homepage.config).length > 0;

let wasContentShown = false;
/** Whoever comes back to the page finds it as it was; it is filled anew behind that. A sign-out empties it. */
const canShowContentImmediately = (state: RootState) => wasContentShown && hasHomepageContent(state);

/** The home page: the guest's day on board, or the voyage ahead. */
export function HomePageV2() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const store = useStore<RootState>();
  // What was on its way when the page had asked. Others ask for more as soon as the app has started.
  const [pendingRequests, setPendingRequests] = useState<string[]>();
  const isLoading = useSelector(
    (state: RootState) => !pendingRequests || selectIsWaitingForAny(state, pendingRequests),
  );
  // Once the page stands, it stays: what is fetched later mustn't take it from under the guest's finger.
  const [isContentShown, setIsContentShown] = useState(useSelector(canShowContentImmediately));
  if (!isLoading && !isContentShown) setIsContentShown(true);

  const fetchContent = useCallback(() => fetchHomePageContent(store), [store]);
  // Before anything is drawn: what was shown last time would flash up.
  useLayoutEffect(() => {
    fetchContent();
    setPendingRequests(CONTENT_REQUESTS.filter((name) => selectIsWaitingForAny(store.getState(), [name])));
    // On its way while the servers answer.
    HomeV2Content.fetch();
  }, [fetchContent, store]);
  // What a page that was opened without a connection lacks comes with the next one.
  const isOffline = useIsOffline();
  const wasOfflineRef = useRef(false);
  useEffect(() => {
    if (wasOfflineRef.current && !isOffline && !hasHomepageContent(store.getState())) fetchContent();
    wasOfflineRef.current = isOffline;
  }, [isOffline, fetchContent, store]);
  // On a line that hangs, what is stored is better than nothing.
  useEffect(() => {
    const timer = setTimeout(() => setIsContentShown(true), MAX_LOADING_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    wasContentShown ||= isContentShown;
  }, [isContentShown]);

  if (!isContentShown) return <LoadingOverlay display />;
  return (
    <EnvSafeArea>
      <PageContainer style={{ overflowX: "hidden" }}>
        <HomeV2Content />
      </PageContainer>
    </EnvSafeArea>
  );
}
