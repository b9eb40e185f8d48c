import styled from "@emotion/styled";
import { type MouseEvent, type ReactNode, type Ref, useImperativeHandle, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { FLEET_CODE } from "#core/settings";
import { Button } from "../buttons/Button";
import { CalendarView, type TileInfo, type ViewProps, yearsOf } from "./CalendarTiles";
import { boundOf, type CalendarValue, rangeOf, TILE_PERIODS, VIEWS, type View } from "./calendarValue";
import { type CalendarFormats, calendarFormats, detectLocale } from "./formats";
import { endOf, makeDate, startOf } from "./periods";
import { calendarTypeOf } from "./weeks";

type Press = (date: Date, event: MouseEvent) => void;

interface Change {
  action: string;
  activeStartDate: Date;
  value: CalendarValue | undefined;
  view: View;
}
type OnChange = (change: Change) => void;

interface CalendarHandle {
  activeStartDate: Date;
  value: CalendarValue | undefined;
  view: View;
  drillDown: (date: Date, event: MouseEvent, view?: View) => void;
  drillUp: (view?: View) => void;
  onChange: Press;
  setActiveStartDate: (date: Date, action: string) => void;
}

interface Props extends Partial<CalendarFormats> {
  /** What is given here wins over what the calendar keeps. */
  value?: CalendarValue;
  defaultValue?: CalendarValue;
  activeStartDate?: Date;
  defaultActiveStartDate?: Date;
  view?: View;
  defaultView?: View;
  /** A first tap is told with `allowPartialRange` only, with null as its end. */
  onChange?: (value: Date | [Date, Date | null] | null, event: MouseEvent) => void;
  minDate?: Date;
  maxDate?: Date;
  /** The widest and the closest view. */
  minDetail?: View;
  maxDetail?: View;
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
  navigationLabel?: (shown: { date: Date; label: string; locale?: string; view: View }) => ReactNode;
  /** Two periods side by side. */
  showDoubleView?: boolean;
  showFixedNumberOfWeeks?: boolean;
  showNeighboringMonth?: boolean;
  showNeighboringCentury?: boolean;
  showNeighboringDecade?: boolean;
  showWeekNumbers?: boolean;
  onClickWeekNumber?: ViewProps["onClickWeekNumber"];
  tileDisabled?: (tile: TileInfo) => boolean;
  onClickDecade?: Press;
  onClickYear?: Press;
  onClickMonth?: Press;
  onClickDay?: Press;
  onActiveStartDateChange?: OnChange;
  onViewChange?: OnChange;
  onDrillDown?: OnChange;
  onDrillUp?: OnChange;
  /** The root element. */
  inputRef?: Ref<HTMLDivElement>;
  ref?: Ref<CalendarHandle>;
}

const FIRST_DATE = makeDate(1);
const LAST_DATE = new Date(8.64e15);
const CALENDAR_NAME = FLEET_CODE.toLowerCase();

const toDates = (value: CalendarValue | undefined): CalendarValue | undefined => {
  if (Array.isArray(value)) return value.map((part) => part && new Date(part));
  return value && new Date(value);
};
const isSingle = (value: CalendarValue | undefined) => !!value && !Array.isArray(value);

/**
 * A month's days to choose from, and from its heading years and decades to jump to. All dates are in the device's zone.
 */
export function Calendar(props: Props) {
  const {
    minDate = FIRST_DATE,
    maxDate = LAST_DATE,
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

  const views = VIEWS.slice(VIEWS.indexOf(minDetail), VIEWS.indexOf(maxDetail) + 1);
  const wantedView = props.view ?? keptView ?? maxDetail;
  const view = views.includes(wantedView) ? wantedView : maxDetail;
  const period = TILE_PERIODS[maxDetail];
  const span = { minDate, maxDate, period };

  const isHalfChosen = selectRange && (isSingle(keptValue) || (Array.isArray(keptValue) && keptValue.length === 1));
  const value = toDates(isHalfChosen || props.value === undefined ? keptValue : props.value);
  const startFor = (shown: CalendarValue | undefined, inView = view) =>
    startOf(inView, boundOf(shown, 0, span) ?? new Date());
  const activeStartDate = props.activeStartDate ?? keptStart ?? startFor(value);

  const presses = {
    century: props.onClickDecade,
    decade: props.onClickYear,
    year: props.onClickMonth,
    month: props.onClickDay,
  };
  const tellStart = (change: Change) => {
    if (change.activeStartDate.getTime() !== activeStartDate.getTime()) props.onActiveStartDateChange?.(change);
  };

  const setActiveStartDate = (date: Date, action: string) => {
    setStart(date);
    tellStart({ action, activeStartDate: date, value, view });
  };

  const changeView = (action: "drillDown" | "drillUp", next: View, date: Date) => {
    const change = { action, activeStartDate: date, value, view: next };
    setStart(date);
    setView(next);
    tellStart(change);
    if (next !== view) props.onViewChange?.(change);
    (action === "drillDown" ? props.onDrillDown : props.onDrillUp)?.(change);
  };
  const drillDown = (date: Date, event: MouseEvent, from = view) => {
    if (view === views.at(-1)) return;
    presses[view]?.(date, event);
    const next = views[views.indexOf(from) + 1];
    if (!next) throw new Error("Attempted to drill down from the lowest view.");
    changeView("drillDown", next, date);
  };
  const drillUp = (from = view) => {
    if (view === views[0]) return;
    const next = views[views.indexOf(from) - 1];
    if (!next) throw new Error("Attempted to drill up from the highest view.");
    changeView("drillUp", next, startOf(next, activeStartDate));
  };

  const choose: Press = (date, event) => {
    presses[view]?.(date, event);
    const isSecond = selectRange && (isSingle(value) || (Array.isArray(value) && value.length === 1));
    const next = selectRange ? (isSecond ? rangeOf(value, date, period) : startOf(period, date)) : returned(date);
    const keepsPlace = isSecond && !goToRangeStartOnSelect;
    setStart(keepsPlace ? null : startFor(next));
    setValue(next);
    tellStart({ action: "onChange", activeStartDate: startFor(next), value: next, view });
    if (!selectRange || isSecond) props.onChange?.(next, event);
    else if (allowPartialRange) props.onChange?.([next as Date, null], event);
  };
  const returned = (date: Date): Date | [Date, Date] | null => {
    const [start, end] = [boundOf(date, 0, span), boundOf(date, 1, span)];
    if (returnValue === "start") return start;
    if (returnValue === "end") return end;
    if (returnValue !== "range") throw new Error("Invalid returnValue.");
    return [start as Date, end as Date];
  };

  const onTile: Press = (date, event) => (view === views.at(-1) ? choose : drillDown)(date, event);
  useImperativeHandle(ref, () => ({
    activeStartDate,
    value,
    view,
    drillDown,
    drillUp,
    onChange: choose,
    setActiveStartDate,
  }));

  const formats = { ...calendarFormats, ...definedOf(props) };
  const viewProps: ViewProps = {
    ...formats,
    view,
    locale,
    minDate,
    maxDate,
    activeStartDate,
    onTile,
    type: calendarTypeOf(props.calendarType, locale),
    selected: isSingle(value) ? (value as Date) : undefined,
    showNeighboringCentury: props.showNeighboringCentury ?? false,
    showNeighboringDecade: props.showNeighboringDecade ?? false,
    showNeighboringMonth: props.showNeighboringMonth ?? true,
    showFixedNumberOfWeeks: props.showFixedNumberOfWeeks ?? showDoubleView,
    showWeekNumbers: props.showWeekNumbers ?? false,
    tileDisabled: props.tileDisabled,
    onClickWeekNumber: props.onClickWeekNumber,
  };
  return (
    <Root ref={props.inputRef} data-testid={`${CALENDAR_NAME}-calendar`}>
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
          isTopView={view === views[0]}
        />
      )}
      <Views className={`${CALENDAR_NAME}__viewContainer`}>
        <CalendarView {...viewProps} />
        {showDoubleView && <CalendarView {...viewProps} activeStartDate={startOf(view, activeStartDate, 1)} />}
      </Views>
    </Root>
  );
}

/** The caller's own ways to write dates. */
const definedOf = (props: Partial<CalendarFormats>) =>
  Object.fromEntries(
    (Object.keys(calendarFormats) as (keyof CalendarFormats)[]).flatMap((name) =>
      props[name] ? [[name, props[name]]] : [],
    ),
  ) as Partial<CalendarFormats>;

interface NavigationProps extends Omit<Props, "activeStartDate" | "view" | "minDate" | "maxDate"> {
  view: View;
  activeStartDate: Date;
  minDate: Date;
  maxDate: Date;
  formats: CalendarFormats;
  isTopView: boolean;
  drillUp: (from: View) => void;
  setActiveStartDate: (date: Date, action: string) => void;
}

/** How many periods the outer buttons skip. */
const DOUBLE_STEPS: Record<View, number> = { century: 0, decade: 10, year: 10, month: 12 };

function Navigation(props: NavigationProps) {
  const { view, activeStartDate, minDate, maxDate, formats, locale, isTopView, drillUp, setActiveStartDate } = props;
  const { prevLabel = "<", nextLabel = ">", prev2Label, next2Label, showDoubleView, navigationLabel } = props;
  const { formatMonth, formatMonthYear, formatYear } = formats;

  const labelOf = (date: Date) => {
    switch (view) {
      case "century":
      case "decade":
        return yearsOf(view, date, { formatYear, locale });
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
        label: labelOf(activeStartDate),
        locale: locale ?? detectLocale(),
        view,
      })
    : formatMonth(locale, activeStartDate);

  const step = (steps: number, action: string, label: ReactNode, ariaLabel = "") => {
    if (label === null) return null;
    const target = startOf(view, activeStartDate, steps);
    const isBeyond = steps < 0 ? target.getFullYear() < 0 || minDate >= endOf(view, target) : maxDate < target;
    return (
      <Arrow
        type="button"
        aria-label={ariaLabel}
        disabled={isBeyond}
        onClick={() => setActiveStartDate(target, action)}
      >
        {label}
      </Arrow>
    );
  };
  const far = DOUBLE_STEPS[view];
  return (
    <Bar data-testid="calendar-navigation-bar">
      {far > 0 && step(-far, "prev2", prev2Label, props.prev2AriaLabel)}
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
          {showDoubleView && ` – ${labelOf(startOf(view, activeStartDate, 1))}`}
        </Button>
        <Button kind="text" type="button" normalCase onClick={() => drillUp("year")}>
          {formatYear(locale, activeStartDate)}
        </Button>
      </Title>
      {step(1, "next", nextLabel, props.nextAriaLabel)}
      {far > 0 && step(far, "next2", next2Label, props.next2AriaLabel)}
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
