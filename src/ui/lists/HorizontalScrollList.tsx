import type { RefObject } from "react";
import { useScrollbarWidth } from "../hooks/useScrollbarWidth";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { HorizontalScroll, type HorizontalScrollProps } from "./HorizontalScroll";

interface Props<Item, ParentProps> extends Omit<HorizontalScrollProps<Item, ParentProps>, "items" | "ItemComponent"> {
  /** The page's scrolling element, whose scroll bar the row leaves free. */
  containerRef?: RefObject<HTMLElement | null>;
  data?: readonly Item[];
  renderItem: HorizontalScrollProps<Item, ParentProps>["ItemComponent"];
}

/** A `HorizontalScroll` as wide as the screen. In a column take `HorizontalScroll inColumn`. */
export function HorizontalScrollList<Item, ParentProps = object>({
  containerRef,
  data,
  renderItem,
  ...options
}: Props<Item, ParentProps>) {
  const { scrollBarWidth } = useScrollbarWidth(containerRef?.current ?? undefined);
  return (
    <div style={{ width: `calc(100vw - ${scrollBarWidth}px - ${safeAreaInsets.left} - ${safeAreaInsets.right})` }}>
      <HorizontalScroll items={data} ItemComponent={renderItem} {...options} />
    </div>
  );
}
