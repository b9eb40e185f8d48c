import type { WineItem } from "#state/shapes/content";

type Field = "category" | "wineType" | "wineLocation";

/** What the guest has chosen: kinds, countries and regions, in lower case. */
export interface WineSelection {
  categories: string[];
  countries: string[];
  regions: string[];
}

const fieldOf = (wine: WineItem, field: Field) => wine[field]?.toLowerCase();
const matches = (wine: WineItem, field: Field, chosen: readonly string[]) =>
  chosen.includes(fieldOf(wine, field) ?? "");
const valuesOf = (wines: readonly WineItem[], field: Field) => [
  ...new Set(wines.flatMap((wine) => fieldOf(wine, field) ?? [])),
];

/** What can be chosen: the countries of the chosen kinds, the regions of the chosen countries. */
export const wineOptions = (wines: readonly WineItem[], { categories, countries }: WineSelection): WineSelection => ({
  categories: valuesOf(wines, "category"),
  countries: valuesOf(
    wines.filter((wine) => matches(wine, "category", categories)),
    "wineType",
  ),
  regions: valuesOf(
    wines.filter((wine) => matches(wine, "wineType", countries)),
    "wineLocation",
  ),
});

/** Without what is no longer offered: fewer kinds mean fewer countries, and those fewer regions. */
export function keepOffered(wines: readonly WineItem[], selection: WineSelection): WineSelection {
  const offered = (chosen: string[], options: string[]) => chosen.filter((value) => options.includes(value));
  const countries = offered(selection.countries, wineOptions(wines, selection).countries);
  const regions = offered(selection.regions, wineOptions(wines, { ...selection, countries }).regions);
  return { ...selection, countries, regions };
}

export const filterWines = (wines: readonly WineItem[], { categories, countries, regions }: WineSelection) =>
  wines.filter(
    (wine) =>
      (!categories.length || matches(wine, "category", categories)) &&
      (!countries.length || matches(wine, "wineType", countries)) &&
      (!regions.length || matches(wine, "wineLocation", regions)),
  );
