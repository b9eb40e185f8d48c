import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { routerReplace } from "#state/actions/router";
import { setSelectedDate, toggleItinerary, toggleItineraryView, updateAppItinerary } from "#state/actions/ship";
import {
  selectFeatureFlags,
  selectItineraryActiveToggle,
  selectItineraryIsDefaultView,
  selectItineraryOptions,
} from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsOnVoyage, selectUserFeatureState } from "#state/selectors/featureState";
import { selectEventDatePickerOptions, selectSelectedItineraryDate } from "#state/selectors/itinerary";
import { Button } from "#ui/buttons/Button";
import { useDayChoice } from "#ui/hooks/useDayChoice";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { ItineraryIcon } from "#ui/icons/ItineraryIcon";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";
import { DayBand } from "#ui/planner/DayBand";
import { tapEventMyItinerary } from "../actions";
import { DressCodeNote } from "./DressCodeNote";
import { dayTitle } from "./dayTitle";

const TABS = [
  { id: "events", path: "/events", label: appMessages.events },
  { id: "itinerary", path: "/itinerary", label: appMessages.myItinerary },
  { id: "hours", path: "/hours", label: appMessages.hoursName },
];

/** Links may end in a slash, and their letter case doesn't count. */
const usePath = () => useLocation().pathname.replace(/\/$/, "").toLowerCase();

const WITHOUT_DAYS: readonly string[] = [FEATURE_STATES.AUTHENTICATED, FEATURE_STATES.UNAUTHENTICATED];

/** Stands over the day's pages: programme, own itinerary and hours, and the choice of the day. The planner has no tabs. */
export function EventsHeader() {
  const hasPlanner = useSelector(selectFeatureFlags).DAILY_PLANNER;
  const pathname = usePath();
  const featureState = useSettledSelector(selectUserFeatureState);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isDefaultView = useSelector(selectItineraryIsDefaultView);
  const hasDays = {
    "/events": !WITHOUT_DAYS.includes(featureState),
    "/itinerary": isDefaultView && (isPreCruise || !WITHOUT_DAYS.includes(featureState)),
    "/hours": true,
  }[pathname];
  return (
    <>
      {!hasPlanner && <EventsTabsHeader />}
      {hasDays && <ItineraryDateSelector />}
    </>
  );
}

function EventsTabsHeader() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const pathname = usePath();
  const isOnCruise = useSettledSelector(selectIsOnVoyage);
  const options = useSelector(selectItineraryOptions);
  const active = useSelector(selectItineraryActiveToggle);
  useEffect(() => {
    dispatch(updateAppItinerary(["events", "itinerary", ...(isOnCruise ? ["hours"] : [])]));
  }, [dispatch, isOnCruise]);

  const current = TABS.findIndex(({ path }) => path === pathname);
  useEffect(() => {
    if (current >= 0 && current !== active) dispatch(toggleItinerary(current));
  }, [dispatch, current, active]);

  const open = (index: number) => {
    const tab = TABS[index];
    if (!tab) return;
    if (tab.id === "itinerary") dispatch(tapEventMyItinerary());
    dispatch(routerReplace(tab.path));
  };
  return (
    <HeaderTabBar
      current={current}
      toggle={open}
      options={TABS.flatMap(({ id, label }, index) =>
        options.includes(id) ? [{ index, tabProps: { tab: formatMessage(label) } }] : [],
      )}
    />
  );
}

function ItineraryDateSelector() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const pathname = usePath();
  const days = useSelector(selectEventDatePickerOptions);
  const selected = useSelector(selectSelectedItineraryDate)?.toISODate();
  const isItinerary = pathname === "/itinerary";
  const chooseDay = useDayChoice();

  // A day with two ports is chosen by its first.
  const options = days.filter(({ date }, index) => !days[index - 1]?.date.hasSame(date, "day"));
  const day = options.find(({ date }) => date.toISODate() === selected);
  const firstDate = days[0]?.date.toISODate();
  useEffect(() => {
    if (!day && firstDate) dispatch(setSelectedDate(firstDate));
  }, [dispatch, day, firstDate]);
  if (!day || !selected) return null;

  const choose = (isoDate: string) => {
    document.getElementById("scroll-container")?.scrollTo(0, 0);
    if (isItinerary) dispatch(tapEventMyItinerary());
    chooseDay(isoDate);
  };
  const timelineLabel = formatMessage(appMessages.goItineraryTimeline);
  return (
    <DayBand
      id="event-date-select"
      label={formatMessage(appMessages.selectEventsDate)}
      value={selected}
      options={options.map((option) => ({ value: option.date.toISODate() ?? "", title: dayTitle(option) }))}
      onChange={({ target }) => choose(target.value)}
      day={day}
      button={
        isItinerary && (
          <Button
            kind="icon"
            type="button"
            aria-label={timelineLabel}
            title={timelineLabel}
            onClick={() => dispatch(toggleItineraryView())}
          >
            <ItineraryIcon />
          </Button>
        )
      }
      note={<DressCodeNote isoDate={selected} />}
    />
  );
}
