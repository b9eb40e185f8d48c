import type { WineItem } from "#state/types/content";

type Field = "category" | "wineType" | "wineLocation";

/** Options that the guest has selected, in lower case. */
export interface WineFilterSelection {
  categories: string[];
  countries: string[];
  regions: string[];
}

const getFilterValue = (wine: WineItem, field: Field) => wine[field]?.toLowerCase();
const matchesFilter = (wine: WineItem, field: Field, chosen: readonly string[]) =>
  chosen.includes(getFilterValue(wine, field) ?? "");
const getDistinctFilterValues = (wines: readonly WineItem[], field: Field) => [
  ...new Set(wines.flatMap((wine) => getFilterValue(wine, field) ?? [])),
];

/**
 * Returns the options for each filter. The countries depend on the selected categories, and the regions on the selected
 * countries.
 */
export const getWineFilterOptions = (
  wines: readonly WineItem[],
  { categories, countries }: WineFilterSelection,
): WineFilterSelection => ({
  categories: getDistinctFilterValues(wines, "category"),
  countries: getDistinctFilterValues(
    wines.filter((wine) => matchesFilter(wine, "category", categories)),
    "wineType",
  ),
  regions: getDistinctFilterValues(
    wines.filter((wine) => matchesFilter(wine, "wineType", countries)),
    "wineLocation",
  ),
});

/**
 * Removes selected options that are no longer available, e.g. a country that has no wines in the selected categories.
 */
export function dropUnavailableFilters(
  wines: readonly WineItem[],
  selection: WineFilterSelection,
): WineFilterSelection {
  const keepAvailable = (chosen: string[], options: string[]) => chosen.filter((value) => options.includes(value));
  const countries = keepAvailable(selection.countries, getWineFilterOptions(wines, selection).countries);
  const regions = keepAvailable(selection.regions, getWineFilterOptions(wines, { ...selection, countries }).regions);
  return { ...selection, countries, regions };
}

export const filterWines = (wines: readonly WineItem[], { categories, countries, regions }: WineFilterSelection) =>
  wines.filter(
    (wine) =>
      (!categories.length || matchesFilter(wine, "category", categories)) &&
      (!countries.length || matchesFilter(wine, "wineType", countries)) &&
      (!regions.length || matchesFilter(wine, "wineLocation", regions)),
  );
