import styled from "@emotion/styled";
import { type ComponentType, type FocusEvent, memo, useRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { hideScrollbar } from "../styles/hideScrollbar";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { startMouseDrag } from "./startMouseDrag";

export interface ScrollItemProps<Item, ParentProps = object> {
  index: number;
  item: Item;
  parentProps: ParentProps;
}

export interface HorizontalScrollProps<Item, ParentProps = object> {
  items?: readonly Item[];
  ItemComponent: ComponentType<ScrollItemProps<Item, ParentProps>>;
  /** Passed to each item as its `parentProps` prop. */
  itemComponentProps?: ParentProps;
  /** Property that identifies an item, used for the React key. */
  uniqueProp?: keyof Item;
  /** Space after the item if the row has only one. Despite the name, rows with several items use `defaultSpace`. */
  spaceBetweenItems?: string;
  /** Space before the first item, and after each item if there are several. */
  defaultSpace?: string;
  /**
   * Whether the row is in a `PageColumn`. The first item is then aligned with the text. On phones, the row extends to
   * the edge of the screen. On wider screens, the items wrap, because mouse users might not notice that the row
   * scrolls.
   */
  inColumn?: boolean;
  /** Number of pixels that the row scrolls for each pixel of a mouse drag. Defaults to 1. */
  moveSpeed?: number;
  /**
   * Called when the guest has almost reached the end of the row so that more items can be loaded. `page` starts at 1.
   */
  onLastItemReached?: (page: number) => void;
}

/**
 * Scrolls an item fully into view when it is focused with the keyboard, because browsers don't scroll if part of the
 * item is already visible. Tapped items don't move.
 */
function scrollFocusedItemIntoView({ target }: FocusEvent) {
  if (target.matches(":focus-visible")) target.scrollIntoView({ block: "nearest", inline: "nearest" });
}

/**
 * The guest is near the end of the row when fewer than this many items are still hidden, not counting the next one to
 * appear.
 */
const NEAR_END_ITEM_COUNT = 1.3;

/**
 * Returns a function that calls `onNearEnd` if the guest is near the end of the row. After that, it doesn't call
 * `onNearEnd` again until more items have been loaded.
 */
function useReportNearEnd(itemCount: number, onNearEnd?: (page: number) => void) {
  const lastReport = useRef({ page: 0, itemCount: -1 });
  return (row: HTMLElement) => {
    if (lastReport.current.itemCount === itemCount) return;
    const itemWidth = (row.firstElementChild as HTMLElement | null)?.offsetWidth ?? 0;
    const widthAfterNextItem = row.scrollWidth - row.scrollLeft - row.clientWidth - itemWidth;
    if (widthAfterNextItem >= NEAR_END_ITEM_COUNT * itemWidth) return;
    lastReport.current = { page: lastReport.current.page + 1, itemCount };
    onNearEnd?.(lastReport.current.page);
  };
}

function HorizontalScrollRow<Item, ParentProps = object>({
  items = [],
  ItemComponent,
  itemComponentProps = {} as ParentProps,
  uniqueProp,
  spaceBetweenItems = "1rem",
  defaultSpace = DEFAULT_SPACER_SIZE,
  inColumn = false,
  moveSpeed = 1,
  onLastItemReached,
}: HorizontalScrollProps<Item, ParentProps>) {
  const notifyIfNearEnd = useReportNearEnd(items.length, onLastItemReached);
  const paddingRight = items.length > 1 ? defaultSpace : spaceBetweenItems;
  return (
    // Some screen readers ignore a list without bullets unless it has the role "list".
    <Row
      role="list"
      data-in-column={inColumn || undefined}
      style={{
        paddingLeft: defaultSpace,
        ...(inColumn && { marginRight: `calc(-1 * ${DEFAULT_SPACER_SIZE})`, marginLeft: `calc(-1 * ${defaultSpace})` }),
      }}
      onMouseDown={(event) => startMouseDrag(event, moveSpeed)}
      // Stop the browser from dragging an image or link instead of the row.
      onDragStart={(event) => event.preventDefault()}
      onFocus={scrollFocusedItemIntoView}
      onScroll={(event) => notifyIfNearEnd(event.currentTarget)}
    >
      {items.map((item, index) => (
        <li key={`list-item${(uniqueProp && item[uniqueProp]) || index}`} style={{ paddingRight }}>
          <ItemComponent index={index} item={item} parentProps={itemComponentProps} />
        </li>
      ))}
    </Row>
  );
}

/** Row of items that scrolls horizontally, by touch or by dragging with the mouse. */
export const HorizontalScroll = memo(HorizontalScrollRow) as typeof HorizontalScrollRow;

const Row = styled.ul({
  position: "relative",
  display: "flex",
  overflowX: "auto",
  overscrollBehaviorX: "contain",
  scrollPaddingInline: DEFAULT_SPACER_SIZE,
  maxWidth: "none",
  listStyle: "none",
  userSelect: "none",
  // Leave room for the focus outline, or it would be cut off.
  margin: "-6px 0",
  padding: "6px 0",
  ...hideScrollbar(),
  "& > li": { flexShrink: 0, maxWidth: "none" },
  [`@media ${brandTheme.devices.tablet}`]: { "&[data-in-column]": { flexWrap: "wrap", rowGap: "0.75rem" } },
});
