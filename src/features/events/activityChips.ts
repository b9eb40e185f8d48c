import { toTitleCase } from "#core/text";
import type { ActivityChipRecord, ContentRecord } from "#state/types/content";

interface ChipData {
  name?: string;
  label?: string;
  link?: string;
  icon?: string;
  altText?: string;
  pages?: { page?: string; sortOrder?: number }[];
  page?: string;
  // The editors' forms have named it in four ways.
  sortOrder?: number;
  order?: number;
  sort_order?: number;
  sort?: number;
}

/** Where a chip is shown, and at which place there. */
const getChipPlacements = ({ pages, page = "Homepage", ...data }: ChipData) =>
  pages
    ? pages.map((place) => ({ page: toTitleCase(place.page ?? "HOMEPAGE"), sortOrder: place.sortOrder ?? 0 }))
    : [{ page, sortOrder: data.sortOrder ?? data.order ?? data.sort_order ?? data.sort ?? 0 }];

/** One chip for each page that shows it, in the order of their places. */
export const toActivityChips = (results: readonly ContentRecord<ChipData>[]): ActivityChipRecord[] =>
  results
    .flatMap(({ id, data }) => {
      const { name = "", label = name, link = "", icon = "", altText = "" } = data;
      return getChipPlacements(data).map((place) => ({ id, name, label, link, icon, altText, ...place }));
    })
    .sort((a, b) => a.sortOrder - b.sortOrder);
