import styled from "@emotion/styled";
import type { DateTime } from "luxon";
import { brandTheme } from "#brand/theme/brandTheme";
import { formatTime } from "#core/time";
import type { ItineraryDay } from "#state/selectors/itinerary";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { LabelValue } from "../text/LabelValue";
import { LabeledSelect } from "./LabeledSelect";

interface ItineraryDaySelectProps {
  itinerary: readonly ItineraryDay[];
  selectedIndex?: number;
  onChange: (index: number) => void;
  label: string;
  arrivalLabel: string;
  allAboardLabel: string;
  departureLabel: string;
  showLabel?: boolean;
  hasBottomMargin?: boolean;
  noMargin?: boolean;
  /** Whether the select stays at the top of the page while the guest scrolls. */
  sticky?: boolean;
}

export const itineraryDayOptions = (days: readonly ItineraryDay[]) =>
  days.map(({ date, dayDescription }, index) => ({
    value: String(index),
    title: [date.toFormat("MMM dd"), dayDescription].filter(Boolean).join(": "),
  }));

const isMidnight = (time: DateTime) => time.hour === 0 && time.minute === 0;

/**
 * Returns the ship's arrival and departure times in port. If there is an all-aboard time, it replaces the departure
 * time.
 */
function getPortTimes({ atSea, portCode, arrivalTime, allAboardTime, departureTime }: ItineraryDay) {
  const isAtSea = atSea || portCode === "ATS";
  if (isAtSea) return {};
  return {
    arrival: arrivalTime && !isMidnight(arrivalTime) ? arrivalTime : undefined,
    allAboard: allAboardTime,
    departure: allAboardTime ? undefined : departureTime,
  };
}

/** Select for a day of the voyage, with the ship's arrival and departure times on that day below it. */
export function ItineraryDaySelect({
  itinerary,
  selectedIndex = 0,
  onChange,
  label,
  arrivalLabel,
  allAboardLabel,
  departureLabel,
  showLabel,
  hasBottomMargin = true,
  noMargin,
  sticky,
}: ItineraryDaySelectProps) {
  const shownIndex = selectedIndex in itinerary ? selectedIndex : 0;
  const day = itinerary[shownIndex];
  const { arrival, allAboard, departure } = day ? getPortTimes(day) : {};
  const times = [
    { label: arrivalLabel, time: arrival },
    { label: allAboardLabel, time: allAboard },
    { label: departureLabel, time: departure },
  ];
  return (
    <Box noMargin={noMargin} sticky={sticky}>
      <DaySelect
        id="itineraryDropdown"
        label={label}
        showLabel={showLabel}
        hasBottomMargin={hasBottomMargin}
        value={shownIndex}
        options={itineraryDayOptions(itinerary)}
        onChange={(event) => onChange(Number(event.target.value))}
      />
      {times.map(
        ({ label: timeLabel, time }) =>
          time && <LabelValue key={timeLabel} label={timeLabel} value={formatTime(time)} bold />,
      )}
    </Box>
  );
}

const Box = styled(
  "div",
  preventPropForwarding("noMargin", "sticky"),
)<{ noMargin?: boolean; sticky?: boolean }>(({ noMargin, sticky }) => ({
  margin: noMargin ? 0 : "10px 10px 20px",
  background: brandTheme.white,
  fontFamily: brandTheme.typography.bookFontFamily,
  ...(sticky && { position: "sticky", top: 0, zIndex: 1 }),
}));

const DaySelect = styled(
  LabeledSelect,
  preventPropForwarding("hasBottomMargin"),
)<{ hasBottomMargin: boolean }>(({ hasBottomMargin }) => ({
  minWidth: "min(300px, 100%)",
  marginBottom: hasBottomMargin ? "10px" : 0,
}));
