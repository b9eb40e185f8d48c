import styled from "@emotion/styled";
import { type ComponentType, type FocusEvent, type MouseEvent, memo, useRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { hideScrollbar } from "../styles/hideScrollbar";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";

export interface ScrollItemProps<Item, ParentProps = object> {
  index: number;
  item: Item;
  parentProps: ParentProps;
}

export interface HorizontalScrollProps<Item, ParentProps = object> {
  items?: readonly Item[];
  ItemComponent: ComponentType<ScrollItemProps<Item, ParentProps>>;
  /** Passed to each item as the prop `parentProps`. */
  itemComponentProps?: ParentProps;
  /** Property that identifies an item, used for the React key. */
  uniqueProp?: keyof Item;
  /** Space after the item if there is only one. */
  spaceBetweenItems?: string;
  /** Space before the first item and after each item. */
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
   * Called when the guest has almost reached the end of the row, so that more items can be loaded. `page` starts at 1.
   */
  onLastItemReached?: (page: number) => void;
}

/**
 * Scrolls an item fully into view when it gets the focus by keyboard. By default, browsers don't scroll if a part of
 * the item is already visible. Tapped items don't move.
 */
function scrollFocusedItemIntoView({ target }: FocusEvent) {
  if (target.matches(":focus-visible")) target.scrollIntoView({ block: "nearest", inline: "nearest" });
}

/** Lets the mouse drag the row. `moveSpeed` is how many pixels the row scrolls for each pixel of the mouse. */
function startDrag({ currentTarget: row, clientX: startX }: MouseEvent<HTMLElement>, moveSpeed: number) {
  const startScrollLeft = row.scrollLeft;
  let hasMoved = false;
  const dragRow = (event: globalThis.MouseEvent) => {
    event.preventDefault();
    const distance = event.clientX - startX;
    hasMoved ||= Math.abs(distance) > 5;
    row.scrollLeft = startScrollLeft - distance * moveSpeed;
  };
  const endDrag = () => {
    window.removeEventListener("mousemove", dragRow);
    window.removeEventListener("mouseup", endDrag);
    if (!hasMoved) return;
    // The click at the end of a drag must not open the item under the pointer. Some drags end without a click.
    const cancelClick = (event: Event) => {
      event.stopPropagation();
      event.preventDefault();
    };
    window.addEventListener("click", cancelClick, { capture: true, once: true });
    setTimeout(() => window.removeEventListener("click", cancelClick, true));
  };
  window.addEventListener("mousemove", dragRow);
  window.addEventListener("mouseup", endDrag);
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
  const lastReportedEnd = useRef({ page: 0, itemCount: -1 });

  const reportNearEnd = (row: HTMLElement) => {
    if (lastReportedEnd.current.itemCount === items.length) return;
    const itemWidth = (row.firstElementChild as HTMLElement | null)?.offsetWidth ?? 0;
    const left = row.scrollWidth - row.scrollLeft - row.clientWidth - itemWidth;
    if (left >= 1.3 * itemWidth) return;
    lastReportedEnd.current = { page: lastReportedEnd.current.page + 1, itemCount: items.length };
    onLastItemReached?.(lastReportedEnd.current.page);
  };

  const paddingRight = items.length > 1 ? defaultSpace : spaceBetweenItems;
  return (
    // Some screen readers ignore a list without bullets unless it has the role "list". `onDragStart` stops the browser
    // from dragging an image or link instead of the row.
    <Row
      role="list"
      data-in-column={inColumn || undefined}
      style={{
        paddingLeft: defaultSpace,
        ...(inColumn && { marginRight: `calc(-1 * ${DEFAULT_SPACER_SIZE})`, marginLeft: `calc(-1 * ${defaultSpace})` }),
      }}
      onMouseDown={(event) => startDrag(event, moveSpeed)}
      onDragStart={(event) => event.preventDefault()}
      onFocus={scrollFocusedItemIntoView}
      onScroll={(event) => reportNearEnd(event.currentTarget)}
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
