import type { ReactNode, RefObject } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { ContentSection, type SectionAction } from "#ui/cards/ContentSection";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { HorizontalScrollList } from "#ui/lists/HorizontalScrollList";
import { MenuTile, type MenuTileItem } from "./MenuTile";

interface Menu {
  title?: ReactNode;
  action?: SectionAction;
  items: readonly MenuTileItem[];
  /** The page's scrolling element. */
  containerRef?: RefObject<HTMLElement | null>;
}

function Tile({ item }: ScrollItemProps<MenuTileItem>) {
  const { formatMessage } = useIntl();
  return <MenuTile {...item} aria-label={toTitleCase(formatMessage(appMessages.viewItem, { item: item.label }))} />;
}

export const MenuTileSection = ({ menu: { title, action, items, containerRef } }: { menu: Menu }) => (
  <ContentSection title={title} action={action}>
    <HorizontalScrollList containerRef={containerRef} data={items} renderItem={Tile} />
  </ContentSection>
);
