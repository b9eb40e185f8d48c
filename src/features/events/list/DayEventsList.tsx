import styled from "@emotion/styled";
import { type ReactNode, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { setScrollToIndex } from "#state/actions/screen";
import { selectSelectedItineraryDate } from "#state/selectors/itinerary";
import { VirtualizedList } from "#ui/lists/VirtualizedList";
import { pageBackgroundColor } from "#ui/styles/pageBackgroundColor";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { selectScrollToIndex } from "../selectors";

interface Props<Item> {
  /** Key under which the store keeps the last row that the guest tapped. */
  page: string;
  items: readonly Item[];
  keyOf: (item: Item) => string | number | undefined;
  renderItem: (item: Item) => ReactNode;
  scrollToAlignment?: "start" | "center";
  children: ReactNode;
}

/** Full-page list of the selected day's entries. Shows `children` if the list is empty. */
export function DayEventsList<Item>(props: Props<Item>) {
  // Remount the list for each day. Otherwise, it would keep the previous day's scroll position.
  return <DayEventsListContent key={useSelector(selectSelectedItineraryDate)?.toISODate()} {...props} />;
}

function DayEventsListContent<Item>({ page, items, keyOf, renderItem, scrollToAlignment, children }: Props<Item>) {
  const dispatch = useDispatch();
  const rememberedIndex = useSelector(selectScrollToIndex)[page];
  // Keep the initial value: each tap changes `rememberedIndex`, and the list must not scroll during a tap.
  const [firstIndex] = useState(rememberedIndex);
  return (
    <Page>
      <VirtualizedList
        data={items}
        keyExtractor={keyOf}
        renderItem={({ index }) => {
          const item = items[index];
          return (
            item && (
              <Row onClickCapture={() => dispatch(setScrollToIndex(page, index))} data-first={!index || undefined}>
                {renderItem(item)}
              </Row>
            )
          );
        }}
        ListEmptyComponent={children}
        defaultHeight={100}
        overscanRowCount={6}
        scrollToIndex={firstIndex}
        scrollToAlignment={scrollToAlignment}
      />
    </Page>
  );
}

const Page = styled.div({ position: "absolute", inset: 0, background: pageBackgroundColor });

const Row = styled.div({
  boxSizing: "border-box",
  maxWidth: "40rem",
  margin: "0 auto",
  padding: `0 ${DEFAULT_SPACER_SIZE}`,
  "&[data-first]": { paddingTop: "1rem" },
});
