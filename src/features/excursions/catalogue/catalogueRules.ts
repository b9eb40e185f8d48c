interface CatalogueItem {
  nbrTour: string;
  bookable: boolean;
  departure: { adultPrice: number; nbrDuration?: number };
}

type ExcursionComparator = (one: CatalogueItem, other: CatalogueItem) => number;

/** What can be booked comes first, then what costs more, then what lasts longer. */
const EXCURSION_SORTERS: Record<"bookable" | "adultPrice" | "duration", ExcursionComparator> = {
  bookable: (one, other) => Number(other.bookable) - Number(one.bookable),
  adultPrice: (one, other) => other.departure.adultPrice - one.departure.adultPrice,
  duration: (one, other) => (other.departure.nbrDuration ?? 0) - (one.departure.nbrDuration ?? 0),
};

export function sortCatalogue<Item extends CatalogueItem>(items: readonly Item[]) {
  const { bookable, adultPrice, duration } = EXCURSION_SORTERS;
  return [...items].sort((one, other) => bookable(one, other) || adultPrice(one, other) || duration(one, other));
}

/** One for each tour, the first. */
export const uniqueByTour = <Item extends { nbrTour: string }>(items: readonly Item[]) =>
  items.filter(({ nbrTour }, index) => items.findIndex((item) => item.nbrTour === nbrTour) === index);
