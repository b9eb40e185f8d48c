import styled from "@emotion/styled";
import { useEffect, useMemo, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { plannerTabItinerary, plannerTabPlanner } from "#core/constants";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchAnchorPageAction } from "#state/actions/content";
import { cancelXDiningReservation } from "#state/actions/dining";
import { startRefreshAllEvents, throttledScheduleRefresh } from "#state/actions/events";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { routerPush, routerReplace } from "#state/actions/router";
import { refreshCruiseItinerary } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipDate } from "#state/selectors/ship";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { SafeAreaPadding } from "#ui/layout/safeArea";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { type TabOption, TabSelector } from "#ui/navigation/TabSelector";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { pageBackgroundColor } from "#ui/styles/pageBackgroundColor";
import { cancelXDiningEvent } from "../actions";
import { DailyPlannerTab } from "./DailyPlannerTab";
import { DaySelector } from "./DaySelector";
import { MyItineraryTab } from "./MyItineraryTab";
import { PlannerDayContext } from "./PlannerDayContext";
import { useIsPlannerV2 } from "./useIsPlannerV2";
import { useIsScrollingDown } from "./useIsScrollingDown";
import { useSelectedDay } from "./useSelectedDay";

const TAB_PATHS: Record<string, string> = { [plannerTabItinerary]: "/itinerary", [plannerTabPlanner]: "/events" };

/** Requests that must finish before the planner can show any days. */
const PLANNER_REQUESTS = [
  WAITING_FOR.GET_USER_ITINERARY,
  getPreCruiseItineraryAction.type,
  WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
];
const CANCELLATION_REQUESTS = [cancelXDiningEvent.type, cancelXDiningReservation.type];

/** Daily planner: for each day of the voyage, the guest's itinerary and the ship's activities. */
export function DailyPlannerPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const isPlannerV2 = useIsPlannerV2();
  const tab = pathname === TAB_PATHS[plannerTabItinerary] ? plannerTabItinerary : plannerTabPlanner;
  const featureState = useFeatureState();
  const itinerary = useSelector(selectItinerary);
  const today = useSelector(selectShipDate);
  const { days, isoDate, selectDay } = useSelectedDay();
  useFetchPlannerData(pathname, isoDate);
  const shownDay = useMemo(
    () => ({ isoDate, days: itinerary.filter(({ date }) => date.toISODate() === isoDate) }),
    [itinerary, isoDate],
  );

  const isLoading = useIsWaitingFor(PLANNER_REQUESTS) && !days.length;
  const isCancellingReservation = useIsWaitingFor(CANCELLATION_REQUESTS);

  const headerRef = useRef<HTMLDivElement>(null);
  const isScrollingDown = useIsScrollingDown(headerRef);
  const changeDay = (date: string) => {
    selectDay(date);
    headerRef.current?.closest("#scroll-container")?.scrollTo(0, 0);
  };

  const tabs: TabOption[] = [
    { id: plannerTabItinerary, title: formatMessage(appMessages.myItinerary), content: MyItineraryTab },
    { id: plannerTabPlanner, title: formatMessage(appMessages.dailyPlanner), content: DailyPlannerTab },
  ];
  // Props for two `TabSelector` components. The one in the header renders only the tabs, and the one below it renders
  // only the selected tab's content.
  const tabSelector = {
    tabOptions: tabs.map((option) => ({ ...option, padding: "0" })),
    tabType: "latest",
    variant: "fullWidth",
    stateValue: tab,
    setStateValue: (id: string) => dispatch(routerPush(TAB_PATHS[id] ?? "/events")),
  } as const;
  return (
    <Page data-v2={isPlannerV2 || undefined} data-scrolled={isScrollingDown || undefined}>
      <LoadingOverlay display={isLoading || isCancellingReservation} />
      <UnknownGuestPrompt isItinerary={tab === plannerTabItinerary} />
      <HideOnScrollHeader ref={headerRef}>
        {featureState !== FEATURE_STATES.UNAUTHENTICATED && days.length > 0 && (
          <DaySelector days={days} selected={isoDate} today={today} onChange={changeDay} />
        )}
        <TabSelector {...tabSelector} renderContentOutside />
      </HideOnScrollHeader>
      <SafeAreaPadding>
        <PlannerDayContext value={shownDay}>
          <TabSelector {...tabSelector} hideTabBar />
        </PlannerDayContext>
      </SafeAreaPadding>
    </Page>
  );
}

/** Requests the planner's data. The requests may be repeated often, because the server calls are throttled. */
function useFetchPlannerData(pathname: string, isoDate: string) {
  const dispatch = useDispatch();
  // Unlike `useFeatureState`, this value can change while the app checks the network. If it does, the data is requested
  // again afterwards.
  const featureState = useSelector(selectUserFeatureState);
  const itinerary = useSelector(selectItinerary);
  const activities = useSelector((state: RootState) => state.cruise.eventActivities);
  const hasRequestedScheduleRef = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again for a newly selected day
  useEffect(() => {
    if (featureState === FEATURE_STATES.NO_NETWORK_AUTH) return;
    // Guests without a voyage today see this content page instead of the activities or the itinerary.
    const pageId = pathname === "/itinerary" ? "itinerary" : "events";
    if (featureState === FEATURE_STATES.UNAUTHENTICATED) {
      dispatch(fetchAnchorPageAction(brandAssetFolder, pageId));
      return;
    }
    const isAuthenticated = featureState === FEATURE_STATES.AUTHENTICATED;
    if (isAuthenticated || featureState === FEATURE_STATES.OFF_SHIP_AUTH) {
      dispatch(getPreCruiseItineraryAction());
      dispatch(fetchAnchorPageAction(brandAssetFolder, pageId));
      dispatch(fetchPurchasesAction());
    }
    // Before the voyage, the activities on board aren't available. During the voyage, guests can see them even while
    // ashore.
    if (isAuthenticated) return;
    if (!itinerary.length) dispatch(refreshCruiseItinerary());
    dispatch(startRefreshAllEvents({ force: !activities.length }));
    // Request the schedule only once, because it covers all days.
    if (!hasRequestedScheduleRef.current) dispatch(throttledScheduleRefresh({ force: false }));
    hasRequestedScheduleRef.current = true;
  }, [dispatch, featureState, itinerary, activities, pathname, isoDate]);
}

/**
 * Prompt to sign in or add a booking, for guests who aren't known to the ship. They can see the activities, but have no
 * itinerary.
 */
function UnknownGuestPrompt({ isItinerary }: { isItinerary: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const featureState = useFeatureState();
  const [isOpen, setIsOpen] = useState(true);
  const isUnauthenticated = featureState === FEATURE_STATES.ON_SHIP_UNAUTH;
  if (!isUnauthenticated && featureState !== FEATURE_STATES.ON_SHIP_NO_MATCH) return null;
  if (isItinerary) return isUnauthenticated ? <RedirectModal /> : <AddBookingModal />;
  const prompt = isUnauthenticated
    ? {
        title: appMessages.logInToPlannerTitle,
        message: appMessages.logInToPlannerMessage,
        confirm: appMessages.logIn,
        path: "/login",
      }
    : {
        title: appMessages.connectBookingTitle,
        message: appMessages.connectBookingMessage,
        confirm: appMessages.addBooking,
        path: "/account/bookings/missing",
      };
  return (
    <NativeModal
      isOpen={isOpen}
      type="CONFIRM"
      title={formatMessage(prompt.title)}
      message={formatMessage(prompt.message)}
      buttons={{ ok: { label: formatMessage(prompt.confirm) }, cancel: { label: formatMessage(appMessages.later) } }}
      onButtonPress={(code) => {
        setIsOpen(false);
        if (code === DIALOG_BUTTON.FIRST) dispatch(routerReplace(prompt.path));
      }}
    />
  );
}

const Page = styled.div({
  minHeight: "100%",
  // Bottom edge of the header, where the hour labels stick while the guest scrolls.
  "--planner-top": "calc(3.125rem + 48px)",
  "--planner-ground": brandTheme.white,
  background: brandTheme.white,
  // Only pages with cards have this background. Content pages show their text directly on white.
  "&:has([data-cards])": { background: vrxPalette.duskFog },
  "&[data-v2]": { "--planner-ground": pageBackgroundColor, background: pageBackgroundColor },
  "&[data-scrolled]": { "--planner-top": "0px" },
});

const HideOnScrollHeader = styled.div({
  position: "sticky",
  top: 0,
  zIndex: 2,
  background: brandTheme.white,
  boxShadow: "0 1px 3px rgba(51, 51, 51, 0.16)",
  transition: "transform 0.3s ease-in-out",
  // Keep the header visible while one of its controls has keyboard focus.
  "[data-scrolled] > &:not(:has(:focus-visible))": { transform: "translateY(-100%)" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});
