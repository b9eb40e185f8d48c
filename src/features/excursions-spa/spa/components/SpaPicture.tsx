import { cardImages } from "#brand/images/cardImages";
import { anchorAssetUrl } from "#core/contentUrls";
import { spaCategoryTileImage } from "#core/spaCategoryTileImage";
import { withFallbackImgSrc } from "#ui/media/withFallbackImgSrc";

interface Props {
  /** In the content service. */
  path?: string;
  serviceGroup: string;
  alt: string;
}

const Picture = withFallbackImgSrc("img");

/** The category's own drawing stands in for a picture that isn't there. */
export function SpaPicture({ path, serviceGroup, alt }: Props) {
  const drawing = spaCategoryTileImage(serviceGroup) ?? cardImages.fallback;
  return <Picture loading="lazy" src={anchorAssetUrl(path) ?? drawing} fallbackSource={drawing} alt={alt} />;
}
