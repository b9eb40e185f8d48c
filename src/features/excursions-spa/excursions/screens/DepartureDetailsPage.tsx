import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation, useParams } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { activityLevelText } from "#brand/activityLevelText";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "#state/RootState";
import { departureTimeText } from "#state/rules/departures";
import { selectCurrentUser, selectUserEmbarkation } from "#state/selectors/account";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { HeroPage } from "#ui/layout/HeroPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { TabSelector } from "#ui/navigation/TabSelector";
import { ItineraryDayTimes } from "#ui/planner/ItineraryDayTimes";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { getShorexByDepartureId } from "../actions";
import { ExcursionOverview } from "../components/ExcursionOverview";
import { ExcursionsNotLoaded } from "../components/ExcursionsNotLoaded";
import { excursionProduct } from "../excursionProduct";
import { hasOpenDeparture } from "../model/bookable";
import { shorexImagesActions } from "../reducers";
import { type DatedExcursion, selectShorexImage, selectTakenDepartures } from "../selectors";
import { useBookClick } from "../useBookClick";
import { useFetchedExcursion } from "../useFetchedExcursion";
import { useRouteExcursion } from "../useRouteExcursion";
import { useShorexImages } from "../useShorexImages";

const LOADING = [WAITING_FOR.SHOREX_REFRESH, shorexImagesActions.fetchShorexImageUrls.type];

/** A departure of an excursion. */
export function DepartureDetailsPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { departureID = "" } = useParams();
  const { excursion, isSearching } = useFetchedExcursion();
  const isLoading = useIsWaitingFor(LOADING);
  usePageTitle(
    excursion?.nameExcursion,
    excursion?.departure.dateDprt.toFormat("MMM d, yyyy"),
    formatMessage(appMessages.shoreExcursion),
  );
  if (excursion) return <ExcursionDetailsView key={departureID} excursion={excursion} isLoading={isLoading} />;
  if (isSearching) return <LoadingOverlay display />;
  const search = () => dispatch({ ...getShorexByDepartureId(departureID), force: true });
  return <ExcursionsNotLoaded onRetry={search} />;
}

function ExcursionDetailsView({ excursion, isLoading }: { excursion: DatedExcursion; isLoading: boolean }) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { pathname, state } = useLocation();
  const { codeActivityLevel, departure, nameExcursion = "", nbrTour } = excursion;
  const { src, fallbackSource, isAwaited } = useSelector((root: RootState) => selectShorexImage(root, nbrTour));
  useShorexImages([nbrTour]);
  const day = useSelector(selectItineraryShipDays).find(({ date }) => date.hasSame(departure.dateDprt, "day"));
  useProductView(excursion, !isLoading);
  const track = useBookClick();
  const canBook = useCanBook(excursion);
  const hasPolicy = !!useCancellationPolicy();

  const bookNow = formatMessage(appMessages.bookNow);
  const level = activityLevelText(formatMessage)(codeActivityLevel);
  const bookPath = `${pathname.replace(/\/$/, "")}/book`;
  return (
    <>
      <Floating>
        <PromotionalCreditBanner type="shorex" />
      </Floating>
      <HeroPage
        images={isAwaited ? [] : [src, fallbackSource]}
        header={
          <>
            <div>{day && <ItineraryDayTimes itineraryDay={day} />}</div>
            <H1 margin="0.25rem 0 0">{nameExcursion}</H1>
            {level && <Level component="span">{level}</Level>}
          </>
        }
        action={
          canBook && (
            <ButtonLink
              kind="PRIMARY_CTA"
              to={bookPath}
              state={state}
              aria-label={[bookNow, nameExcursion, departureTimeText(intl)(departure)].filter(Boolean).join(": ")}
              onClick={() => track(bookPath, excursion)}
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
              { id: "overview", title: formatMessage(appMessages.detailsOverviewTabTitle), content: Overview },
              {
                id: "cancellation",
                title: formatMessage(appMessages.detailsCancellationTabTitle),
                content: CancellationPolicyText,
                hidden: !hasPolicy,
              },
            ]}
          />
        </PageColumn>
      </HeroPage>
    </>
  );
}

function Overview() {
  const user = useSelector(selectCurrentUser);
  const excursion = useRouteExcursion();
  return excursion && <ExcursionOverview excursion={excursion} user={user} />;
}

/** Until when it costs nothing. */
function CancellationPolicyText() {
  const { formatMessage } = useIntl();
  const policy = useCancellationPolicy();
  return policy && <Body1 style={{ whiteSpace: "pre-line" }}>{formatMessage(policy)}</Body1>;
}

/** Not every brand has one for the time before the cruise. */
const useCancellationPolicy = () =>
  useSelector(selectIsInPreBookingWindow)
    ? appMessages.cancellationPolicyPreCruise1
    : appMessages.cancellationPolicyEXCToursInfo;

/** Reported once, when all is there that it says. */
function useProductView(excursion: DatedExcursion, isReady: boolean) {
  const { trackProductDetailView } = useAdobeAnalytics();
  const store = useStore<RootState>();
  const isReported = useRef(false);
  useEffect(() => {
    if (!isReady || isReported.current) return;
    isReported.current = true;
    trackProductDetailView({ ...excursionProduct(store.getState(), excursion), numberOfGuests: null });
  }, [isReady, excursion, store, trackProductDetailView]);
}

function useCanBook(excursion: DatedExcursion) {
  const isTaken = useSelector(selectTakenDepartures).includes(String(excursion.departure.idTourDprt));
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const today = useSelector(selectShipDateTime);
  const isAshore = useSettledSelector(selectUserFeatureState) === FEATURE_STATES.AUTHENTICATED;
  const isWindowOpen = useSelector(selectIsInPreBookingWindow);
  return !isTaken && (!isAshore || isWindowOpen) && hasOpenDeparture(excursion, [], { today, disembarkDate });
}

const Floating = styled.div({ position: "absolute", inset: "0 0 auto", zIndex: 1 });

const Level = styled(Body2)({
  marginTop: "0.75rem",
  padding: "0.125rem 0.75rem",
  border: "1px solid",
  borderRadius: "1rem",
});
