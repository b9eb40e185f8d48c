import styled from "@emotion/styled";
import type { KeyboardEvent, MouseEvent, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { type CalendarViewName, TILE_PERIODS } from "./calendarValue";
import type { CalendarFormats } from "./formats";
import { type CalendarPeriod, endOfPeriod, makeDate, startOfPeriod } from "./periods";
import { type CalendarType, getWeekdayIndex, getWeekNumber, startOfWeek } from "./weeks";

export interface TileInfo {
  activeStartDate: Date;
  date: Date;
  view: CalendarViewName;
}

export interface CalendarViewProps extends CalendarFormats {
  activeStartDate: Date;
  view: CalendarViewName;
  type: CalendarType;
  locale?: string;
  minDate: Date;
  maxDate: Date;
  /** The selected day, if there is exactly one. */
  selected?: Date;
  showNeighboringCentury: boolean;
  showNeighboringDecade: boolean;
  showNeighboringMonth: boolean;
  showFixedNumberOfWeeks: boolean;
  showWeekNumbers: boolean;
  tileDisabled?: (tile: TileInfo) => boolean;
  onClickWeekNumber?: (weekNumber: number, date: Date, event: MouseEvent) => void;
  onTile: (date: Date, event: MouseEvent) => void;
}

/** Returns the first and last year of a period, e.g. "2021 – 2030". */
export const formatYearRange = (
  period: "century" | "decade",
  date: Date,
  { formatYear, locale }: Pick<CalendarViewProps, "formatYear" | "locale">,
) => [startOfPeriod(period, date), endOfPeriod(period, date)].map((year) => formatYear(locale, year)).join(" – ");

/** Returns the dates of `count` tiles, starting with `firstDate`. */
const getTileDates = (period: CalendarPeriod, firstDate: Date, count: number) =>
  Array.from({ length: count }, (_, index) => startOfPeriod(period, firstDate, index));

export function CalendarView(props: CalendarViewProps) {
  const { view, activeStartDate, locale, formatMonth, formatMonthYear, formatYear } = props;
  switch (view) {
    case "century": {
      const dates = getTileDates(
        "decade",
        startOfPeriod("century", activeStartDate),
        props.showNeighboringCentury ? 12 : 10,
      );
      return (
        <CalendarTileGroup
          {...props}
          columns={3}
          dates={dates}
          write={(date) => formatYearRange("decade", date, props)}
        />
      );
    }
    case "decade": {
      const dates = getTileDates(
        "year",
        startOfPeriod("decade", activeStartDate),
        props.showNeighboringDecade ? 12 : 10,
      );
      return <CalendarTileGroup {...props} columns={5} dates={dates} write={(date) => formatYear(locale, date)} />;
    }
    case "year": {
      const dates = getTileDates("month", startOfPeriod("year", activeStartDate), 12);
      return (
        <CalendarTileGroup
          {...props}
          columns={4}
          dates={dates}
          write={(date) => formatMonth(locale, date)}
          say={(date) => formatMonthYear(locale, date)}
        />
      );
    }
    default:
      return <MonthView {...props} />;
  }
}

/** A month can span parts of up to six weeks. */
const MAX_WEEKS_IN_MONTH = 6;

function MonthView(props: CalendarViewProps) {
  const { activeStartDate, locale, type, formatDay, formatLongDate, formatShortWeekday, formatWeekday } = props;
  const { showFixedNumberOfWeeks, showNeighboringMonth, showWeekNumbers, onClickWeekNumber } = props;
  const year = activeStartDate.getFullYear();
  const month = activeStartDate.getMonth();
  const firstDate = makeDate(year, month);
  const lastDate = makeDate(year, month + 1, 0);
  const firstWeekdayIndex = getWeekdayIndex(firstDate, type);
  const hasFullWeeks = showNeighboringMonth || showFixedNumberOfWeeks;
  const firstDay = hasFullWeeks ? 1 - firstWeekdayIndex : 1;
  const lastDay = lastDate.getDate() + (hasFullWeeks ? 6 - getWeekdayIndex(lastDate, type) : 0);
  const count = showFixedNumberOfWeeks ? 7 * MAX_WEEKS_IN_MONTH : lastDay - firstDay + 1;
  const dates = Array.from({ length: count }, (_, index) => makeDate(year, month, firstDay + index));
  const weekCount = showFixedNumberOfWeeks
    ? MAX_WEEKS_IN_MONTH
    : Math.ceil((firstWeekdayIndex + lastDate.getDate()) / 7);
  const isOutsideMonth = ({ date }: TileInfo) => date.getMonth() !== month;
  return (
    <Month data-testid="calendar__month-view">
      {showWeekNumbers && (
        <WeekNumbers data-testid="calendar__month-view__weekNumbers">
          {Array.from({ length: weekCount }, (_, row) => {
            const date = startOfWeek(makeDate(year, month, 1 + 7 * row), type);
            const number = getWeekNumber(date, type);
            return onClickWeekNumber ? (
              <button key={number} type="button" onClick={(event) => onClickWeekNumber(number, date, event)}>
                {number}
              </button>
            ) : (
              <span key={number}>{number}</span>
            );
          })}
        </WeekNumbers>
      )}
      <div>
        <Weekdays data-testid="calendar__month-view__weekdays">
          {getTileDates("day", startOfWeek(firstDate, type), 7).map((date) => {
            const name = formatWeekday(locale, date);
            return (
              <abbr key={name} title={name} aria-label={name}>
                {formatShortWeekday(locale, date).replace(".", "")}
              </abbr>
            );
          })}
        </Weekdays>
        <CalendarTileGroup
          {...props}
          tileDisabled={props.tileDisabled ?? isOutsideMonth}
          columns={7}
          firstColumn={hasFullWeeks ? undefined : firstWeekdayIndex + 1}
          dates={dates}
          write={(date) => formatDay(locale, date)}
          say={(date) => formatLongDate(locale, date)}
        />
      </div>
    </Month>
  );
}

interface TileGroupProps extends CalendarViewProps {
  columns: number;
  /** Column of the first tile, starting at 1. */
  firstColumn?: number;
  dates: readonly Date[];
  write: (date: Date) => ReactNode;
  /** Returns the label for screen readers, if it differs from the visible one. */
  say?: (date: Date) => string;
}

function CalendarTileGroup({ columns, firstColumn, dates, write, say, ...props }: TileGroupProps) {
  const { view, activeStartDate, minDate, maxDate, selected, tileDisabled, onTile } = props;
  const period = TILE_PERIODS[view];
  const isDisabled = (date: Date) =>
    date < startOfPeriod(period, minDate) ||
    date > endOfPeriod(period, maxDate) ||
    !!tileDisabled?.({ activeStartDate, date, view });
  const moveFocus = (event: KeyboardEvent<HTMLElement>) => {
    const step = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns }[event.key];
    if (!step) return;
    // Prevent the key from also scrolling the drawer that contains the calendar.
    event.preventDefault();
    const tiles = [...event.currentTarget.children] as HTMLElement[];
    tiles[tiles.indexOf(event.target as HTMLElement) + step]?.focus();
  };
  const isSelected = (date: Date) => view === "month" && date.toDateString() === selected?.toDateString();
  return (
    <div data-testid={view === "month" ? undefined : `calendar__${view}-view`}>
      <Tiles
        data-testid="calendar__content"
        style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}
        onKeyDown={moveFocus}
      >
        {dates.map((date, index) => (
          <Tile
            key={date.getTime()}
            type="button"
            data-testid={`calendar-tile-${period}`}
            aria-label={say?.(date)}
            aria-pressed={isSelected(date)}
            disabled={isDisabled(date)}
            style={{ gridColumnStart: index ? undefined : firstColumn }}
            onClick={(event) => onTile(date, event)}
          >
            {write(date)}
          </Tile>
        ))}
      </Tiles>
    </div>
  );
}

const { tile, navigation } = brandTheme.calendar;

const Tiles = styled.div({ display: "grid", gap: "8px" });

const Tile = styled.button({
  minHeight: "44px",
  padding: 0,
  border: "none",
  borderRadius: "4px",
  ...tile.default.common,
  font: "inherit",
  fontSize: "min(1em, 6vw)",
  cursor: "pointer",
  transition: "transform 0.1s",
  "&[aria-pressed=true]": tile.default.today,
  "&:hover:enabled": tile.hover,
  "&:active:enabled": { transform: "scale(0.9)" },
  "&:disabled": { ...tile.disabled, cursor: "not-allowed" },
  "&:focus-visible": { outline: `1px solid ${navigation.buttons.focus.borderColor}`, outlineOffset: "2px" },
});

const Month = styled.div({
  display: "flex",
  gap: "8px",
  "& > :last-child": { flex: 1, minWidth: 0 },
});

const Weekdays = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(7, minmax(0, 1fr))",
  gap: "8px",
  padding: "0.5rem 0",
  // Limit large fonts, because a column is only a seventh of the screen wide.
  fontSize: "min(0.75rem, 4vw)",
  textAlign: "center",
  textTransform: "uppercase",
  "& abbr": { textDecoration: "none" },
});

const WeekNumbers = styled.div({
  display: "grid",
  gridAutoRows: "44px",
  gap: "8px",
  placeItems: "center",
  alignContent: "end",
  fontSize: "0.75rem",
  "& button": { width: "44px", height: "44px", border: "none", background: "none", font: "inherit", cursor: "pointer" },
});
