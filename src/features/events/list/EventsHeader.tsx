import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { uniqueByDate } from "#core/time";
import { routerReplace } from "#state/actions/router";
import { setSelectedDate, toggleItinerary, toggleItineraryView, updateAppItinerary } from "#state/actions/ship";
import { selectFeatureFlags, selectItineraryOptions } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectEventDatePickerOptions, selectSelectedItineraryDate } from "#state/selectors/itinerary";
import { Button } from "#ui/buttons/Button";
import { useSelectDayAndRefresh } from "#ui/hooks/useSelectDayAndRefresh";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { ItineraryIcon } from "#ui/icons/ItineraryIcon";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";
import { DaySelectBar } from "#ui/planner/DaySelectBar";
import { ItineraryDayTimes } from "#ui/planner/ItineraryDayTimes";
import { tapEventMyItinerary } from "../actions";
import { selectItineraryActiveToggle, selectItineraryIsDefaultView } from "../selectors";
import { useAreEventsAvailable } from "../useAreEventsAvailable";
import { DressCodeNote } from "./DressCodeNote";
import { formatDayTitle } from "./formatDayTitle";

const EVENTS_TABS = [
  { id: "events", path: "/events", label: appMessages.events },
  { id: "itinerary", path: "/itinerary", label: appMessages.myItinerary },
  { id: "hours", path: "/hours", label: appMessages.hoursName },
];

/** Returns the path in lower case without a trailing slash so that it can be compared with the tabs' paths. */
const useNormalizedPathname = () => useLocation().pathname.replace(/\/$/, "").toLowerCase();

/**
 * Header for the events, itinerary and opening hours pages, with tabs and a day selector. The tabs are hidden if the
 * daily planner is enabled.
 */
export function EventsHeader() {
  const hasPlanner = useSelector(selectFeatureFlags).DAILY_PLANNER;
  const pathname = useNormalizedPathname();
  const areEventsAvailable = useAreEventsAvailable();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isDefaultView = useSelector(selectItineraryIsDefaultView);
  const shouldShowDateSelector = {
    "/events": areEventsAvailable,
    "/itinerary": isDefaultView && (isPreCruise || areEventsAvailable),
    "/hours": true,
  }[pathname];
  return (
    <>
      {!hasPlanner && <EventsTabsHeader />}
      {shouldShowDateSelector && <ItineraryDateSelector />}
    </>
  );
}

function EventsTabsHeader() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const pathname = useNormalizedPathname();
  const isOnCruise = useSelectorWhenNetworkKnown(selectIsOnVoyage);
  const options = useSelector(selectItineraryOptions);
  const active = useSelector(selectItineraryActiveToggle);
  // Store the tabs and the open one, because the day selector depends on them: the events tab doesn't offer past days
  // (`selectEventDatePickerOptions`).
  useEffect(() => {
    dispatch(updateAppItinerary(["events", "itinerary", ...(isOnCruise ? ["hours"] : [])]));
  }, [dispatch, isOnCruise]);

  const current = EVENTS_TABS.findIndex(({ path }) => path === pathname);
  useEffect(() => {
    if (current >= 0 && current !== active) dispatch(toggleItinerary(current));
  }, [dispatch, current, active]);

  const openTab = (index: number) => {
    const tab = EVENTS_TABS[index];
    if (!tab) return;
    if (tab.id === "itinerary") dispatch(tapEventMyItinerary());
    dispatch(routerReplace(tab.path));
  };
  return (
    <HeaderTabBar
      current={current}
      toggle={openTab}
      options={EVENTS_TABS.flatMap(({ id, label }, index) =>
        options.includes(id) ? [{ index, tabProps: { tab: formatMessage(label) } }] : [],
      )}
    />
  );
}

function ItineraryDateSelector() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const pathname = useNormalizedPathname();
  const days = useSelector(selectEventDatePickerOptions);
  const selected = useSelector(selectSelectedItineraryDate)?.toISODate();
  const isItineraryPage = pathname === "/itinerary";
  const selectDay = useSelectDayAndRefresh();

  // A day with two ports has two entries. List it only once, with both ports. Compare the dates as numbers, because
  // `hasSame` is slow, and a voyage can have over 100 days.
  const options = uniqueByDate(days).map((option) => {
    const ports = days.filter(({ date }) => +date === +option.date).map(({ description }) => description);
    const title = formatDayTitle({ ...option, description: ports.filter(Boolean).join(" / ") });
    return { value: option.date.toISODate() ?? "", title };
  });
  const [day, ...otherPorts] = days.filter(({ date }) => date.toISODate() === selected);
  const firstDate = days[0]?.date.toISODate();
  useEffect(() => {
    if (!day && firstDate) dispatch(setSelectedDate(firstDate));
  }, [dispatch, day, firstDate]);
  if (!day || !selected) return null;

  const handleDayChange = (isoDate: string) => {
    document.getElementById("scroll-container")?.scrollTo(0, 0);
    if (isItineraryPage) dispatch(tapEventMyItinerary());
    selectDay(isoDate);
  };
  const timelineLabel = formatMessage(appMessages.goItineraryTimeline);
  return (
    <DaySelectBar
      id="event-date-select"
      label={formatMessage(appMessages.selectEventsDate)}
      value={selected}
      options={options}
      onChange={({ target }) => handleDayChange(target.value)}
      day={day}
      button={
        isItineraryPage && (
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
      note={
        <>
          {otherPorts.map((port) => (
            <ItineraryDayTimes key={port.portCode} itineraryDay={port} />
          ))}
          <DressCodeNote isoDate={selected} />
        </>
      }
    />
  );
}
