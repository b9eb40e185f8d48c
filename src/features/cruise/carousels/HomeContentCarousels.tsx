import { useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { anchorImageSrc } from "#core/contentUrls";
import type { RootState } from "#state/RootState";
import type { HomepageItem } from "#state/types/content";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { Body1 } from "#ui/text/Typography";
import { homepageActions } from "../home/reducers";
import { selectHomepageSections } from "../selectors";
import { ContentCarousel } from "./ContentCarousel";

const selectIsHomepageEmpty = (state: RootState) => Object.keys(state.app.homepage.config).length === 0;

const addImageUrl = (item: HomepageItem): HomepageItem => ({
  ...item,
  image: { ...item.image, src: anchorImageSrc(item.image) ?? undefined },
});

const LOADING_ACTIONS = [homepageActions.getHomePageV2Content.type];

/** Carousels of editorial content on the home page, for the current phase of the cruise. */
export function HomeContentCarousels() {
  const sections = useSelectorWhenNetworkKnown(selectHomepageSections);
  const isHomepageEmpty = useSelector(selectIsHomepageEmpty);
  const isLoading = useIsWaitingFor(LOADING_ACTIONS);
  if (isHomepageEmpty) {
    return (
      <Body1 align="center">
        <FormattedMessage {...(isLoading ? appMessages.loadingContent : appMessages.unableToLoadContent)} />
      </Body1>
    );
  }
  return sections.map(({ name, action, size, items }, index) => (
    <ContentCarousel
      // biome-ignore lint/suspicious/noArrayIndexKey: several sections may have no name
      key={index}
      title={name}
      action={action}
      size={size}
      items={items?.map(addImageUrl)}
    />
  ));
}
