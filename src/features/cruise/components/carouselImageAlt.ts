import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";

const fallbacks = {
  dining: appMessages.carouselAltTextDining,
  entertainment: appMessages.carouselAltTextEntertainment,
  cruises: appMessages.carouselAltTextCruises,
  offers: appMessages.carouselAltTextOffers,
  default: appMessages.carouselAltTextDefault,
};
type CarouselCategory = keyof typeof fallbacks;

/** What editors write when they have nothing to say. */
const SAYS_NOTHING = ["image", "photo", "picture", "vovodiv", "promotion", "offer"];

export function carouselCategoryOf(title?: string | null): CarouselCategory {
  const words = title?.toLowerCase() ?? "";
  if (/dining|drinks/.test(words)) return "dining";
  if (/shows|entertainment/.test(words)) return "entertainment";
  if (/cruise|destination/.test(words)) return "cruises";
  return words.includes("offer") ? "offers" : "default";
}

interface Item {
  image?: { alt?: string };
  label?: string;
}

/** The picture's own description, if it is one. */
export function carouselImageAlt(
  { image, label }: Item,
  category: CarouselCategory,
  format: IntlShape["formatMessage"],
) {
  const alt = image?.alt?.trim().toLowerCase() ?? "";
  if (alt.length > 3 && !SAYS_NOTHING.includes(alt)) return image?.alt;
  return label?.trim() ? label : format(fallbacks[category]);
}
