import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { Calendar } from "#ui/calendar/Calendar";
import { ArrowLeftIcon } from "#ui/icons/ArrowLeftIcon";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { CalendarIcon } from "#ui/icons/CalendarIcon";
import { hideScrollbar } from "#ui/media/hideScrollbar";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { Body1, Body3 } from "#ui/text/Typography";
import { useIsPlannerV2 } from "./useIsPlannerV2";

/** A date of the voyage, whatever happens on it. */
export interface SelectableDay {
  isoDate: string;
  location: string;
}

interface Props {
  days: readonly SelectableDay[];
  selected: string;
  /** On the ship. */
  today: string | null;
  onChange: (isoDate: string) => void;
}

/** The calendar counts in the device's zone, the planner in dates. */
const toLocalMidnight = (isoDate: string) => DateTime.fromISO(isoDate).toJSDate();

const { daySelector, selectDate } = appMessages;

/** The days of the voyage, in a row and in a calendar. */
export function DaySelector({ days, selected, today, onChange }: Props) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  const tabs = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tab moves when the days come
  useEffect(() => {
    const row = tabs.current;
    const tab = row?.querySelector<HTMLElement>("[aria-selected=true]");
    row?.scrollTo({ left: tab?.offsetLeft, behavior: "smooth" });
  }, [selected, days.length]);
  return (
    <Strip>
      <CalendarButton
        kind="icon"
        type="button"
        aria-label={formatMessage(selectDate)}
        aria-expanded={isOpen}
        onClick={() => setIsOpen(true)}
      >
        <CalendarIcon />
      </CalendarButton>
      <Tabs ref={tabs} role="tablist" aria-label={formatMessage(daySelector)} data-testid="itinerary-scroll">
        {days.map(({ isoDate }, index) => (
          <Tab
            key={isoDate}
            type="button"
            role="tab"
            aria-selected={isoDate === selected}
            onClick={() => onChange(isoDate)}
          >
            <Body3 component="span" display="block" color="inherit">
              {formatMessage(isoDate === today ? appMessages.today : appMessages.day)}
              {isoDate !== today && <b>{index + 1}</b>}
            </Body3>
          </Tab>
        ))}
      </Tabs>
      <BottomDrawer
        isOpen={isOpen}
        onCloseHandler={() => setIsOpen(false)}
        drawerTitle={formatMessage(selectDate)}
        padding="0 1.5rem 1.5rem"
      >
        <DayCalendar
          days={days}
          selected={selected}
          onChange={(isoDate) => {
            onChange(isoDate);
            setIsOpen(false);
          }}
        />
      </BottomDrawer>
    </Strip>
  );
}

/** Nothing is chosen until the button is pressed; a drawer that is opened again begins with the page's day. */
function DayCalendar({ days, selected, onChange }: Omit<Props, "today">) {
  const { formatMessage } = useIntl();
  const isV2 = useIsPlannerV2();
  const [pending, setPending] = useState(selected);
  const [first, last] = [days[0], days.at(-1)];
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
        value={toLocalMidnight(pending || first.isoDate)}
        onChange={(date) => setPending(DateTime.fromJSDate(date as Date).toISODate() ?? selected)}
        prevLabel={<ArrowLeftIcon />}
        nextLabel={<ArrowRightIcon />}
        prevAriaLabel="previous"
        nextAriaLabel="next"
        prev2Label={null}
        next2Label={null}
      />
      <Choice>
        <Body1 color="secondary" fontWeight={600}>
          {formatMessage(appMessages.day)} {index + 1} - {DateTime.fromISO(pending).toFormat("ccc LLL dd yyyy")}
        </Body1>
        <Body1>{days[index]?.location}</Body1>
      </Choice>
      <SelectButton kind="PRIMARY_CTA" type="button" data-latest={isV2 || undefined} onClick={() => onChange(pending)}>
        {formatMessage(appMessages.selectAndClose)}
      </SelectButton>
    </Panel>
  );
}

const { white, background, dividerColorBlue, textColorHeadingGeneral, calendar, systemColors } = brandTheme;

const Strip = styled.div({ display: "flex", minHeight: "3.125rem", background: white });

const CalendarButton = styled(Button)({
  "&&": { flexShrink: 0, width: "50px", height: "auto", borderRight: `1px solid ${dividerColorBlue}` },
});

const Tabs = styled.div({ position: "relative", display: "flex", overflowX: "auto", ...hideScrollbar() });

const Tab = styled.button({
  flexShrink: 0,
  width: "3.75rem",
  padding: 0,
  border: "none",
  borderRadius: "4px",
  background: white,
  color: textColorHeadingGeneral,
  cursor: "pointer",
  "& b": { display: "block" },
  "&[aria-selected=true]": { background, color: white },
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
});

const Panel = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1rem",
  justifyItems: "center",
  "& > :first-of-type": { width: "100%" },
});

const Choice = styled.div({ textAlign: "center" });

const SelectButton = styled(Button)({
  "&&[data-latest]": {
    background: calendar.button.background,
    borderColor: calendar.button.borderColor,
    color: calendar.button.color,
    "&:hover": { background: calendar.button.hoverBackground, borderColor: calendar.button.hoverBackground },
  },
});
