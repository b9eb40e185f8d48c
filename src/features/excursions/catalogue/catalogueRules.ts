interface CatalogueItem {
  nbrTour: string;
  bookable: boolean;
  departure: { adultPrice: number; nbrDuration?: number };
}

type ExcursionComparator = (one: CatalogueItem, other: CatalogueItem) => number;

/**
 * Bookable excursions come first. Within each group, the most expensive excursion comes first. If prices are equal, the
 * longest comes first.
 */
const EXCURSION_SORTERS: Record<"bookable" | "adultPrice" | "duration", ExcursionComparator> = {
  bookable: (one, other) => Number(other.bookable) - Number(one.bookable),
  adultPrice: (one, other) => other.departure.adultPrice - one.departure.adultPrice,
  duration: (one, other) => (other.departure.nbrDuration ?? 0) - (one.departure.nbrDuration ?? 0),
};

export function sortCatalogue<Item extends CatalogueItem>(items: readonly Item[]) {
  const { bookable, adultPrice, duration } = EXCURSION_SORTERS;
  return [...items].sort((one, other) => bookable(one, other) || adultPrice(one, other) || duration(one, other));
}

/** Returns only the first entry for each tour. */
export const removeDuplicateTours = <Item extends { nbrTour: string }>(items: readonly Item[]) =>
  items.filter(({ nbrTour }, index) => items.findIndex((item) => item.nbrTour === nbrTour) === index);
