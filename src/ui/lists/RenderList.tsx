import { Children, Fragment, type FragmentInstance, type Key, type ReactNode, useEffect, useRef } from "react";
import type {} from "react-dom"; // what a fragment can do in the page

interface Props<Item> {
  data: readonly Item[];
  /** An item for which it gives nothing is left out. */
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor?: (item: Item) => Key;
  /** Stands between neighbours: a line, or ", " for names in a row. */
  ItemSeparatorComponent?: ReactNode;
  ListEmptyComponent?: ReactNode;
  /** The item to bring into view. */
  scrollToIndex?: number;
  scrollToAlignment?: "start" | "center";
}

/** The items one after the other, without an element around them. Hundreds of rows: `VirtualizedList`. */
export function RenderList<Item>({
  data,
  renderItem,
  keyExtractor,
  ItemSeparatorComponent,
  ListEmptyComponent,
  scrollToIndex,
  scrollToAlignment = "start",
}: Props<Item>) {
  const target = useRef<FragmentInstance>(null);
  const targetIndex = scrollToIndex !== undefined && scrollToIndex in data ? scrollToIndex : undefined;

  useEffect(() => {
    const item = target.current;
    if (targetIndex === undefined || !item || !("IntersectionObserver" in window)) return;
    // A fragment doesn't say which element it holds; the observer's first report does.
    const observer = new IntersectionObserver(([entry]) => {
      entry?.target.scrollIntoView({ block: scrollToAlignment });
      item.unobserveUsing(observer);
    });
    item.observeUsing(observer);
    return () => observer.disconnect();
  }, [targetIndex, scrollToAlignment]);

  if (!data.length) return ListEmptyComponent;
  const rows = data
    .map((item, index) => ({ key: keyExtractor?.(item) ?? index, content: renderItem(item, index), index }))
    .filter(({ content }) => Children.toArray(content).length > 0);
  return rows.map(({ key, content, index }, position) => (
    <Fragment key={key} ref={index === targetIndex ? target : undefined}>
      {position > 0 && ItemSeparatorComponent}
      {content}
    </Fragment>
  ));
}
