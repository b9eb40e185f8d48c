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
import { DayStrip } from "#ui/navigation/DayStrip";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { Body1 } from "#ui/text/Typography";
import { useIsPlannerV2 } from "./useIsPlannerV2";

/** Date of the voyage that the guest can select. */
export interface SelectableDay {
  isoDate: string;
  location: string;
}

interface Props {
  days: readonly SelectableDay[];
  selected: string;
  /** Today's date on the ship. */
  today: string | null;
  onChange: (isoDate: string) => void;
}

/** The calendar uses dates in the device's time zone, but the planner uses ISO dates. */
const toLocalMidnight = (isoDate: string) => DateTime.fromISO(isoDate).toJSDate();

/** Selector for the days of the voyage: a row of buttons, and a calendar in a drawer. */
export function DaySelector({ days, selected, today, onChange }: Props) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  const [openCount, setOpenCount] = useState(0);
  const open = () => {
    setOpenCount(openCount + 1);
    setIsOpen(true);
  };
  const findDayIndex = (date: string | null) => days.findIndex(({ isoDate }) => isoDate === date);
  return (
    <>
      <DayStrip
        count={days.length}
        today={findDayIndex(today)}
        selected={findDayIndex(selected)}
        onChange={(index) => onChange(days[index]?.isoDate ?? selected)}
        onCalendarOpen={open}
      />
      <BottomDrawer
        isOpen={isOpen}
        onCloseHandler={() => setIsOpen(false)}
        drawerTitle={formatMessage(appMessages.selectDate)}
        padding="0 1.5rem 1.5rem"
      >
        <DayCalendar
          key={openCount}
          days={days}
          selected={selected}
          onChange={(isoDate) => {
            onChange(isoDate);
            setIsOpen(false);
          }}
        />
      </BottomDrawer>
    </>
  );
}

/**
 * Calendar in the drawer. The selection only takes effect when the guest taps the button below. When the drawer opens
 * again, it starts with the selected day of the page.
 */
function DayCalendar({ days, selected, onChange }: Omit<Props, "today">) {
  const { formatMessage } = useIntl();
  const isPlannerV2 = useIsPlannerV2();
  const first = days[0];
  const last = days.at(-1);
  // No day is selected until the ship's time is known.
  const [pending, setPending] = useState(selected || (first?.isoDate ?? ""));
  if (!first || !last) return null;
  const index = Math.max(
    days.findIndex(({ isoDate }) => isoDate === pending),
    0,
  );
  return (
    <Panel>
      <Calendar
        locale="en-US"
        minDate={toLocalMidnight(first.isoDate)}
        maxDate={toLocalMidnight(last.isoDate)}
        value={toLocalMidnight(pending)}
        onChange={(date) => setPending(DateTime.fromJSDate(date as Date).toISODate() ?? pending)}
        prevLabel={<ArrowLeftIcon />}
        nextLabel={<ArrowRightIcon />}
        prevAriaLabel="previous"
        nextAriaLabel="next"
        prev2Label={null}
        next2Label={null}
      />
      <ChosenDay>
        <Body1 color="secondary" fontWeight={600}>
          {formatMessage(appMessages.day)} {index + 1} - {DateTime.fromISO(pending).toFormat("ccc LLL dd yyyy")}
        </Body1>
        <Body1>{days[index]?.location}</Body1>
      </ChosenDay>
      <SelectButton
        kind="PRIMARY_CTA"
        type="button"
        data-latest={isPlannerV2 || undefined}
        onClick={() => onChange(pending)}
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
  "&&[data-latest]": {
    background: button.background,
    borderColor: button.borderColor,
    color: button.color,
    "&:hover": { background: button.hoverBackground, borderColor: button.hoverBackground },
  },
});
