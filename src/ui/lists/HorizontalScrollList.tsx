import type { RefObject } from "react";
import { useScrollbarWidth } from "../hooks/useScrollbarWidth";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { HorizontalScroll, type HorizontalScrollProps } from "./HorizontalScroll";

interface Props<Item, ParentProps> extends Omit<HorizontalScrollProps<Item, ParentProps>, "items" | "ItemComponent"> {
  /** The page's scrollable element. The width of its scroll bar is subtracted from the row's width. */
  containerRef?: RefObject<HTMLElement | null>;
  data?: readonly Item[];
  renderItem: HorizontalScrollProps<Item, ParentProps>["ItemComponent"];
}

/** A `HorizontalScroll` with the width of the screen. In a `PageColumn`, use `<HorizontalScroll inColumn>` instead. */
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
