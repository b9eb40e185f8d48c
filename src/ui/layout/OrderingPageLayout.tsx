import styled from "@emotion/styled";
import { type ComponentType, type ReactNode, useRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { anchorImageSrc } from "#core/contentUrls";
import type { HomepageConfig, HomepageItem, HomepageSection, LabelledLink } from "#state/types/content";
import { ContentSection } from "../cards/ContentSection";
import { TILE_SIZE, type TileSize } from "../cards/tileSizes";
import type { ScrollItemProps } from "../lists/HorizontalScroll";
import { HorizontalScrollList } from "../lists/HorizontalScrollList";
import { cssUrl } from "../styles/cssUrl";
import { footerLogoOverlap } from "../styles/footerLogoOverlap";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { H1 } from "../text/Typography";
import { PageContainer } from "./PageContainer";

interface Props<Item> {
  header: HomepageConfig["header"];
  content?: readonly (Omit<HomepageSection, "items"> & { items?: readonly Item[] })[];
  /** Called when the link next to a section's title is clicked. */
  onAction: (action?: LabelledLink) => void;
  Tile: ComponentType<ScrollItemProps<Item, { size: TileSize }>>;
  /** Content between the image and the title. */
  notice?: ReactNode;
  children?: ReactNode;
}

/** Layout for the dining and ordering start pages. The content service defines the sections and their tiles. */
export function OrderingPageLayout<Item extends HomepageItem>(props: Props<Item>) {
  const { header, content = [], onAction, Tile, notice, children } = props;
  const scrollContainer = useRef<HTMLDivElement>(null);
  const image = anchorImageSrc(header?.image);
  return (
    <PageContainer ref={scrollContainer}>
      <Picture style={{ backgroundImage: image ? cssUrl(image) : undefined }} />
      {notice}
      <Sections>
        <Title margin="0">{header?.text}</Title>
        {children}
        {content.map(({ name = "", size = "SMALL", action, items }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names aren't unique, and some are empty
          <ContentSection key={index} title={name} action={{ label: action?.label, onClick: () => onAction(action) }}>
            <HorizontalScrollList
              containerRef={scrollContainer}
              data={items}
              renderItem={Tile}
              itemComponentProps={{ size: TILE_SIZE[size] }}
            />
          </ContentSection>
        ))}
      </Sections>
    </PageContainer>
  );
}

const { devices } = brandTheme;

const Picture = styled.div({
  height: "100px",
  background: `${brandTheme.insetBorderColor} center / cover`,
  [`@media ${devices.mobileL}`]: { height: "150px" },
  [`@media ${devices.tablet}`]: { height: "200px" },
});

const Sections = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "start",
  gap: "1.5rem",
  padding: `1.5rem 0 calc(1.5rem + ${footerLogoOverlap})`,
});

const Title = styled(H1)({ padding: `0 ${DEFAULT_SPACER_SIZE}` });
