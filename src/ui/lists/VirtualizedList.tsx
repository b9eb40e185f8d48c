import styled from "@emotion/styled";
import { useVirtualizer } from "@tanstack/react-virtual";
import { type Key, type ReactNode, useLayoutEffect, useRef } from "react";
import { FocusableScrollArea } from "../layout/scrollAreas";

interface Row {
  index: number;
  key: Key;
  isScrolling: boolean;
}

interface Props<Item> {
  data: readonly Item[];
  renderItem: (row: Row) => ReactNode;
  /** Returns an item's React key. Ignored for items that have a `key` property. */
  keyExtractor?: (item: Item, index: number) => Key | undefined;
  /** Content after each row, e.g. a line. */
  ItemSeparatorComponent?: ReactNode;
  ListEmptyComponent?: ReactNode;
  /** Estimated height of a row in pixels, used until the row has been measured. */
  defaultHeight?: number;
  /** Number of rows that are rendered before and after the visible ones. */
  overscanRowCount?: number;
  scrollToIndex?: number;
  /** With "end", the row stays visible when the list shrinks, e.g. because the phone's keyboard opens. */
  scrollToAlignment?: "start" | "center" | "end";
}

const ROW_MIN_HEIGHT = 60;

const getKeyProperty = (item: unknown) =>
  typeof item === "object" && item !== null && "key" in item ? (item.key as Key | null) : undefined;

/** List that renders only its visible rows, so it can have thousands of items. The list fills its positioned parent. */
export function VirtualizedList<Item>({
  data,
  renderItem,
  keyExtractor,
  ItemSeparatorComponent,
  ListEmptyComponent,
  defaultHeight = ROW_MIN_HEIGHT,
  overscanRowCount = 8,
  scrollToIndex,
  scrollToAlignment = "start",
}: Props<Item>) {
  const scrollBox = useRef<HTMLDivElement>(null);
  const virtualizer = useVirtualizer({
    count: data.length,
    getScrollElement: () => scrollBox.current,
    estimateSize: () => defaultHeight,
    getItemKey: (index) =>
      (getKeyProperty(data[index]) ?? keyExtractor?.(data[index] as Item, index) ?? index) as string | number | bigint,
    overscan: overscanRowCount,
    // Unit tests have no layout, so treat all rows as visible there.
    ...(!("ResizeObserver" in window) && {
      observeElementRect: (_list, report) => report({ width: 0, height: Number.MAX_SAFE_INTEGER }),
    }),
  });

  const targetIndex = scrollToIndex !== undefined && scrollToIndex in data ? scrollToIndex : undefined;
  useLayoutEffect(() => {
    if (targetIndex === undefined) return;
    const scrollToTarget = () => virtualizer.scrollToIndex(targetIndex, { align: scrollToAlignment });
    scrollToTarget();
    if (scrollToAlignment !== "end" || !scrollBox.current || !("ResizeObserver" in window)) return;
    const observer = new ResizeObserver(scrollToTarget);
    observer.observe(scrollBox.current);
    return () => observer.disconnect();
  }, [virtualizer, targetIndex, scrollToAlignment]);

  return (
    <ScrollBox ref={scrollBox}>
      {data.length ? (
        <Rows style={{ height: virtualizer.getTotalSize() }}>
          {virtualizer.getVirtualItems().map(({ index, key, start }) => (
            <RowBox
              key={key}
              ref={virtualizer.measureElement}
              data-index={index}
              aria-setsize={data.length}
              aria-posinset={index + 1}
              style={{ transform: `translateY(${start}px)` }}
            >
              {renderItem({ index, key, isScrolling: virtualizer.isScrolling })}
              {ItemSeparatorComponent}
            </RowBox>
          ))}
        </Rows>
      ) : (
        ListEmptyComponent
      )}
    </ScrollBox>
  );
}

const ScrollBox = styled(FocusableScrollArea)({ position: "absolute", inset: 0 });

const Rows = styled.ul({ position: "relative", listStyle: "none", margin: 0, padding: 0 });

const RowBox = styled.li({
  position: "absolute",
  top: 0,
  left: 0,
  boxSizing: "border-box",
  width: "100%",
  minHeight: ROW_MIN_HEIGHT,
});
