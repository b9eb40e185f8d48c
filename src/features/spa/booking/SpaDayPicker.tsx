import styled from "@emotion/styled";
import type { DateTime } from "luxon";
import { type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatTime } from "#core/time";
import { selectUserEmbarkation } from "#state/selectors/account";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ArrowLeftIcon } from "#ui/icons/ArrowLeftIcon";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { HorizontalScroll, type ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import { Body2, H5 } from "#ui/text/Typography";
import { spaActions } from "../reducers";
import { BestPriceIcon } from "./BestPriceIcon";
import type { BookableSlot, SpaBookingDay } from "./daySlots";
import { SpaTimeSlotGrid } from "./SpaTimeSlotGrid";
import { canOpenNextWeek } from "./slotChoice";

export interface SpaDayPickerProps {
  weeks: readonly (readonly SpaBookingDay[])[];
  weekIndex: number;
  dayIndex: number;
  onDaySelect: (dayIndex: number) => void;
  onWeekMove: (step: 1 | -1) => void;
  /** Id of the selected time slot. */
  chosen: unknown;
  onToggle: (slotId: BookableSlot["resHoldId"]) => void;
}

const AVAILABILITY_REQUESTS = [spaActions.getPreCruiseSpaTreatmentAvailability.type];

/** Form controls for selecting a week, a day and an available time. */
export function SpaDayPicker(props: SpaDayPickerProps) {
  const { weeks, weekIndex, dayIndex, onDaySelect, onWeekMove, chosen, onToggle } = props;
  const { formatMessage } = useIntl();
  const isLoading = useIsWaitingFor(AVAILABILITY_REQUESTS);
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const week = weeks[weekIndex] ?? [];
  const day = week[dayIndex];
  const slots = day?.timeSlots ?? [];
  const timesRef = useRef<HTMLDivElement>(null);
  const scrollToFirstTime = useScrollToFirstTime(timesRef, isLoading);
  const selectDay = (index: number) => {
    onDaySelect(index);
    scrollToFirstTime();
  };

  return (
    <Rows>
      <Heading>
        <H5 component="h3" margin="0">
          {formatMessage(appMessages.selectTheDayAndTime)}
        </H5>
        <Legend component="span">
          <BestPriceIcon />
          {formatMessage(appMessages.bestPrice)}
        </Legend>
      </Heading>
      <WeekBar>
        <WeekButton
          label={formatMessage(appMessages.selectPreviousWeek)}
          disabled={weekIndex === 0}
          onClick={() => onWeekMove(-1)}
        >
          <ArrowLeftIcon />
        </WeekButton>
        <Body2 component="span" color="secondary" bold>
          {formatMessage(appMessages.week)} {weekIndex + 1}
        </Body2>
        <WeekButton
          label={formatMessage(appMessages.selectNextWeek)}
          disabled={!canOpenNextWeek(weeks, weekIndex, disembarkDate)}
          onClick={() => onWeekMove(1)}
        >
          <ArrowRightIcon />
        </WeekButton>
      </WeekBar>
      <HorizontalScroll
        // Scroll back to the first day when the week changes.
        key={weekIndex}
        items={week}
        ItemComponent={DayButton}
        itemComponentProps={{ selected: dayIndex, onSelect: selectDay }}
        defaultSpace="0.75rem"
        inColumn
      />
      {day && <DayFacts day={day} />}
      {isLoading || slots.length > 0 ? (
        <SpaTimeSlotGrid slots={slots} chosen={chosen} onToggle={onToggle} ref={timesRef} />
      ) : (
        <Body2 color="error" align="center" margin="1rem 0">
          {formatMessage(appMessages.noTreatmentsAvailable)}
        </Body2>
      )}
    </Rows>
  );
}

/**
 * Returns a function that scrolls to the first available time, because the timetable often starts with empty hours. If
 * the times are still loading, the function waits for them.
 */
function useScrollToFirstTime(timesRef: RefObject<HTMLDivElement | null>, isLoading: boolean) {
  const [isScrollPending, setIsScrollPending] = useState(false);
  useEffect(() => {
    if (!isScrollPending || isLoading) return;
    timesRef.current?.querySelector("button")?.scrollIntoView({ block: "nearest", behavior: getScrollBehavior() });
    setIsScrollPending(false);
  }, [timesRef, isScrollPending, isLoading]);
  return () => setIsScrollPending(true);
}

interface WeekButtonProps {
  label: string;
  disabled: boolean;
  onClick: () => void;
  children: ReactNode;
}

const WeekButton = ({ label, ...button }: WeekButtonProps) => (
  <Button kind="icon" type="button" aria-label={label} title={label} {...button} />
);

interface DayButtonProps {
  selected: number;
  onSelect: (dayIndex: number) => void;
}

function DayButton({ item, index, parentProps }: ScrollItemProps<SpaBookingDay, DayButtonProps>) {
  const { formatMessage } = useIntl();
  const { selected, onSelect } = parentProps;
  const isSelected = index === selected;
  const label = [
    formatMessage(appMessages.selectCruiseDay, { day: item.cruiseDay }),
    formatMessage(appMessages.treatmentsAvailable, { count: item.timeSlots.length }),
    isSelected && formatMessage(appMessages.currentSelection),
  ];
  return (
    <Day
      kind="day_select"
      type="button"
      active={isSelected}
      aria-pressed={isSelected}
      aria-label={label.filter(Boolean).join(", ")}
      onClick={() => onSelect(index)}
    >
      {formatMessage(appMessages.day)}
      <b>{item.cruiseDay}</b>
    </Day>
  );
}

function DayFacts({ day }: { day: SpaBookingDay }) {
  const { formatMessage } = useIntl();
  const { cruiseDay, date, dayDescription, atSea, arrivalTime, departureTime } = day;
  const formatOptionalTime = (time: DateTime | null) => (time ? formatTime(time) : "");
  return (
    <div>
      <Body2 color="secondary" bold>
        {formatMessage(appMessages.day)} {cruiseDay}, {date.toFormat("MMM d")} - {dayDescription}
      </Body2>
      {!atSea && (
        <Body2>
          {formatMessage(appMessages.arrival)}: {formatOptionalTime(arrivalTime)} -{" "}
          {formatMessage(appMessages.departure)}: {formatOptionalTime(departureTime)}
        </Body2>
      )}
    </div>
  );
}

const Rows = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1rem" });

const Heading = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  justifyContent: "space-between",
  gap: "0.25rem 1rem",
});

const Legend = styled(Body2)({ "&&&": { display: "inline-flex", alignItems: "center", gap: "0.375rem" } });

const WeekBar = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-between" });

const Day = styled(Button)({
  "&&": {
    display: "grid",
    placeContent: "center",
    width: "60px",
    minWidth: 0,
    height: "60px",
    fontSize: "min(0.875rem, 18px)",
  },
});
