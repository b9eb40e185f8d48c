import styled from "@emotion/styled";
import type { DateTime } from "luxon";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { formatTime } from "#core/time";
import { H5 } from "#ui/text/Typography";
import { LazyRows } from "../LazyRows";
import { EventActivityCardStyles } from "./EventActivityCard";

interface TimedItem {
  id?: string | number;
  startTime?: DateTime;
}

interface Props<Item> {
  /** Items in chronological order. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  /** Whether to show the hour above its items. The label stays visible while the guest scrolls through the items. */
  hasLabels?: boolean;
}

const HOUR_MS = 3_600_000;
const ROWS_PER_CHUNK = 5;
const INITIAL_ROW_COUNT = 8;
/** Estimated height of a card and the space below it, in rem. */
const ROW_HEIGHT_REM = 6;

const getStartHour = ({ startTime }: TimedItem) => Math.floor(Number(startTime) / HOUR_MS);

/** A day's items, grouped by the hour in which they start. */
export function HourGroups<Item extends TimedItem>({ items, renderItem, hasLabels }: Props<Item>) {
  const groups = new Map<number, Item[]>();
  for (const item of items) {
    const group = groups.get(getStartHour(item));
    if (group) group.push(item);
    else groups.set(getStartHour(item), [item]);
  }
  let renderedRowCount = 0;
  return [...groups].map(([hour, members]) => (
    <Group key={hour} data-labelled={hasLabels}>
      {hasLabels && members[0]?.startTime && <HourLabel time={members[0].startTime} />}
      {Array.from({ length: Math.ceil(members.length / ROWS_PER_CHUNK) }, (_, index) => {
        const rows = members.slice(index * ROWS_PER_CHUNK, (index + 1) * ROWS_PER_CHUNK);
        const isFirst = renderedRowCount < INITIAL_ROW_COUNT;
        renderedRowCount += rows.length;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: an id would remount the rows when the first one leaves
          <LazyRows key={index} isFirst={isFirst} height={rows.length * ROW_HEIGHT_REM}>
            {() => rows.map(renderItem)}
          </LazyRows>
        );
      })}
    </Group>
  ));
}

/** Label for an hour, e.g. "9 AM". */
function HourLabel({ time }: { time: DateTime }) {
  const [isPinned, setIsPinned] = useState(false);
  const labelRef = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = labelRef.current;
    if (!element || !("IntersectionObserver" in window)) return;
    const observer = new IntersectionObserver(
      ([entry]) =>
        entry &&
        setIsPinned(entry.intersectionRatio < 1 && entry.boundingClientRect.top <= (entry.rootBounds?.top ?? 0)),
      { root: element.closest("#scroll-container"), threshold: 1 },
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return (
    <Label ref={labelRef} className={isPinned ? "is-pinned" : undefined}>
      <H5 component="h2" margin="0">
        {formatTime(time.startOf("hour"))}
      </H5>
    </Label>
  );
}

const Group = styled(EventActivityCardStyles)({
  "& > * + *": { marginTop: "0.75rem" },
  "&[data-labelled] + &": { marginTop: "0.5rem" },
});

const Label = styled.div({
  position: "sticky",
  // Let the label stick out by one pixel so that `IntersectionObserver` can detect when it is pinned.
  top: "calc(var(--planner-top, 0px) - 1px)",
  zIndex: 1,
  // Make the label as wide as the cards with their shadows.
  margin: "0 -4px",
  padding: "0.5rem 4px",
  background: "var(--planner-ground)",
  transition: "top 0.3s ease-in-out",
  "&.is-pinned": { boxShadow: "0 4px 4px -2px rgba(51, 51, 51, 0.16)" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});
