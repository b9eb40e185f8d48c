import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation, useParams } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "#state/RootState";
import { departureTimeText } from "#state/rules/departures";
import { selectCurrentUser, selectUserEmbarkation } from "#state/selectors/account";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectShipDateTime } from "#state/selectors/ship";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { TabSelector } from "#ui/navigation/TabSelector";
import { ItineraryDayTimes } from "#ui/planner/ItineraryDayTimes";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { getShorexByDepartureId } from "../actions";
import { activityLevelText } from "../activityLevelText";
import { buildExcursionAnalyticsProduct } from "../buildExcursionAnalyticsProduct";
import { hasBookableDeparture } from "../catalogue/bookableDepartures";
import { ExcursionsLoadError } from "../catalogue/ExcursionsLoadError";
import { useFetchShorexImages } from "../catalogue/useFetchShorexImages";
import { useTrackExcursionBookClick } from "../catalogue/useTrackExcursionBookClick";
import { shorexImagesActions } from "../reducers";
import {
  type DatedExcursion,
  selectBookedDepartureIds,
  selectDepartureItineraryDay,
  selectShorexImage,
} from "../selectors";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import { useRouteExcursion } from "../useRouteExcursion";
import { ExcursionOverview } from "./ExcursionOverview";

const EXCURSION_REQUESTS = [WAITING_FOR.SHOREX_REFRESH, shorexImagesActions.fetchShorexImageUrls.type];

/** Page with the details of a tour's departure. */
export function DepartureDetailsPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { departureID = "" } = useParams();
  const { excursion, isSearching } = useFetchRouteExcursion();
  const isLoading = useIsWaitingFor(EXCURSION_REQUESTS);
  usePageTitle(
    excursion?.nameExcursion,
    excursion?.departure.dateDprt.toFormat("MMM d, yyyy"),
    formatMessage(appMessages.shoreExcursion),
  );
  if (excursion) return <ExcursionDetailsView key={departureID} excursion={excursion} isLoading={isLoading} />;
  if (isSearching) return <LoadingOverlay display />;
  const searchDeparture = () => dispatch({ ...getShorexByDepartureId(departureID), force: true });
  return <ExcursionsLoadError onRetry={searchDeparture} />;
}

function ExcursionDetailsView({ excursion, isLoading }: { excursion: DatedExcursion; isLoading: boolean }) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { pathname, state } = useLocation();
  const { codeActivityLevel, departure, nameExcursion = "", nbrTour } = excursion;
  const { src, fallbackSource, isAwaited } = useSelector((root: RootState) => selectShorexImage(root, nbrTour));
  useFetchShorexImages([nbrTour]);
  const day = useSelector((root: RootState) => selectDepartureItineraryDay(root, departure));
  useTrackProductView(excursion, !isLoading);
  const trackBookClick = useTrackExcursionBookClick();
  const canBook = useCanBookExcursion(excursion);
  const hasCancellationPolicy = !!useCancellationPolicyMessage();

  const bookNow = formatMessage(appMessages.bookNow);
  const activityLevel = activityLevelText(formatMessage)(codeActivityLevel);
  const bookPath = `${pathname.replace(/\/$/, "")}/book`;
  return (
    <>
      <FloatingBanner>
        <PromotionalCreditBanner type="shorex" />
      </FloatingBanner>
      <HeroPage
        images={isAwaited ? [] : [src, fallbackSource]}
        header={
          <>
            <div>{day && <ItineraryDayTimes itineraryDay={day} />}</div>
            <H1 margin="0.25rem 0 0">{nameExcursion}</H1>
            {activityLevel && <Level component="span">{activityLevel}</Level>}
          </>
        }
        action={
          canBook && (
            <ButtonLink
              kind="PRIMARY_CTA"
              to={bookPath}
              state={state}
              aria-label={[bookNow, nameExcursion, departureTimeText(intl)(departure)].filter(Boolean).join(": ")}
              onClick={() => trackBookClick(bookPath, excursion)}
            >
              {bookNow}
            </ButtonLink>
          )
        }
      >
        <PageColumn>
          <TabSelector
            variant="fullWidth"
            tabOptions={[
              { id: "overview", title: formatMessage(appMessages.detailsOverviewTabTitle), content: OverviewTab },
              {
                id: "cancellation",
                title: formatMessage(appMessages.detailsCancellationTabTitle),
                content: CancellationPolicyText,
                hidden: !hasCancellationPolicy,
              },
            ]}
          />
        </PageColumn>
      </HeroPage>
    </>
  );
}

function OverviewTab() {
  const user = useSelector(selectCurrentUser);
  const excursion = useRouteExcursion();
  return excursion && <ExcursionOverview excursion={excursion} user={user} />;
}

/** Tab with the cancellation policy. */
function CancellationPolicyText() {
  const { formatMessage } = useIntl();
  const policyMessage = useCancellationPolicyMessage();
  return policyMessage && <Body1 style={{ whiteSpace: "pre-line" }}>{formatMessage(policyMessage)}</Body1>;
}

/** Returns the message with the cancellation policy. For some brands, it is undefined before the voyage. */
const useCancellationPolicyMessage = () =>
  useSelector(selectIsInPreBookingWindow)
    ? appMessages.cancellationPolicyPreCruise1
    : appMessages.cancellationPolicyEXCToursInfo;

/** Reports one product view to the analytics service after all data has loaded. */
function useTrackProductView(excursion: DatedExcursion, isReady: boolean) {
  const { trackProductDetailView } = useAdobeAnalytics();
  const store = useStore<RootState>();
  const hasTrackedViewRef = useRef(false);
  useEffect(() => {
    if (!isReady || hasTrackedViewRef.current) return;
    hasTrackedViewRef.current = true;
    trackProductDetailView({ ...buildExcursionAnalyticsProduct(store.getState(), excursion), numberOfGuests: null });
  }, [isReady, excursion, store, trackProductDetailView]);
}

function useCanBookExcursion(excursion: DatedExcursion) {
  const isAlreadyBooked = useSelector(selectBookedDepartureIds).includes(String(excursion.departure.idTourDprt));
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const today = useSelector(selectShipDateTime);
  const isBeforeVoyage = useFeatureState() === FEATURE_STATES.AUTHENTICATED;
  const isBookingWindowOpen = useSelector(selectIsInPreBookingWindow);
  return (
    !isAlreadyBooked &&
    (!isBeforeVoyage || isBookingWindowOpen) &&
    hasBookableDeparture(excursion, [], { today, disembarkDate })
  );
}

const FloatingBanner = styled.div({ position: "absolute", inset: "0 0 auto", zIndex: 1 });

const Level = styled(Body2)({
  marginTop: "0.75rem",
  padding: "0.125rem 0.75rem",
  border: "1px solid",
  borderRadius: "1rem",
});
