import { useSelector } from "react-redux";
import { anchorImageSrc } from "#core/contentUrls";
import { selectHomepageSections } from "#state/selectors/home";
import { ContentCarousel } from "./ContentCarousel";

/** What the editors show in this phase of the cruise. */
export const HomeContentCarousels = () =>
  useSelector(selectHomepageSections).map(({ name, action, size, items }) => (
    <ContentCarousel
      key={name}
      title={name}
      action={action}
      size={size}
      items={items?.map((item) => ({
        ...item,
        image: { ...item.image, src: anchorImageSrc(item.image) ?? undefined },
      }))}
    />
  ));
