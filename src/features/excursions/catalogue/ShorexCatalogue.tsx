import { useSelector } from "react-redux";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { getPreCruiseExcursionsAction, getPreCruiseItineraryAction } from "#state/actions/excursions";
import { selectUserEmbarkation } from "#state/selectors/account";
import { selectIsInPreBookingWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectShipDateTime } from "#state/selectors/ship";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { PageMessage } from "#ui/layout/PageMessage";
import { PlaceholderCards } from "#ui/loading/PlaceholderCards";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1 } from "#ui/text/Typography";
import {
  type DatedExcursion,
  selectBookedDepartureIds,
  selectDisplayShorex,
  selectHasShorexForSelectedDate,
  selectShorexSelectedDate,
} from "../selectors";
import { hasBookableDeparture } from "./bookableDepartures";
import { removeDuplicateTours, sortCatalogue } from "./catalogueRules";
import { ExcursionCatalogCard } from "./ExcursionCatalogCard";
import { ExcursionsLoadError } from "./ExcursionsLoadError";
import { selectShorexRefreshError } from "./selectors";
import { useFetchShorexImages } from "./useFetchShorexImages";
import { useTrackExcursionBookClick } from "./useTrackExcursionBookClick";

const CATALOGUE_REQUESTS = [
  WAITING_FOR.SHOREX_REFRESH,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
  getPreCruiseExcursionsAction.type,
  getPreCruiseItineraryAction.type,
];

/** Catalogue of the excursions on the day selected in the header. */
export function ShorexCatalogue({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  usePageTitle("Shore Excursions Catalog");
  const excursions = useExcursionCatalogue();
  const isDayLoaded = useSelector(selectHasShorexForSelectedDate);
  const hasSelectedDate = !!useSelector(selectShorexSelectedDate);
  const hasFetchFailed = useSelector(selectShorexRefreshError);
  const isLoading = useIsWaitingFor(CATALOGUE_REQUESTS) && !isDayLoaded;
  const getBookHandler = useBookHandlers();
  useFetchShorexImages(excursions.map(({ nbrTour }) => nbrTour));

  const cards = excursions.map((excursion) => (
    <ExcursionCatalogCard key={excursion.nbrTour} excursion={excursion} onBook={getBookHandler(excursion)} />
  ));
  const emptyMessage =
    hasFetchFailed || !hasSelectedDate ? <ExcursionsLoadError onRetry={onRetry} /> : <NoExcursionsMessage />;
  return (
    <>
      <PromotionalCreditBanner type="shorex" />
      <HiddenPageHeading>{formatMessage(appMessages.excToursTitle)}</HiddenPageHeading>
      {isLoading || cards.length ? (
        <PaddedSection>
          {hasFetchFailed && !isLoading && <ShorexFetchError />}
          <AutoFitGrid>{isLoading ? <PlaceholderCards /> : cards}</AutoFitGrid>
        </PaddedSection>
      ) : (
        emptyMessage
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
  const isBeforeVoyage = useFeatureState() === FEATURE_STATES.AUTHENTICATED;
  const picture = <img src={featureImages.shorex} alt="" />;
  if (isBeforeVoyage) {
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

/** Returns one excursion for each of the day's tours, and whether the guest can book it. */
function useExcursionCatalogue() {
  const excursions = useSelector(selectDisplayShorex);
  const bookedDepartureIds = useSelector(selectBookedDepartureIds);
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const today = useSelector(selectShipDateTime);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const hasVoyage = useFeatureState() !== FEATURE_STATES.AUTHENTICATED || isPreCruise;
  return sortCatalogue(
    removeDuplicateTours(excursions).map((excursion) => ({
      ...excursion,
      bookable: hasVoyage && hasBookableDeparture(excursion, bookedDepartureIds, { today, disembarkDate }),
    })),
  );
}

/**
 * Returns a function that creates the click handler for a card's "Book now" button. The handler reports the click to
 * the analytics service. If the excursion can't be booked now, the function returns undefined.
 */
function useBookHandlers() {
  const isBeforeVoyage = useFeatureState() === FEATURE_STATES.AUTHENTICATED;
  const isBookingWindowOpen = useSelector(selectIsInPreBookingWindow);
  const trackBookClick = useTrackExcursionBookClick();
  return (excursion: DatedExcursion & { bookable: boolean }) => {
    if (!excursion.bookable || (isBeforeVoyage && !isBookingWindowOpen)) return undefined;
    const { nbrTour, location, departure } = excursion;
    const { adultPrice, idTourDprt, portDescription } = departure;
    const product = {
      productId: nbrTour || String(idTourDprt),
      price: adultPrice ?? null,
      port: location ?? portDescription ?? null,
    };
    return () => trackBookClick(`/shorex/${idTourDprt}/book`, excursion, product);
  };
}
