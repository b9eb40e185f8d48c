import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import type { RootState } from "#state/RootState";
import { selectDiningAndDrinks, selectFeatureFlags } from "#state/selectors/app";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { HomepageItem } from "#state/shapes/content";
import { ContentSection } from "#ui/cards/ContentSection";
import { MediaTile } from "#ui/cards/MediaTile";
import { TILE_SIZE, type TileSize } from "#ui/cards/tileSizes";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { DEFAULT_SPACER_SIZE } from "#ui/layout/spacingMixin";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { HorizontalScrollList } from "#ui/lists/HorizontalScrollList";
import { cssUrl } from "#ui/media/cssUrl";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { H1 } from "#ui/text/Typography";
import { selectRestaurantsHaveAvailability } from "../selectors";

const PAGE_ID = "dininganddrinks";

/** What there is to eat and drink, as the editors arrange it; without that their plain page. */
export function DiningAndDrinksPage() {
  const dispatch = useDispatch();
  const { header, content } = useSelector(selectDiningAndDrinks);
  const isCutOff = useSelector(selectUserFeatureState) === FEATURE_STATES.NO_NETWORK_AUTH;
  useEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, PAGE_ID));
  }, [dispatch]);
  if (isCutOff || (!header && !content)) return <AnchorPage pageRoot={brandAssetFolder} pageId={PAGE_ID} />;
  return <Tiles />;
}

function Tiles() {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  const { header, content = [] } = useSelector(selectDiningAndDrinks);
  usePageTitle(formatMessage(appMessages.diningAndDrinksCatalog));
  const scroller = useRef<HTMLDivElement>(null);
  const image = anchorImageSrc(header?.image);
  return (
    <PageContainer header footer ref={scroller}>
      <Picture style={{ backgroundImage: image ? cssUrl(image) : undefined }} />
      <Sections>
        <PromotionalCreditBanner type="shorex" />
        <Title margin="0">{header?.text}</Title>
        {content.map(({ name = "", size = "SMALL", action, items }) => (
          <ContentSection
            key={name}
            title={name}
            action={{ label: action?.label, onClick: () => openLink(action?.link) }}
          >
            <HorizontalScrollList
              containerRef={scroller}
              data={items}
              renderItem={Tile}
              itemComponentProps={{ size: TILE_SIZE[size], openLink }}
              uniqueProp="label"
            />
          </ContentSection>
        ))}
      </Sections>
    </PageContainer>
  );
}

type TileProps = ScrollItemProps<HomepageItem, { size: TileSize; openLink: (link?: string) => void }>;

function Tile({ item, parentProps: { size, openLink } }: TileProps) {
  const { formatMessage } = useIntl();
  const { id = "", label = "", status, image, link } = item;
  const isBookable = useSelector((state: RootState) => hasReservations(state, id));
  return (
    <MediaTile
      title={label}
      subTitle={status}
      image={anchorImageSrc(image) ?? undefined}
      link={link}
      size={size}
      badgeContent={formatMessage(appMessages.reservationsAvailable)}
      showBadge={isBookable}
      onClick={(event) => {
        event.preventDefault();
        openLink(link);
      }}
    />
  );
}

/** Whether a table is to be had that this guest can book here. */
function hasReservations(state: RootState, key: string) {
  const mayBook = selectIsInPreBookingWindow(state) || selectUserFeatureState(state) !== FEATURE_STATES.AUTHENTICATED;
  const isOffered =
    key.toLowerCase() === "main" ? selectFeatureFlags(state).X_DINING : state.cruise.restaurants[key]?.bookable;
  return !!selectRestaurantsHaveAvailability(state)[key] && mayBook && !!isOffered;
}

const { devices } = brandTheme;

const Picture = styled.div({
  height: "100px",
  background: "center / cover",
  [`@media ${devices.mobileL}`]: { height: "150px" },
  [`@media ${devices.tablet}`]: { height: "200px" },
});

const Sections = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "start",
  gap: "1.5rem",
  paddingBottom: "1.5rem",
});

const Title = styled(H1)({ padding: `0 ${DEFAULT_SPACER_SIZE}` });
