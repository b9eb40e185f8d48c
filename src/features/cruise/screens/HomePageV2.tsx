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
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { EnvSafeArea } from "#ui/layout/safeArea";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { fillHomePage } from "../fillHomePage";
import { homepageActions } from "../homepage";

const { cruise101Actions, getHomePageV2Content, offerCarouselActions } = homepageActions;

const HomeV2Content = lazyScreen(() => import("../components/HomeV2Content"), "HomeV2Content");

const FILLING = [
  offerCarouselActions.getOffersCarousel.type,
  cruise101Actions.getCruise101.type,
  getHomePageV2Content.type,
  fetchPorts.type,
  WAITING_FOR.GET_USER_ITINERARY,
  WAITING_FOR.GET_USER_SCHEDULE,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
];

const PATIENCE_MS = 3000;

const hasContent = (state: RootState) => Object.keys(state.app.homepage.config).length > 0;

let wasShown = false;
/** Whoever comes back to the page finds it as it was; it is filled anew behind that. A sign-out empties it. */
const standsAlready = (state: RootState) => wasShown && hasContent(state);

/** The home page: the guest's day on board, or the voyage ahead. */
export function HomePageV2() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const store = useStore<RootState>();
  // What was on its way when the page had asked. Others ask for more as soon as the app has started.
  const [awaited, setAwaited] = useState<string[]>();
  const isFilling = useSelector((state: RootState) => !awaited || selectIsWaitingForAny(state, awaited));
  // Once the page stands, it stays: what is fetched later mustn't take it from under the guest's finger.
  const [hasBegun, setHasBegun] = useState(useSelector(standsAlready));
  if (!isFilling && !hasBegun) setHasBegun(true);

  const fill = useCallback(() => fillHomePage(store), [store]);
  // Before anything is drawn: what was shown last time would flash up.
  useLayoutEffect(() => {
    fill();
    setAwaited(FILLING.filter((name) => selectIsWaitingForAny(store.getState(), [name])));
    // On its way while the servers answer.
    HomeV2Content.fetch();
  }, [fill, store]);
  // What a page that was opened without a connection lacks comes with the next one.
  const isOffline = useIsOffline();
  const wasOffline = useRef(false);
  useEffect(() => {
    if (wasOffline.current && !isOffline && !hasContent(store.getState())) fill();
    wasOffline.current = isOffline;
  }, [isOffline, fill, store]);
  // On a line that hangs, what is stored is better than nothing.
  useEffect(() => {
    const timer = setTimeout(() => setHasBegun(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    wasShown ||= hasBegun;
  }, [hasBegun]);

  if (!hasBegun) return <LoadingOverlay display />;
  return (
    <EnvSafeArea>
      <PageContainer style={{ overflowX: "hidden" }}>
        <HomeV2Content />
      </PageContainer>
    </EnvSafeArea>
  );
}
