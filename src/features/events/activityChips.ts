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
  // The sort order can be in any of these fields, because the content format has changed over time.
  sortOrder?: number;
  order?: number;
  sort_order?: number;
  sort?: number;
}

/** Returns the pages on which a chip appears, with its sort order on each page. */
const getChipPlacements = ({ pages, page = "Homepage", ...data }: ChipData) =>
  pages
    ? pages.map((place) => ({ page: toTitleCase(place.page ?? "HOMEPAGE"), sortOrder: place.sortOrder ?? 0 }))
    : [{ page, sortOrder: data.sortOrder ?? data.order ?? data.sort_order ?? data.sort ?? 0 }];

/** Returns a separate entry for each page on which a chip appears, in sort order. */
export const toActivityChips = (results: readonly ContentRecord<ChipData>[]): ActivityChipRecord[] =>
  results
    .flatMap(({ id, data }) => {
      const { name = "", label = name, link = "", icon = "", altText = "" } = data;
      return getChipPlacements(data).map((place) => ({ id, name, label, link, icon, altText, ...place }));
    })
    .sort((a, b) => a.sortOrder - b.sortOrder);
