import { Children, Fragment, type FragmentInstance, type Key, type ReactNode, useEffect, useRef } from "react";
import type {} from "react-dom"; // declares the methods of `FragmentInstance`

interface Props<Item> {
  data: readonly Item[];
  /** Renders an item. If it returns nothing, the item is skipped together with its separator. */
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor?: (item: Item) => Key;
  /** Content between two items, e.g. a line, or ", " between names. */
  ItemSeparatorComponent?: ReactNode;
  ListEmptyComponent?: ReactNode;
  /** Index of the item to scroll into view. */
  scrollToIndex?: number;
  scrollToAlignment?: "start" | "center";
}

/** Scrolls the item at `targetIndex` into view. Returns the ref to set on that item. */
function useScrollIntoView(targetIndex: number | undefined, alignment: "start" | "center") {
  const targetRef = useRef<FragmentInstance>(null);
  useEffect(() => {
    const item = targetRef.current;
    if (targetIndex === undefined || !item || !("IntersectionObserver" in window)) return;
    // A fragment's ref doesn't expose its elements, so get the item's element from the observer's first entry.
    const observer = new IntersectionObserver(([entry]) => {
      entry?.target.scrollIntoView({ block: alignment });
      item.unobserveUsing(observer);
    });
    item.observeUsing(observer);
    return () => observer.disconnect();
  }, [targetIndex, alignment]);
  return targetRef;
}

/** Renders a list of items without a wrapper element. For hundreds of items, use `VirtualizedList`. */
export function RenderList<Item>({
  data,
  renderItem,
  keyExtractor,
  ItemSeparatorComponent,
  ListEmptyComponent,
  scrollToIndex,
  scrollToAlignment = "start",
}: Props<Item>) {
  const targetIndex = scrollToIndex !== undefined && scrollToIndex in data ? scrollToIndex : undefined;
  const targetRef = useScrollIntoView(targetIndex, scrollToAlignment);
  if (!data.length) return ListEmptyComponent;
  const rows = data
    .map((item, index) => ({ key: keyExtractor?.(item) ?? index, content: renderItem(item, index), index }))
    .filter(({ content }) => Children.toArray(content).length > 0);
  return rows.map(({ key, content, index }, position) => (
    <Fragment key={key} ref={index === targetIndex ? targetRef : undefined}>
      {position > 0 && ItemSeparatorComponent}
      {content}
    </Fragment>
  ));
}
