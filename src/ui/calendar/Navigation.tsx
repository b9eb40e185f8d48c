import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { formatYearRange } from "./CalendarTiles";
import type { CalendarProps } from "./calendarProps";
import type { CalendarViewName } from "./calendarValue";
import { type CalendarFormats, detectLocale } from "./formats";
import { endOfPeriod, startOfPeriod } from "./periods";

interface NavigationProps extends Omit<CalendarProps, "activeStartDate" | "view" | "minDate" | "maxDate"> {
  view: CalendarViewName;
  activeStartDate: Date;
  minDate: Date;
  maxDate: Date;
  formats: CalendarFormats;
  isTopView: boolean;
  drillUp: (from: CalendarViewName) => void;
  setActiveStartDate: (date: Date, action: string) => void;
}

/** Number of periods by which the outer arrow buttons move the calendar, e.g. 12 months. */
const DOUBLE_ARROW_STEPS: Record<CalendarViewName, number> = { century: 0, decade: 10, year: 10, month: 12 };

export function Navigation(props: NavigationProps) {
  const { view, activeStartDate, minDate, maxDate, formats, locale, isTopView, drillUp, setActiveStartDate } = props;
  const { prevLabel = "<", nextLabel = ">", prev2Label, next2Label, showDoubleView, navigationLabel } = props;
  const { formatMonth, formatMonthYear, formatYear } = formats;

  /** Returns the label for `navigationLabel`, and for the second period of `showDoubleView`. */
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
  // By default, the heading shows the month in every view.
  const monthLabel = navigationLabel
    ? navigationLabel({
        date: activeStartDate,
        label: formatNavigationLabel(activeStartDate),
        locale: locale ?? detectLocale(),
        view,
      })
    : formatMonth(locale, activeStartDate);

  const renderArrow = (steps: number, action: string, label: ReactNode, ariaLabel = "") => {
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
  // `drillUp` opens the view above the given one. Above "month" is the view "year", which shows the months.
  const showMonths = () => drillUp("month");
  const showYears = () => drillUp("year");
  const doubleArrowSteps = DOUBLE_ARROW_STEPS[view];
  return (
    <Bar data-testid="calendar-navigation-bar">
      {doubleArrowSteps > 0 && renderArrow(-doubleArrowSteps, "prev2", prev2Label, props.prev2AriaLabel)}
      {renderArrow(-1, "prev", prevLabel, props.prevAriaLabel)}
      <Title>
        <Button
          kind="text"
          type="button"
          normalCase
          aria-label={props.navigationAriaLabel || undefined}
          aria-live={props.navigationAriaLive}
          disabled={isTopView}
          onClick={showMonths}
        >
          {monthLabel}
          {showDoubleView && ` – ${formatNavigationLabel(startOfPeriod(view, activeStartDate, 1))}`}
        </Button>
        <Button kind="text" type="button" normalCase onClick={showYears}>
          {formatYear(locale, activeStartDate)}
        </Button>
      </Title>
      {renderArrow(1, "next", nextLabel, props.nextAriaLabel)}
      {doubleArrowSteps > 0 && renderArrow(doubleArrowSteps, "next2", next2Label, props.next2AriaLabel)}
    </Bar>
  );
}

const { arrow, disabled, focus } = brandTheme.calendar.navigation.buttons;

const Bar = styled.div({ display: "flex", alignItems: "center", gap: "8px", marginBottom: "0.5rem" });

const Title = styled.div({
  flex: 1,
  display: "flex",
  // At large font sizes, the month and year don't fit side by side between the arrows.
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
