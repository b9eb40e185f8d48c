import { type MouseEvent, useImperativeHandle, useState } from "react";
import type { CalendarChange, CalendarProps, DateClickHandler } from "./calendarProps";
import {
  CALENDAR_VIEWS,
  type CalendarValue,
  type CalendarViewName,
  getClampedBound,
  TILE_PERIODS,
  toSortedRange,
} from "./calendarValue";
import { startOfPeriod } from "./periods";

const toDates = (value: CalendarValue | undefined): CalendarValue | undefined => {
  if (Array.isArray(value)) return value.map((part) => part && new Date(part));
  return value && new Date(value);
};

/** Whether the guest has chosen only the first date of a range. */
const hasOnlyFirstDate = (value: CalendarValue | undefined) => (Array.isArray(value) ? value.length === 1 : !!value);

/**
 * State of a calendar: the value, the view (month, year, …) and the first date that the view shows. The props `value`,
 * `view` and `activeStartDate` override the calendar's own state.
 */
export function useCalendarState(props: CalendarProps & { minDate: Date; maxDate: Date }) {
  const {
    minDate,
    maxDate,
    minDetail = "century",
    maxDetail = "month",
    returnValue = "start",
    selectRange = false,
    allowPartialRange = false,
    goToRangeStartOnSelect = true,
    ref,
  } = props;
  const [ownView, setView] = useState(props.defaultView);
  const [ownStart, setStart] = useState<Date | null | undefined>(props.defaultActiveStartDate);
  const [ownValue, setValue] = useState(() => toDates(props.defaultValue));

  const availableViews = CALENDAR_VIEWS.slice(CALENDAR_VIEWS.indexOf(minDetail), CALENDAR_VIEWS.indexOf(maxDetail) + 1);
  const requestedView = props.view ?? ownView ?? maxDetail;
  const view = availableViews.includes(requestedView) ? requestedView : maxDetail;
  const isTopView = view === availableViews[0];
  const isLowestView = view === availableViews.at(-1);
  const period = TILE_PERIODS[maxDetail];
  const limits = { minDate, maxDate, period };

  // By default, `onChange` doesn't report the first date of a range, so `props.value` doesn't contain it yet. Use the
  // calendar's own value until the range is complete.
  const isRangeIncomplete = selectRange && hasOnlyFirstDate(ownValue);
  const value = toDates(isRangeIncomplete || props.value === undefined ? ownValue : props.value);
  const getViewStart = (shown: CalendarValue | undefined) =>
    startOfPeriod(view, getClampedBound(shown, 0, limits) ?? new Date());
  const activeStartDate = props.activeStartDate ?? ownStart ?? getViewStart(value);

  const clickHandlers = {
    century: props.onClickDecade,
    decade: props.onClickYear,
    year: props.onClickMonth,
    month: props.onClickDay,
  };

  const notifyStartDateChange = (change: CalendarChange) => {
    if (change.activeStartDate.getTime() !== activeStartDate.getTime()) props.onActiveStartDateChange?.(change);
  };
  const setActiveStartDate = (date: Date, action: string) => {
    setStart(date);
    notifyStartDateChange({ action, activeStartDate: date, value, view });
  };
  const changeView = (action: "drillDown" | "drillUp", next: CalendarViewName, date: Date) => {
    const change = { action, activeStartDate: date, value, view: next };
    setStart(date);
    setView(next);
    notifyStartDateChange(change);
    if (next !== view) props.onViewChange?.(change);
    (action === "drillDown" ? props.onDrillDown : props.onDrillUp)?.(change);
  };

  const drillDown = (date: Date, event: MouseEvent, from = view) => {
    if (isLowestView) return;
    clickHandlers[view]?.(date, event);
    const next = availableViews[availableViews.indexOf(from) + 1];
    if (!next) throw new Error("Attempted to drill down from the lowest view.");
    changeView("drillDown", next, date);
  };
  const drillUp = (from = view) => {
    if (isTopView) return;
    const next = availableViews[availableViews.indexOf(from) - 1];
    if (!next) throw new Error("Attempted to drill up from the highest view.");
    changeView("drillUp", next, startOfPeriod(next, activeStartDate));
  };

  const toReturnValue = (date: Date): Date | [Date, Date] | null => {
    const start = getClampedBound(date, 0, limits);
    const end = getClampedBound(date, 1, limits);
    if (returnValue === "start") return start;
    if (returnValue === "end") return end;
    if (returnValue !== "range") throw new Error("Invalid returnValue.");
    return [start as Date, end as Date];
  };
  const changeValue = (next: CalendarValue) => {
    const nextStart = getViewStart(next);
    setStart(nextStart);
    setValue(next);
    notifyStartDateChange({ action: "onChange", activeStartDate: nextStart, value: next, view });
  };
  const selectDate: DateClickHandler = (date, event) => {
    clickHandlers[view]?.(date, event);
    if (!selectRange) {
      const next = toReturnValue(date);
      changeValue(next);
      props.onChange?.(next, event);
    } else if (!hasOnlyFirstDate(value)) {
      const start = startOfPeriod(period, date);
      changeValue(start);
      if (allowPartialRange) props.onChange?.([start, null], event);
    } else {
      const range = toSortedRange(value, date, period);
      changeValue(range);
      if (!goToRangeStartOnSelect) setStart(null);
      props.onChange?.(range, event);
    }
  };

  useImperativeHandle(ref, () => ({
    activeStartDate,
    value,
    view,
    drillDown,
    drillUp,
    onChange: selectDate,
    setActiveStartDate,
  }));

  const handleTileClick = isLowestView ? selectDate : drillDown;
  return { view, isTopView, activeStartDate, value, drillUp, setActiveStartDate, handleTileClick };
}
