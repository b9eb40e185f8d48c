import styled from "@emotion/styled";
import { useEffect, useMemo, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { fetchPorts } from "#state/actions/ship";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectPorts } from "#state/selectors/cruise";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectHomePhase } from "#state/selectors/home";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { DeckPlansIcon } from "#ui/icons/DeckPlansIcon";
import { InternetIcon } from "#ui/icons/InternetIcon";
import { ServiceIcon } from "#ui/icons/ServiceIcon";
import { edgeToEdgeStyles } from "#ui/layout/safeArea";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { DealCarousel } from "../carousels/DealCarousel";
import { HomeContentCarousels } from "../carousels/HomeContentCarousels";
import { MarketingCardCarousel } from "../carousels/MarketingCardCarousel";
import { Cruise101Button } from "../cruise101/Cruise101Button";
import { Cruise101Sheet } from "../cruise101/Cruise101Sheet";
import { EmbarkationCardContainer } from "../preCruise/EmbarkationCardContainer";
import { PreCruiseSummaryCards } from "../preCruise/PreCruiseSummaryCards";
import { findCurrentDay } from "../today/homeDay";
import { OneDayItinerary } from "../today/OneDayItinerary";
import { Greeting } from "./Greeting";
import { HomeCopyBlock } from "./HomeCopyBlock";
import { HomeLoginPrompt, HomeMissingBookingPrompt } from "./HomePrompt";
import { QuickLinkTile } from "./QuickLinkTile";
import { ShipTimeWeatherRow } from "./ShipTimeWeatherRow";
import { selectCruise101, selectMarketingCards, selectOffersCarouselItems, selectShowPreNoCruiseV2 } from "./selectors";
import { useShipStatus } from "./useShipStatus";
import { WaveEdge } from "./WaveEdge";

/** Returns the current day of the itinerary and its port. Loads the port if it is missing. */
function useCurrentDayAndPort() {
  const dispatch = useDispatch();
  const days = useSelector(selectItinerary);
  const now = useSelector(selectShipDateTime);
  const day = useMemo(() => findCurrentDay(days, now), [days, now]);
  const portCode = day?.portCode;
  const port = useSelector(selectPorts).find(({ id }) => id === portCode);
  const isPortMissing = !!portCode && !port;
  useEffect(() => {
    if (isPortMissing) dispatch(fetchPorts(portCode));
  }, [isPortMissing, portCode, dispatch]);
  return { day, port };
}

export function HomeV2Content() {
  const isOnCruise = useSelectorWhenNetworkKnown(selectIsOnVoyage);
  const { PRE_NO_CRUISE_V2 } = useSelector(selectFeatureFlags);
  const shouldShowGreeting = PRE_NO_CRUISE_V2 || isOnCruise;
  const isOnShip = useSelectorWhenNetworkKnown(selectNetworkState) === NETWORK_STATES.SHIP;
  const offers = useSelectorWhenNetworkKnown(selectOffersCarouselItems);
  const shipStatus = useShipStatus();
  const { day, port } = useCurrentDayAndPort();
  return (
    <>
      {(shouldShowGreeting || isOnShip) && (
        <HeaderBand>
          <Content>
            {shouldShowGreeting && <Greeting />}
            {isOnShip && <ShipTimeWeatherRow {...shipStatus} />}
          </Content>
          <WaveEdge />
        </HeaderBand>
      )}
      <Content>
        <MarketingCards />
        <EmbarkationCardContainer />
        <PreCruiseSummaryCards />
        <HomeMissingBookingPrompt />
        <OneDayItinerary dayItinerary={day} portInfo={port} />
        <HomeLoginPrompt />
        <Tiles>
          {isOnCruise && <QuickLinks />}
          <Cruise101 day={day} port={port} />
        </Tiles>
        {offers.map((items, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the carousels have no ids
          <DealCarousel key={index} name={`deal-carousel${index ? `-${index + 1}` : ""}`} carouselItems={items} />
        ))}
        <HomeContentCarousels />
        <HomeCopyBlock />
      </Content>
    </>
  );
}

function MarketingCards() {
  const shouldShowCards = useSelectorWhenNetworkKnown(selectShowPreNoCruiseV2);
  const cards = useSelector(selectMarketingCards);
  const featureState = useFeatureState();
  return shouldShowCards && <MarketingCardCarousel data={cards} featureState={featureState} />;
}

function QuickLinks() {
  const { formatMessage } = useIntl();
  const links = [
    { label: formatMessage(appMessages.orderNow), icon: <ServiceIcon />, route: "/atYourService" },
    { label: formatMessage(appMessages.deckPlans), icon: <DeckPlansIcon />, route: "/deckplans" },
    { label: formatMessage(appMessages.connectToInternet), icon: <InternetIcon />, route: "/internetplans" },
  ];
  return (
    <TileRow>
      {links.map((link) => (
        <QuickLinkTile key={link.route} {...link} />
      ))}
    </TileRow>
  );
}

function Cruise101({ day, port }: ReturnType<typeof useCurrentDayAndPort>) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  const phase = useSelectorWhenNetworkKnown(selectHomePhase);
  const { accordions, header } = useSelector(selectCruise101);
  const { heading, subHeading } = header.find(({ category }) => category.includes(phase)) ?? {};
  // The response also contains deactivated sections.
  const sections = accordions.filter(({ data }) => data.active !== false && data.category?.includes(phase));
  return (
    <>
      <Cruise101Button heading={heading} subHeading={subHeading} clickHandler={() => setIsOpen(!isOpen)} />
      <FullScreenDialog
        open={isOpen}
        onClose={() => setIsOpen(false)}
        label={formatMessage(appMessages.cruise101Title)}
        noPadding
      >
        <Cruise101Sheet dayInfo={day} portInfo={port} sections={sections} />
      </FullScreenDialog>
    </>
  );
}

const Content = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.5rem",
  maxWidth: "70rem",
  margin: "0 auto",
  padding: `1.5rem ${DEFAULT_SPACER_SIZE}`,
});

const HeaderBand = styled.div({
  ...edgeToEdgeStyles,
  background: brandTheme.background,
  // Make the header smaller on a phone in landscape mode so that more than the greeting is visible.
  "@media (max-height: 480px)": {
    "& br": { display: "none" },
    "& > :first-child": { padding: `0.5rem ${DEFAULT_SPACER_SIZE}`, gap: 0 },
  },
});

const Tiles = styled.div({ display: "flex", flexWrap: "wrap", gap: "1.5rem 30px" });

/** Row of tiles. Three of them fit next to each other on a phone. */
const TileRow = styled.div({
  display: "flex",
  flex: "1 1 18rem",
  maxWidth: `calc(3 * ${brandTheme.tileSize} + 60px)`,
  flexWrap: "wrap",
  gap: `clamp(12px, calc((100% - 3 * ${brandTheme.tileSize}) / 2), 30px)`,
});
