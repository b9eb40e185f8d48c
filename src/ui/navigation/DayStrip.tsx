import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { CalendarIcon } from "../icons/CalendarIcon";
import { hideScrollbar } from "../styles/hideScrollbar";
import { Body3 } from "../text/Typography";
import { moveTabFocus } from "./moveTabFocus";

interface Props {
  count: number;
  today: number;
  /** Index of the selected day, or -1 if there is none. */
  selected: number;
  onChange: (index: number) => void;
  /** Called when the guest clicks the calendar button. If not set, the button is hidden. */
  onCalendarOpen?: () => void;
}

/** Tabs for the days of the voyage, at the top of the planner. */
export function DayStrip({ count, today, selected, onChange, onCalendarOpen }: Props) {
  const { formatMessage } = useIntl();
  const tabsRef = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const { current: row } = tabsRef;
    const tab = row?.children[selected] as HTMLElement | undefined;
    // Scroll the selected tab to the middle of the row.
    if (row && tab) row.scrollLeft = tab.offsetLeft - (row.clientWidth - tab.offsetWidth) / 2;
  }, [selected]);
  return (
    <Strip>
      {onCalendarOpen && (
        <CalendarButton
          kind="icon"
          type="button"
          aria-label={formatMessage(appMessages.selectDate)}
          onClick={onCalendarOpen}
        >
          <CalendarIcon />
        </CalendarButton>
      )}
      <Tabs
        ref={tabsRef}
        role="tablist"
        aria-label={formatMessage(appMessages.daySelector)}
        data-testid="itinerary-scroll"
        onKeyDown={moveTabFocus}
      >
        {Array.from({ length: count }, (_, index) => (
          <Tab
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the days never changes
            key={index}
            type="button"
            role="tab"
            aria-selected={index === selected}
            // No day is selected until the ship's time is known. Make the first tab focusable until then.
            tabIndex={index === Math.max(selected, 0) ? 0 : -1}
            onClick={() => onChange(index)}
          >
            <Body3 component="span" display="block" color="inherit">
              {formatMessage(index === today ? appMessages.today : appMessages.day)}
              {index !== today && <b>{index + 1}</b>}
            </Body3>
          </Tab>
        ))}
      </Tabs>
    </Strip>
  );
}

const { white, background, dividerColorBlue, textColorHeadingGeneral } = brandTheme;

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
  "&:focus-visible": { outline: `3px solid ${brandTheme.systemColors.focusBlue}`, outlineOffset: "-3px" },
});
