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
  /** Reaches each item as `parentProps`. */
  itemComponentProps?: ParentProps;
  /** The item's field that tells it from the others. */
  uniqueProp?: keyof Item;
  /** The room behind a single item. */
  spaceBetweenItems?: string;
  /** The room before the first item and behind each. */
  defaultSpace?: string;
  /**
   * In a `PageColumn` the first item stands in line with the text, and the row runs on to the edge of a phone's screen. On
   * a wider one it wraps: a mouse finds no way to the rest.
   */
  inColumn?: boolean;
  /** How far the row moves for each pixel of the mouse. */
  moveSpeed?: number;
  /** Called with 1, 2 … each time the end of the items so far comes near. */
  onLastItemReached?: (page: number) => void;
}

/** To a browser an item is in sight when its edge is. Under a finger nothing moves. */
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
    // Without bullets some screen readers take a list for none unless it has the role. The browser would drag a picture
    // or a link instead of the row.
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

/** A row of items that scrolls sideways, by finger or drawn with the mouse. */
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
  // Room for the ring around the item with the focus.
  margin: "-6px 0",
  padding: "6px 0",
  ...hideScrollbar(),
  "& > li": { flexShrink: 0, maxWidth: "none" },
  [`@media ${brandTheme.devices.tablet}`]: { "&[data-in-column]": { flexWrap: "wrap", rowGap: "0.75rem" } },
});
