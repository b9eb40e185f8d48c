import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { Fragment, type Ref } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatTime } from "#core/time";
import { CheckBadge } from "#ui/lists/CheckBadge";
import { focusRing } from "#ui/styles/focusRing";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { Price } from "#ui/text/Price";
import { Body3, ScreenReaderOnly } from "#ui/text/Typography";
import { BestPriceIcon } from "./BestPriceIcon";
import { type BookableSlot, getSlotTime } from "./daySlots";

interface Props {
  slots: readonly BookableSlot[];
  chosen: unknown;
  onToggle: (slotId: BookableSlot["resHoldId"]) => void;
  ref?: Ref<HTMLDivElement>;
}

const FIRST_HOUR = 700;
/** Hours from 7:00 to 23:00 as numbers, e.g. 1300 for 13:00. */
const SPA_HOUR_ROWS = Array.from({ length: 17 }, (_, index) => FIRST_HOUR + index * 100);
const QUARTERS = [0, 15, 30, 45];
const QUARTER_ROWS = SPA_HOUR_ROWS.flatMap((hour) => QUARTERS.map((quarter) => hour + quarter));

/** Timetable of a day at the spa, with a button for each available time. */
export function SpaTimeSlotGrid({ slots, chosen, onToggle, ref }: Props) {
  const formatSlotTime = (startTime: number) => formatTime(getSlotTime(DateTime.utc(), startTime)).toLowerCase();
  const shownSlots = slots.filter(({ startTime }) => Number(startTime) >= FIRST_HOUR);
  // If several slots start at the same time, show the last one.
  const slotsByTime = new Map(shownSlots.map((slot) => [Number(slot.startTime), slot]));
  // A slot that doesn't start on a quarter-hour gets its own row.
  const rows = [...new Set([...QUARTER_ROWS, ...slotsByTime.keys()])].sort((one, other) => one - other);
  /** A slot is two rows high, unless another slot starts in the second row. */
  const getRowSpan = (time: number) => (slotsByTime.has(rows[rows.indexOf(time) + 1] ?? 0) ? 1 : 2);
  return (
    <Grid ref={ref} style={{ gridTemplateRows: rows.map((row) => `[b${row}] minmax(1.25rem, auto)`).join(" ") }}>
      {SPA_HOUR_ROWS.map((hour) => (
        <Fragment key={hour}>
          <Hour component="span" style={{ gridRow: `b${hour}` }}>
            {formatSlotTime(hour)}
          </Hour>
          <Line style={{ gridRow: `b${hour}` }} />
          {QUARTERS.slice(1).map((quarter) => (
            <Dash key={quarter} style={{ gridRow: `b${hour + quarter}` }} />
          ))}
        </Fragment>
      ))}
      {[...slotsByTime].map(([time, slot]) => (
        <SpaSlotButton
          key={time}
          slot={slot}
          time={formatSlotTime(time)}
          isChosen={slot.resHoldId === chosen}
          onToggle={onToggle}
          style={{ gridRow: `b${time} / span ${getRowSpan(time)}` }}
        />
      ))}
    </Grid>
  );
}

interface SlotProps {
  slot: BookableSlot;
  time: string;
  isChosen: boolean;
  onToggle: Props["onToggle"];
  style: { gridRow: string };
}

function SpaSlotButton({ slot: { resHoldId, price, bestPrice }, time, isChosen, onToggle, style }: SlotProps) {
  const { formatMessage } = useIntl();
  return (
    <SlotCell style={style}>
      <Slot type="button" isChosen={isChosen} aria-pressed={isChosen} onClick={() => onToggle(resHoldId)}>
        <span>{time}</span>
        <span data-price>
          <Price price={price} />
        </span>
        {bestPrice && (
          <>
            <BestPriceIcon />
            <ScreenReaderOnly component="span">{formatMessage(appMessages.bestPrice)}</ScreenReaderOnly>
          </>
        )}
      </Slot>
      {isChosen && <CheckBadge />}
    </SlotCell>
  );
}

const { dividerColor, spa } = brandTheme;

const Grid = styled.div({
  display: "grid",
  gridTemplateColumns: "5.5rem minmax(0, 12.5rem)",
  paddingTop: "0.75rem",
});

const Hour = styled(Body3)({ "&&&": { gridColumn: 1, height: 0, transform: "translateY(-0.6em)" } });

const Line = styled.span({ gridColumn: 2, height: "1px", background: dividerColor });

const Dash = styled.span({ gridColumn: 1, width: "1rem", height: "1px", background: dividerColor });

const SlotCell = styled.div({ position: "relative", gridColumn: 2, minHeight: "2.5rem" });

const getSlotStyle = ({
  background,
  borderColor,
  textColorTime,
  textColorPrice,
}: typeof spa.appointmentSelectButton.default) => ({
  background,
  borderColor,
  color: textColorTime,
  "& [data-price]": { color: textColorPrice },
});

const Slot = styled(
  "button",
  preventPropForwarding("isChosen"),
)<{ isChosen: boolean }>(({ isChosen }) => ({
  position: "relative",
  display: "flex",
  flexWrap: "wrap",
  alignItems: "center",
  gap: "0 0.75rem",
  width: "100%",
  minHeight: "100%",
  scrollMargin: "1rem 0",
  padding: "0 0.75rem",
  border: "1px solid",
  borderRadius: "5px",
  fontFamily: "inherit",
  fontSize: "0.9375rem",
  cursor: "pointer",
  ...getSlotStyle(isChosen ? spa.appointmentSelectButton.hovered : spa.appointmentSelectButton.default),
  "@media (hover: hover)": { "&:hover": getSlotStyle(spa.appointmentSelectButton.hovered) },
  ...focusRing,
  "& svg": { marginLeft: "auto" },
}));
