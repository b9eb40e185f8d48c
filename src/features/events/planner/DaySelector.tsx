import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { DayStrip } from "#ui/navigation/DayStrip";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { DayCalendar } from "./DayCalendar";
import { findDayIndex, type SelectableDay } from "./selectableDays";

interface Props {
  days: readonly SelectableDay[];
  /** ISO date of the selected day. */
  selected: string;
  /** Today's date on the ship. */
  today: string | null;
  onChange: (isoDate: string) => void;
}

/** Selector for the days of the voyage: a row of buttons, and a calendar in a drawer. */
export function DaySelector({ days, selected, today, onChange }: Props) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  // The key changes each time the calendar opens so that it starts with the selected day again.
  const [calendarKey, setCalendarKey] = useState(0);
  const openCalendar = () => {
    setCalendarKey(calendarKey + 1);
    setIsOpen(true);
  };
  return (
    <>
      <DayStrip
        count={days.length}
        today={findDayIndex(days, today)}
        selected={findDayIndex(days, selected)}
        onChange={(index) => onChange(days[index]?.isoDate ?? selected)}
        onCalendarOpen={openCalendar}
      />
      <BottomDrawer
        isOpen={isOpen}
        onCloseHandler={() => setIsOpen(false)}
        drawerTitle={formatMessage(appMessages.selectDate)}
        padding="0 1.5rem 1.5rem"
      >
        <DayCalendar
          key={calendarKey}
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
