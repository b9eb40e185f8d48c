import { useEffect, useLayoutEffect, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchPorts } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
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

/** After this time, the page shows the stored content, even if requests are still running. */
const MAX_LOADING_MS = 3000;

const hasHomepageContent = (state: RootState) => Object.keys(state.app.homepage.config).length > 0;

let wasContentShown = false;

/**
 * Fetches the page's content, and returns whether the page can show it. The result never changes back to false: later
 * requests must not replace the page with a loading indicator while the guest uses it.
 */
function useFetchHomeContent() {
  const store = useStore<RootState>();
  // When the guest returns to the page, show the stored content right away. A sign-out deletes it.
  const [isReady, setIsReady] = useState(() => wasContentShown && hasHomepageContent(store.getState()));

  // Use a layout effect so that the requests are running before the browser paints. Otherwise, old content would
  // appear for a moment.
  useLayoutEffect(() => {
    fetchHomePageContent(store);
    // Only wait for the requests that are already running, because other parts of the app soon start more.
    const pendingRequests = CONTENT_REQUESTS.filter((name) => selectIsWaitingForAny(store.getState(), [name]));
    const show = () => setIsReady(true);
    if (!pendingRequests.length) return show();
    void waitForActionsToFinish(store, pendingRequests).then(show);
    const timer = setTimeout(show, MAX_LOADING_MS);
    return () => clearTimeout(timer);
  }, [store]);

  useEffect(() => {
    wasContentShown ||= isReady;
  }, [isReady]);
  return isReady;
}

/** New home page, which shows the guest's day on board or the next voyage. */
export function HomePageV2() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const isContentReady = useFetchHomeContent();
  // Load the chunk while the requests are running.
  useLayoutEffect(() => HomeV2Content.fetch(), []);

  if (!isContentReady) return <LoadingOverlay display />;
  return (
    <EnvSafeArea>
      <PageContainer style={{ overflowX: "hidden" }}>
        <HomeV2Content />
      </PageContainer>
    </EnvSafeArea>
  );
}
