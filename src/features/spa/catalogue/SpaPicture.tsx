import { cardImages } from "#brand/images/cardImages";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { anchorAssetUrl } from "#core/contentUrls";
import { withFallbackImgSrc } from "#ui/images/withFallbackImgSrc";

interface Props {
  /** Path of the picture in the content service. */
  path?: string;
  serviceGroup: string;
  alt: string;
}

const Picture = withFallbackImgSrc("img");

/** Picture of a treatment or category. If it is missing, a drawing for the category is shown. */
export function SpaPicture({ path, serviceGroup, alt }: Props) {
  const fallbackPicture = spaCategoryTileImage(serviceGroup) ?? cardImages.fallback;
  return (
    <Picture loading="lazy" src={anchorAssetUrl(path) ?? fallbackPicture} fallbackSource={fallbackPicture} alt={alt} />
  );
}
