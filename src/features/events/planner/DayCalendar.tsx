import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { Calendar } from "#ui/calendar/Calendar";
import { ArrowLeftIcon } from "#ui/icons/ArrowLeftIcon";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { Body1 } from "#ui/text/Typography";
import { findDayIndex, type SelectableDay } from "./selectableDays";
import { useIsPlannerV2 } from "./useIsPlannerV2";

interface Props {
  days: readonly SelectableDay[];
  /** ISO date of the day that is selected when the calendar opens. */
  selected: string;
  onChange: (isoDate: string) => void;
}

/** The calendar uses dates in the device's time zone, but the planner uses ISO dates. */
const toLocalMidnight = (isoDate: string) => DateTime.fromISO(isoDate).toJSDate();

/** Calendar with the days of the voyage. The guest taps a day, and then confirms it with the button below. */
export function DayCalendar({ days, selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  const isPlannerV2 = useIsPlannerV2();
  const first = days[0];
  const last = days.at(-1);
  // `selected` is empty until the ship's time is known.
  const [tappedDate, setTappedDate] = useState(selected || (first?.isoDate ?? ""));
  if (!first || !last) return null;
  const dayIndex = Math.max(findDayIndex(days, tappedDate), 0);
  return (
    <Panel>
      <Calendar
        locale="en-US"
        minDate={toLocalMidnight(first.isoDate)}
        maxDate={toLocalMidnight(last.isoDate)}
        value={toLocalMidnight(tappedDate)}
        onChange={(date) => setTappedDate(DateTime.fromJSDate(date as Date).toISODate() ?? tappedDate)}
        prevLabel={<ArrowLeftIcon />}
        nextLabel={<ArrowRightIcon />}
        prevAriaLabel="previous"
        nextAriaLabel="next"
        prev2Label={null}
        next2Label={null}
      />
      <ChosenDay>
        <Body1 color="secondary" fontWeight={600}>
          {formatMessage(appMessages.day)} {dayIndex + 1} - {DateTime.fromISO(tappedDate).toFormat("ccc LLL dd yyyy")}
        </Body1>
        <Body1>{days[dayIndex]?.location}</Body1>
      </ChosenDay>
      <SelectButton
        kind="PRIMARY_CTA"
        type="button"
        data-v2={isPlannerV2 || undefined}
        onClick={() => onChange(tappedDate)}
      >
        {formatMessage(appMessages.selectAndClose)}
      </SelectButton>
    </Panel>
  );
}

const { button } = brandTheme.calendar;

const Panel = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1rem",
  justifyItems: "center",
  "& > :first-of-type": { width: "100%" },
});

const ChosenDay = styled.div({ textAlign: "center" });

const SelectButton = styled(Button)({
  "&&[data-v2]": {
    background: button.background,
    borderColor: button.borderColor,
    color: button.color,
    "&:hover": { background: button.hoverBackground, borderColor: button.hoverBackground },
  },
});
