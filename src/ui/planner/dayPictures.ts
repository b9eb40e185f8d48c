import { landTourImage, portDayImage, seaDayImage } from "#brand/images/dayImages";
import { brandSiteUrl } from "#core/contentUrls";

export interface DayKind {
  isAtSea?: boolean;
  isLandTour?: boolean;
}

/** Of a port whose own picture is missing or doesn't load. */
export function getDayFallbackImage({ isAtSea, isLandTour }: DayKind = {}) {
  if (isAtSea) return seaDayImage;
  return isLandTour ? landTourImage : portDayImage;
}

/** `imageUrl` is the port's own picture, a path on the brand's web site. */
export const getDayHeroImage = (imageUrl: string | undefined, isLandTour?: boolean, isAtSea?: boolean) =>
  imageUrl ? brandSiteUrl(imageUrl) : getDayFallbackImage({ isAtSea, isLandTour });
