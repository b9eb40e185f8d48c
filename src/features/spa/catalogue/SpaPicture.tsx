import { cardImages } from "#brand/images/cardImages";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { anchorAssetUrl } from "#core/contentUrls";
import { withFallbackImgSrc } from "#ui/images/withFallbackImgSrc";

interface Props {
  /** In the content service. */
  path?: string;
  serviceGroup: string;
  alt: string;
}

const Picture = withFallbackImgSrc("img");

/** The category's own drawing stands in for a picture that isn't there. */
export function SpaPicture({ path, serviceGroup, alt }: Props) {
  const fallbackPicture = spaCategoryTileImage(serviceGroup) ?? cardImages.fallback;
  return (
    <Picture loading="lazy" src={anchorAssetUrl(path) ?? fallbackPicture} fallbackSource={fallbackPicture} alt={alt} />
  );
}
