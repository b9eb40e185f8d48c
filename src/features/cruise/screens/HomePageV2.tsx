import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { formatTime } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags, selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectIs24Hour } from "#state/selectors/device";
import { selectIsOnCruise, selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipTemperatureC, selectShipTemperatureF } from "#state/selectors/fleet";
import { selectShipCode, selectShipDateTime } from "#state/selectors/ship";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { DeckPlansIcon } from "#ui/icons/DeckPlansIcon";
import { InternetIcon } from "#ui/icons/InternetIcon";
import { ServiceIcon } from "#ui/icons/ServiceIcon";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { EnvSafeArea, edgeToEdge } from "#ui/layout/safeArea";
import { DEFAULT_SPACER_SIZE } from "#ui/layout/spacingMixin";
import { Greeting } from "../components/Greeting";
import { HomeContentCarousels } from "../components/HomeContentCarousels";
import { HomeCopyBlock } from "../components/HomeCopyBlock";
import { HomeLoginPrompt, HomeMissingBookingPrompt } from "../components/HomePrompt";
import { QuickLinkTile } from "../components/QuickLinkTile";
import { ShipTimeWeatherRow } from "../components/ShipTimeWeatherRow";
import { WaveEdge } from "../components/WaveEdge";
import { homepageActions } from "../homepage";

const FILLING = [
  "getOffersCarousel",
  "getCruise101",
  homepageActions.getHomePageV2Content.type,
  "cruise/ports/fetchPorts",
  WAITING_FOR.GET_USER_ITINERARY,
  WAITING_FOR.GET_USER_SCHEDULE,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
];

const PATIENCE_MS = 3000;

/** The home page: the guest's day on board, or the voyage ahead. */
export function HomePageV2() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.home));
  const dispatch = useDispatch();
  const isFilling = useSelector((state: RootState) => selectIsWaitingForAny(state, FILLING));
  const isOnCruise = useSelector(selectIsOnCruise);
  const { PRE_NO_CRUISE_V2 } = useSelector(selectFeatureFlags);
  const greets = PRE_NO_CRUISE_V2 || isOnCruise;
  const isOnShip = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;

  const [hasAsked, setHasAsked] = useState(false);
  const [isOverdue, setIsOverdue] = useState(false);

  // Before anything is drawn: what was shown last time would flash up.
  useLayoutEffect(() => {
    dispatch(homepageActions.getHomePageV2Content());
    setHasAsked(true);
  }, [dispatch]);
  // On a line that hangs, what is stored is better than nothing.
  useEffect(() => {
    const timer = setTimeout(() => setIsOverdue(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  if (!hasAsked || (isFilling && !isOverdue)) return <LoadingOverlay display />;
  return (
    <EnvSafeArea>
      <PageContainer footer style={{ overflowX: "hidden" }}>
        {(greets || isOnShip) && (
          <Band>
            <Content>
              {greets && <Greeting />}
              {isOnShip && <ShipClock />}
            </Content>
            <WaveEdge />
          </Band>
        )}
        <Content>
          <HomeMissingBookingPrompt />
          <HomeLoginPrompt />
          {isOnCruise && <QuickLinks />}
          <HomeContentCarousels />
          <HomeCopyBlock />
        </Content>
      </PageContainer>
    </EnvSafeArea>
  );
}

function ShipClock() {
  const featureState = useSelector(selectUserFeatureState);
  const shipCode = useSelector(selectShipCode);
  const now = useSelector(selectShipDateTime);
  const is24Hour = useSelector(selectIs24Hour);
  const celsius = useSelector(selectShipTemperatureC);
  const fahrenheit = useSelector(selectShipTemperatureF);
  const isUnrelated = featureState === FEATURE_STATES.PRE_BOARDING || featureState === FEATURE_STATES.UNAUTHENTICATED;
  return (
    <ShipTimeWeatherRow
      celsius={celsius}
      fahrenheit={fahrenheit}
      time={now ? formatTime(now, is24Hour) : undefined}
      displayWeather={!!shipCode && !isUnrelated}
    />
  );
}

function QuickLinks() {
  const { formatMessage } = useIntl();
  const links = [
    { label: formatMessage(appMessages.orderNow), icon: <ServiceIcon />, route: "/atYourService" },
    { label: formatMessage(appMessages.deckPlans), icon: <DeckPlansIcon />, route: "/deckplans" },
    { label: formatMessage(appMessages.connectToInternet), icon: <InternetIcon />, route: "/internetplans" },
  ];
  return (
    <Tiles>
      {links.map((link) => (
        <QuickLinkTile key={link.route} data={link} />
      ))}
    </Tiles>
  );
}

const Content = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.5rem",
  maxWidth: "60rem",
  margin: "0 auto",
  padding: `1.5rem ${DEFAULT_SPACER_SIZE}`,
});

const Band = styled.div({ ...edgeToEdge, background: brandTheme.background });

/** Three tiles fit into the width of a phone. */
const Tiles = styled.div({
  display: "flex",
  flexWrap: "wrap",
  gap: `clamp(12px, calc((100% - 3 * ${brandTheme.tileSize}) / 2), 30px)`,
});
