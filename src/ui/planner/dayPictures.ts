import { landTourImage, portDayImage, seaDayImage } from "#brand/images/dayImages";
import { brandSiteUrl } from "#core/contentUrls";

export interface DayKind {
  isAtSea?: boolean;
  isLandTour?: boolean;
}

/** Returns the default image for a day at sea, on land or in port. Use it if the port has no image of its own. */
export function getDayFallbackImage({ isAtSea, isLandTour }: DayKind = {}) {
  if (isAtSea) return seaDayImage;
  return isLandTour ? landTourImage : portDayImage;
}

/** Returns the URL of a day's main image. `imageUrl` is the path of the port's image on the brand's website. */
export const getDayHeroImage = (imageUrl: string | undefined, isLandTour?: boolean, isAtSea?: boolean) =>
  imageUrl ? brandSiteUrl(imageUrl) : getDayFallbackImage({ isAtSea, isLandTour });
