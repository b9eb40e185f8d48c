import styled from "@emotion/styled";
import { type MouseEvent, type ReactNode, type Ref, useImperativeHandle, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { FLEET_CODE } from "#core/settings";
import { Button } from "../buttons/Button";
import { CalendarView, type CalendarViewProps, formatYearRange, type TileInfo } from "./CalendarTiles";
import {
  CALENDAR_VIEWS,
  type CalendarValue,
  type CalendarViewName,
  getClampedBound,
  TILE_PERIODS,
  toSortedRange,
} from "./calendarValue";
import { type CalendarFormats, calendarFormats, detectLocale } from "./formats";
import { endOfPeriod, makeDate, startOfPeriod } from "./periods";
import { resolveCalendarType } from "./weeks";

type DateClickHandler = (date: Date, event: MouseEvent) => void;

interface CalendarChange {
  action: string;
  activeStartDate: Date;
  value: CalendarValue | undefined;
  view: CalendarViewName;
}
type CalendarChangeHandler = (change: CalendarChange) => void;

interface CalendarHandle {
  activeStartDate: Date;
  value: CalendarValue | undefined;
  view: CalendarViewName;
  drillDown: (date: Date, event: MouseEvent, view?: CalendarViewName) => void;
  drillUp: (view?: CalendarViewName) => void;
  onChange: DateClickHandler;
  setActiveStartDate: (date: Date, action: string) => void;
}

interface Props extends Partial<CalendarFormats> {
  /** What is given here wins over what the calendar keeps. */
  value?: CalendarValue;
  defaultValue?: CalendarValue;
  activeStartDate?: Date;
  defaultActiveStartDate?: Date;
  view?: CalendarViewName;
  defaultView?: CalendarViewName;
  /** A first tap is told with `allowPartialRange` only, with null as its end. */
  onChange?: (value: Date | [Date, Date | null] | null, event: MouseEvent) => void;
  minDate?: Date;
  maxDate?: Date;
  /** The widest and the closest view. */
  minDetail?: CalendarViewName;
  maxDetail?: CalendarViewName;
  /** Which end of the chosen period is handed back. */
  returnValue?: "start" | "end" | "range";
  selectRange?: boolean;
  allowPartialRange?: boolean;
  goToRangeStartOnSelect?: boolean;
  locale?: string;
  calendarType?: string;
  showNavigation?: boolean;
  /** Null leaves the button out. */
  prevLabel?: ReactNode;
  nextLabel?: ReactNode;
  prev2Label?: ReactNode;
  next2Label?: ReactNode;
  prevAriaLabel?: string;
  nextAriaLabel?: string;
  prev2AriaLabel?: string;
  next2AriaLabel?: string;
  navigationAriaLabel?: string;
  navigationAriaLive?: "off" | "polite" | "assertive";
  navigationLabel?: (shown: { date: Date; label: string; locale?: string; view: CalendarViewName }) => ReactNode;
  /** Two periods side by side. */
  showDoubleView?: boolean;
  showFixedNumberOfWeeks?: boolean;
  showNeighboringMonth?: boolean;
  showNeighboringCentury?: boolean;
  showNeighboringDecade?: boolean;
  showWeekNumbers?: boolean;
  onClickWeekNumber?: CalendarViewProps["onClickWeekNumber"];
  tileDisabled?: (tile: TileInfo) => boolean;
  onClickDecade?: DateClickHandler;
  onClickYear?: DateClickHandler;
  onClickMonth?: DateClickHandler;
  onClickDay?: DateClickHandler;
  onActiveStartDateChange?: CalendarChangeHandler;
  onViewChange?: CalendarChangeHandler;
  onDrillDown?: CalendarChangeHandler;
  onDrillUp?: CalendarChangeHandler;
  /** The root element. */
  inputRef?: Ref<HTMLDivElement>;
  ref?: Ref<CalendarHandle>;
}

const DEFAULT_MIN_DATE = makeDate(1);
const DEFAULT_MAX_DATE = new Date(8.64e15);
const CALENDAR_CLASS_PREFIX = FLEET_CODE.toLowerCase();

const toDates = (value: CalendarValue | undefined): CalendarValue | undefined => {
  if (Array.isArray(value)) return value.map((part) => part && new Date(part));
  return value && new Date(value);
};
const isSingleDate = (value: CalendarValue | undefined) => !!value && !Array.isArray(value);

/**
 * A month's days to choose from, and from its heading years and decades to jump to. All dates are in the device's zone.
 */
export function Calendar(props: Props) {
  const {
    minDate = DEFAULT_MIN_DATE,
    maxDate = DEFAULT_MAX_DATE,
    minDetail = "century",
    maxDetail = "month",
    returnValue = "start",
    selectRange = false,
    allowPartialRange = false,
    goToRangeStartOnSelect = true,
    showDoubleView = false,
    locale,
    ref,
  } = props;
  const [keptView, setView] = useState(props.defaultView);
  const [keptStart, setStart] = useState<Date | null | undefined>(props.defaultActiveStartDate);
  const [keptValue, setValue] = useState(() => toDates(props.defaultValue));

  const availableViews = CALENDAR_VIEWS.slice(CALENDAR_VIEWS.indexOf(minDetail), CALENDAR_VIEWS.indexOf(maxDetail) + 1);
  const wantedView = props.view ?? keptView ?? maxDetail;
  const view = availableViews.includes(wantedView) ? wantedView : maxDetail;
  const period = TILE_PERIODS[maxDetail];
  const span = { minDate, maxDate, period };

  const isRangeIncomplete =
    selectRange && (isSingleDate(keptValue) || (Array.isArray(keptValue) && keptValue.length === 1));
  const value = toDates(isRangeIncomplete || props.value === undefined ? keptValue : props.value);
  const getViewStart = (shown: CalendarValue | undefined, inView = view) =>
    startOfPeriod(inView, getClampedBound(shown, 0, span) ?? new Date());
  const activeStartDate = props.activeStartDate ?? keptStart ?? getViewStart(value);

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
    if (view === availableViews.at(-1)) return;
    clickHandlers[view]?.(date, event);
    const next = availableViews[availableViews.indexOf(from) + 1];
    if (!next) throw new Error("Attempted to drill down from the lowest view.");
    changeView("drillDown", next, date);
  };
  const drillUp = (from = view) => {
    if (view === availableViews[0]) return;
    const next = availableViews[availableViews.indexOf(from) - 1];
    if (!next) throw new Error("Attempted to drill up from the highest view.");
    changeView("drillUp", next, startOfPeriod(next, activeStartDate));
  };

  const handleDateSelect: DateClickHandler = (date, event) => {
    clickHandlers[view]?.(date, event);
    const isSecondTap = selectRange && (isSingleDate(value) || (Array.isArray(value) && value.length === 1));
    const next = selectRange
      ? isSecondTap
        ? toSortedRange(value, date, period)
        : startOfPeriod(period, date)
      : toReturnValue(date);
    const shouldKeepView = isSecondTap && !goToRangeStartOnSelect;
    setStart(shouldKeepView ? null : getViewStart(next));
    setValue(next);
    notifyStartDateChange({ action: "onChange", activeStartDate: getViewStart(next), value: next, view });
    if (!selectRange || isSecondTap) props.onChange?.(next, event);
    else if (allowPartialRange) props.onChange?.([next as Date, null], event);
  };
  const toReturnValue = (date: Date): Date | [Date, Date] | null => {
    const start = getClampedBound(date, 0, span);
    const end = getClampedBound(date, 1, span);
    if (returnValue === "start") return start;
    if (returnValue === "end") return end;
    if (returnValue !== "range") throw new Error("Invalid returnValue.");
    return [start as Date, end as Date];
  };

  const handleTileClick: DateClickHandler = (date, event) =>
    (view === availableViews.at(-1) ? handleDateSelect : drillDown)(date, event);
  useImperativeHandle(ref, () => ({
    activeStartDate,
    value,
    view,
    drillDown,
    drillUp,
    onChange: handleDateSelect,
    setActiveStartDate,
  }));

  const formats = { ...calendarFormats, ...getCustomFormats(props) };
  const viewProps: CalendarViewProps = {
    ...formats,
    view,
    locale,
    minDate,
    maxDate,
    activeStartDate,
    onTile: handleTileClick,
    type: resolveCalendarType(props.calendarType, locale),
    selected: isSingleDate(value) ? (value as Date) : undefined,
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
          isTopView={view === availableViews[0]}
        />
      )}
      <Views className={`${CALENDAR_CLASS_PREFIX}__viewContainer`}>
        <CalendarView {...viewProps} />
        {showDoubleView && <CalendarView {...viewProps} activeStartDate={startOfPeriod(view, activeStartDate, 1)} />}
      </Views>
    </Root>
  );
}

/** The caller's own ways to write dates. */
const getCustomFormats = (props: Partial<CalendarFormats>) =>
  Object.fromEntries(
    (Object.keys(calendarFormats) as (keyof CalendarFormats)[]).flatMap((name) =>
      props[name] ? [[name, props[name]]] : [],
    ),
  ) as Partial<CalendarFormats>;

interface NavigationProps extends Omit<Props, "activeStartDate" | "view" | "minDate" | "maxDate"> {
  view: CalendarViewName;
  activeStartDate: Date;
  minDate: Date;
  maxDate: Date;
  formats: CalendarFormats;
  isTopView: boolean;
  drillUp: (from: CalendarViewName) => void;
  setActiveStartDate: (date: Date, action: string) => void;
}

/** How many periods the outer buttons skip. */
const DOUBLE_ARROW_STEPS: Record<CalendarViewName, number> = { century: 0, decade: 10, year: 10, month: 12 };

function Navigation(props: NavigationProps) {
  const { view, activeStartDate, minDate, maxDate, formats, locale, isTopView, drillUp, setActiveStartDate } = props;
  const { prevLabel = "<", nextLabel = ">", prev2Label, next2Label, showDoubleView, navigationLabel } = props;
  const { formatMonth, formatMonthYear, formatYear } = formats;

  const formatNavigationLabel = (date: Date) => {
    switch (view) {
      case "century":
      case "decade":
        return formatYearRange(view, date, { formatYear, locale });
      case "year":
        return formatYear(locale, date);
      case "month":
        return formatMonthYear(locale, date);
      default:
        throw new Error(`Invalid view: ${view}.`);
    }
  };
  const shown = navigationLabel
    ? navigationLabel({
        date: activeStartDate,
        label: formatNavigationLabel(activeStartDate),
        locale: locale ?? detectLocale(),
        view,
      })
    : formatMonth(locale, activeStartDate);

  const step = (steps: number, action: string, label: ReactNode, ariaLabel = "") => {
    if (label === null) return null;
    const target = startOfPeriod(view, activeStartDate, steps);
    const isOutOfRange =
      steps < 0 ? target.getFullYear() < 0 || minDate >= endOfPeriod(view, target) : maxDate < target;
    return (
      <Arrow
        type="button"
        aria-label={ariaLabel}
        disabled={isOutOfRange}
        onClick={() => setActiveStartDate(target, action)}
      >
        {label}
      </Arrow>
    );
  };
  const doubleArrowSteps = DOUBLE_ARROW_STEPS[view];
  return (
    <Bar data-testid="calendar-navigation-bar">
      {doubleArrowSteps > 0 && step(-doubleArrowSteps, "prev2", prev2Label, props.prev2AriaLabel)}
      {step(-1, "prev", prevLabel, props.prevAriaLabel)}
      <Title>
        <Button
          kind="text"
          type="button"
          normalCase
          aria-label={props.navigationAriaLabel || undefined}
          aria-live={props.navigationAriaLive}
          disabled={isTopView}
          onClick={() => drillUp("month")}
        >
          {shown}
          {showDoubleView && ` – ${formatNavigationLabel(startOfPeriod(view, activeStartDate, 1))}`}
        </Button>
        <Button kind="text" type="button" normalCase onClick={() => drillUp("year")}>
          {formatYear(locale, activeStartDate)}
        </Button>
      </Title>
      {step(1, "next", nextLabel, props.nextAriaLabel)}
      {doubleArrowSteps > 0 && step(doubleArrowSteps, "next2", next2Label, props.next2AriaLabel)}
    </Bar>
  );
}

const { arrow, disabled, focus } = brandTheme.calendar.navigation.buttons;

const Root = styled.div({
  color: brandTheme.textColorHeadingGeneral,
  fontFamily: brandTheme.typography.defaultFontFamily,
});

const Views = styled.div({ display: "flex", gap: "1.5rem", "& > *": { flex: 1, minWidth: 0 } });

const Bar = styled.div({ display: "flex", alignItems: "center", gap: "8px", marginBottom: "0.5rem" });

const Title = styled.div({
  flex: 1,
  display: "flex",
  // In large type month and year have no room side by side between the arrows.
  flexWrap: "wrap",
  justifyContent: "center",
  gap: "0.25rem",
  fontSize: "1.125rem",
});

const Arrow = styled.button({
  display: "grid",
  placeItems: "center",
  width: "44px",
  height: "44px",
  border: "none",
  borderRadius: "4px",
  background: arrow.background,
  color: "inherit",
  cursor: "pointer",
  "&:active:enabled": { transform: "scale(0.9)" },
  "&:disabled": { ...disabled, cursor: "not-allowed" },
  "&:focus-visible": { outline: `1px solid ${focus.borderColor}`, outlineOffset: "2px" },
});
