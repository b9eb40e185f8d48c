import { useSelector } from "react-redux";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { getPreCruiseExcursionsAction, getPreCruiseItineraryAction } from "#state/actions/excursions";
import { selectUserEmbarkation } from "#state/selectors/account";
import { selectShorexRefreshError } from "#state/selectors/app";
import { selectIsInPreBookingWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipDateTime } from "#state/selectors/ship";
import { PlaceholderCards } from "#ui/cards/PlaceholderCards";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { PageMessage } from "#ui/layout/PageMessage";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1 } from "#ui/text/Typography";
import { hasOpenDeparture } from "../model/bookable";
import { firstOfEachTour, sortCatalogue } from "../model/catalogue";
import {
  type DatedExcursion,
  selectDisplayShorex,
  selectHasShorexForSelectedDate,
  selectShorexSelectedDate,
  selectTakenDepartures,
} from "../selectors";
import { useBookClick } from "../useBookClick";
import { useShorexImages } from "../useShorexImages";
import { ExcursionCatalogCard } from "./ExcursionCatalogCard";
import { ExcursionsNotLoaded } from "./ExcursionsNotLoaded";

const LOADING = [
  WAITING_FOR.SHOREX_REFRESH,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
  getPreCruiseExcursionsAction.type,
  getPreCruiseItineraryAction.type,
];

/** The excursions of the day that is chosen in the header. */
export function ShorexCatalogue({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  usePageTitle("Shore Excursions Catalog");
  const excursions = useCatalogue();
  const hasDay = useSelector(selectHasShorexForSelectedDate);
  const areDaysKnown = !!useSelector(selectShorexSelectedDate);
  const hasFailed = useSelector(selectShorexRefreshError);
  const isLoading = useIsWaitingFor(LOADING) && !hasDay;
  const book = useBook();
  useShorexImages(excursions.map(({ nbrTour }) => nbrTour));

  const cards = excursions.map((excursion) => (
    <ExcursionCatalogCard key={excursion.nbrTour} excursion={excursion} onBook={book(excursion)} />
  ));
  const nothing = hasFailed || !areDaysKnown ? <ExcursionsNotLoaded onRetry={onRetry} /> : <NoExcursionsMessage />;
  return (
    <>
      <PromotionalCreditBanner type="shorex" />
      <HiddenPageHeading>{formatMessage(appMessages.excToursTitle)}</HiddenPageHeading>
      {isLoading || cards.length ? (
        <PaddedSection>
          {hasFailed && !isLoading && <ShorexFetchError />}
          <AutoFitGrid>{isLoading ? <PlaceholderCards /> : cards}</AutoFitGrid>
        </PaddedSection>
      ) : (
        nothing
      )}
    </>
  );
}

const ShorexFetchError = () => (
  <Body1 color="error" role="alert" align="center" margin="0 0 1.5rem">
    {useIntl().formatMessage(appMessages.shorexFetchingError)}
  </Body1>
);

function NoExcursionsMessage() {
  const { formatMessage } = useIntl();
  const isAshore = useSettledSelector(selectUserFeatureState) === FEATURE_STATES.AUTHENTICATED;
  const picture = <img src={featureImages.shorex} alt="" />;
  if (isAshore) {
    return (
      <PageMessage picture={picture} title={formatMessage(appMessages.excToursTitle)}>
        {formatMessage(appMessages.preCruiseNoExc)}
      </PageMessage>
    );
  }
  return (
    <PageMessage picture={picture} title={formatMessage(appMessages.shorexNotAvailable)}>
      {formatMessage(appMessages.checkOutEvents)}
    </PageMessage>
  );
}

/** One entry for each tour of the day. */
function useCatalogue() {
  const excursions = useSelector(selectDisplayShorex);
  const taken = useSelector(selectTakenDepartures);
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const today = useSelector(selectShipDateTime);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const hasVoyage = useSettledSelector(selectUserFeatureState) !== FEATURE_STATES.AUTHENTICATED || isPreCruise;
  return sortCatalogue(
    firstOfEachTour(excursions).map((excursion) => ({
      ...excursion,
      bookable: hasVoyage && hasOpenDeparture(excursion, taken, { today, disembarkDate }),
    })),
  );
}

/** What a card's button does beside leading on; undefined where the excursion can't be booked now. */
function useBook() {
  const isAshore = useSettledSelector(selectUserFeatureState) === FEATURE_STATES.AUTHENTICATED;
  const isWindowOpen = useSelector(selectIsInPreBookingWindow);
  const track = useBookClick();
  return (excursion: DatedExcursion & { bookable: boolean }) => {
    if (!excursion.bookable || (isAshore && !isWindowOpen)) return undefined;
    const { nbrTour, location, departure } = excursion;
    const { adultPrice, idTourDprt, portDescription } = departure;
    const product = {
      productId: nbrTour || String(idTourDprt),
      price: adultPrice ?? null,
      port: location ?? portDescription ?? null,
    };
    return () => track(`/shorex/${idTourDprt}/book`, excursion, product);
  };
}
