import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { FLEET_CODE } from "#core/settings";
import { CalendarView, type CalendarViewProps } from "./CalendarTiles";
import type { CalendarProps } from "./calendarProps";
import { type CalendarFormats, calendarFormats } from "./formats";
import { Navigation } from "./Navigation";
import { makeDate, startOfPeriod } from "./periods";
import { useCalendarState } from "./useCalendarState";
import { resolveCalendarType } from "./weeks";

/** January 1 of the year 1. */
const DEFAULT_MIN_DATE = makeDate(1);
/** The last date that JavaScript supports. */
const DEFAULT_MAX_DATE = new Date(8.64e15);
const CALENDAR_CLASS_PREFIX = FLEET_CODE.toLowerCase();

/**
 * Calendar for choosing a day or a range of days. Tapping its heading lets the guest switch to another month, year or
 * decade. All dates are in the device's time zone.
 */
export function Calendar(props: CalendarProps) {
  const { minDate = DEFAULT_MIN_DATE, maxDate = DEFAULT_MAX_DATE, showDoubleView = false, locale } = props;
  const { view, isTopView, activeStartDate, value, drillUp, setActiveStartDate, handleTileClick } = useCalendarState({
    ...props,
    minDate,
    maxDate,
  });
  // Props such as `formatMonth` replace the default formats.
  const formats = Object.fromEntries(
    Object.entries(calendarFormats).map(([name, format]) => [name, props[name as keyof CalendarFormats] ?? format]),
  ) as CalendarFormats;
  const viewProps: CalendarViewProps = {
    ...formats,
    view,
    locale,
    minDate,
    maxDate,
    activeStartDate,
    onTile: handleTileClick,
    type: resolveCalendarType(props.calendarType, locale),
    selected: value instanceof Date ? value : undefined,
    showNeighboringCentury: props.showNeighboringCentury ?? false,
    showNeighboringDecade: props.showNeighboringDecade ?? false,
    showNeighboringMonth: props.showNeighboringMonth ?? true,
    showFixedNumberOfWeeks: props.showFixedNumberOfWeeks ?? showDoubleView,
    showWeekNumbers: props.showWeekNumbers ?? false,
    tileDisabled: props.tileDisabled,
    onClickWeekNumber: props.onClickWeekNumber,
  };
  return (
    <Root ref={props.inputRef} data-testid={`${CALENDAR_CLASS_PREFIX}-calendar`}>
      {(props.showNavigation ?? true) && (
        <Navigation
          {...props}
          view={view}
          activeStartDate={activeStartDate}
          minDate={minDate}
          maxDate={maxDate}
          formats={formats}
          drillUp={drillUp}
          setActiveStartDate={setActiveStartDate}
          isTopView={isTopView}
        />
      )}
      <Views className={`${CALENDAR_CLASS_PREFIX}__viewContainer`}>
        <CalendarView {...viewProps} />
        {showDoubleView && <CalendarView {...viewProps} activeStartDate={startOfPeriod(view, activeStartDate, 1)} />}
      </Views>
    </Root>
  );
}

const Root = styled.div({
  color: brandTheme.textColorHeadingGeneral,
  fontFamily: brandTheme.typography.defaultFontFamily,
});

const Views = styled.div({ display: "flex", gap: "1.5rem", "& > *": { flex: 1, minWidth: 0 } });
