import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";

const FALLBACK_ALT_TEXTS = {
  dining: appMessages.carouselAltTextDining,
  entertainment: appMessages.carouselAltTextEntertainment,
  cruises: appMessages.carouselAltTextCruises,
  offers: appMessages.carouselAltTextOffers,
  default: appMessages.carouselAltTextDefault,
};
type CarouselCategory = keyof typeof FALLBACK_ALT_TEXTS;

/** Alt texts that don't describe the picture. */
const MEANINGLESS_ALT_TEXTS = ["image", "photo", "picture", "vovodiv", "promotion", "offer"];

export function getCarouselCategory(title?: string | null): CarouselCategory {
  const lowerCaseTitle = title?.toLowerCase() ?? "";
  if (/dining|drinks/.test(lowerCaseTitle)) return "dining";
  if (/shows|entertainment/.test(lowerCaseTitle)) return "entertainment";
  if (/cruise|destination/.test(lowerCaseTitle)) return "cruises";
  return lowerCaseTitle.includes("offer") ? "offers" : "default";
}

interface CarouselItem {
  image?: { alt?: string };
  label?: string;
}

/**
 * Returns the picture's own description if it is useful. Otherwise, returns the label or a default for the category.
 */
export function carouselImageAlt(
  { image, label }: CarouselItem,
  category: CarouselCategory,
  format: IntlShape["formatMessage"],
) {
  const alt = image?.alt?.trim().toLowerCase() ?? "";
  const isAltUseful = alt.length > 3 && !MEANINGLESS_ALT_TEXTS.includes(alt);
  if (isAltUseful) return image?.alt;
  return label?.trim() ? label : format(FALLBACK_ALT_TEXTS[category]);
}
