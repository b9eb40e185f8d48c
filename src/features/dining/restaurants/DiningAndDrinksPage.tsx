import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { HomepageItem } from "#state/types/content";
import { MediaTile } from "#ui/cards/MediaTile";
import type { TileSize } from "#ui/cards/tileSizes";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { OrderingPageLayout } from "#ui/layout/OrderingPageLayout";
import type { ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { selectDiningAndDrinks, selectRestaurantsHaveAvailability } from "../selectors";

const PAGE_ID = "dininganddrinks";

/**
 * Overview of restaurants and bars, with tiles from the content service. Without tiles, it shows a simple content page.
 */
export function DiningAndDrinksPage() {
  const dispatch = useDispatch();
  const { header, content } = useSelector(selectDiningAndDrinks);
  const isOffline = useFeatureState() === FEATURE_STATES.NO_NETWORK_AUTH;
  useEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, PAGE_ID));
  }, [dispatch]);
  if (isOffline || (!header && !content)) return <AnchorPage pageRoot={brandAssetFolder} pageId={PAGE_ID} />;
  return <DiningTiles />;
}

function DiningTiles() {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  const { header, content } = useSelector(selectDiningAndDrinks);
  usePageTitle(formatMessage(appMessages.diningAndDrinksCatalog));
  return (
    <OrderingPageLayout
      header={header}
      content={content}
      onAction={(action) => openLink(action?.link)}
      Tile={DiningTile}
      notice={<PromotionalCreditBanner type="shorex" />}
    />
  );
}

function DiningTile({ item, parentProps: { size } }: ScrollItemProps<HomepageItem, { size: TileSize }>) {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  const { id = "", label = "", status, image, link } = item;
  const isBookable = useSelectorWhenNetworkKnown((state) => canReserveTable(state, id));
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

/** Whether the guest can reserve a table in the restaurant now, and a table is available. */
function canReserveTable(state: RootState, key: string) {
  // `AUTHENTICATED` guests are signed in, but not on a voyage. They can only reserve a table until the deadline before
  // their next voyage.
  const canBookNow =
    selectIsInPreBookingWindow(state) || selectUserFeatureState(state) !== FEATURE_STATES.AUTHENTICATED;
  // In the app, guests can only reserve a table in the main dining room if the ship uses x-dining.
  const isOffered =
    key.toLowerCase() === "main" ? selectFeatureFlags(state).X_DINING : state.cruise.restaurants[key]?.bookable;
  return !!selectRestaurantsHaveAvailability(state)[key] && canBookNow && !!isOffered;
}
