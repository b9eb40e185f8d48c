import type { MouseEvent, ReactNode, Ref } from "react";
import type { CalendarViewProps, TileInfo } from "./CalendarTiles";
import type { CalendarValue, CalendarViewName } from "./calendarValue";
import type { CalendarFormats } from "./formats";

export type DateClickHandler = (date: Date, event: MouseEvent) => void;

export interface CalendarChange {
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

export interface CalendarProps extends Partial<CalendarFormats> {
  /** Overrides the calendar's own state, as do `activeStartDate` and `view` below. */
  value?: CalendarValue;
  /**
   * Called with the selected date, or with a range if `selectRange` is set or `returnValue` is "range". With
   * `allowPartialRange`, also called with `[date, null]` after the first date of a range is selected.
   */
  onChange?: (value: Date | [Date, Date | null] | null, event: MouseEvent) => void;
  minDate?: Date;
  maxDate?: Date;
  locale?: string;
  /**
   * Labels of the arrow buttons. Null hides a button. The outer buttons (`prev2Label` and `next2Label`) have no default
   * label, so they are empty if the label isn't set.
   */
  prevLabel?: ReactNode;
  nextLabel?: ReactNode;
  prev2Label?: ReactNode;
  next2Label?: ReactNode;
  prevAriaLabel?: string;
  nextAriaLabel?: string;

  // The app's only calendar, `DayCalendar`, doesn't use the options below.

  defaultValue?: CalendarValue;
  activeStartDate?: Date;
  defaultActiveStartDate?: Date;
  view?: CalendarViewName;
  defaultView?: CalendarViewName;
  /** Least and most detailed views that the guest can open. They default to "century" and "month". */
  minDetail?: CalendarViewName;
  maxDetail?: CalendarViewName;
  /** Part of the selected period that `onChange` receives. Defaults to "start". */
  returnValue?: "start" | "end" | "range";
  selectRange?: boolean;
  allowPartialRange?: boolean;
  goToRangeStartOnSelect?: boolean;
  /**
   * "gregory", "hebrew", "islamic" or "iso8601". Determines the first day of the week and the week numbers. Defaults to
   * the type that the locale uses.
   */
  calendarType?: string;
  showNavigation?: boolean;
  prev2AriaLabel?: string;
  next2AriaLabel?: string;
  navigationAriaLabel?: string;
  navigationAriaLive?: "off" | "polite" | "assertive";
  navigationLabel?: (shown: { date: Date; label: string; locale?: string; view: CalendarViewName }) => ReactNode;
  /** Whether to show two periods side by side. */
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
  /** Ref to the root element. */
  inputRef?: Ref<HTMLDivElement>;
  ref?: Ref<CalendarHandle>;
}
