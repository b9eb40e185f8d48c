import { type FileRef, resolveFileRef } from "#core/contentFiles";
import type { ContentRecord, CopyBlock, HomepageConfig, HomepageSection, HomeTile } from "#state/types/content";
import type { Cruise101Header, OverflowCarousel } from "#state/types/home";

/** Editorial content for the home page, shown during one or more phases of a cruise. */
export type HomeRecord = ContentRecord<{
  active?: boolean;
  category?: string[];
  sectionContent?: {
    name?: string;
    size?: HomepageSection["size"];
    category?: string[];
    actionLabel?: string;
    actionLink?: string;
    sectionItems?: { image?: FileRef; label?: string; link?: string }[];
  }[];
  copyBlock?: Omit<CopyBlock, "category">;
  crewAppreciation?: { standardContribution: number; suiteContribution: number };
  cruise101Header?: { heading?: string; subHeading?: string };
}>;

export type ClassicHomeRecord = ContentRecord<
  HomeRecord["data"] & {
    header?: { image?: FileRef; text?: string };
    menu?: { text?: string; actionLabel?: string; actionLink?: string; menuItems?: { item: string }[] };
  }
>;

/** Tile that a ship adds to the home page's sections of the same category, usually for a few days. */
export type HomeTileRecord = ContentRecord<HomeTile["data"] & { image?: FileRef; text?: string; url?: string }>;

const filterActiveRecords = (records: HomeRecord[]) => records.filter(({ data }) => data.active);

type HomepageConfigsByPhase = Partial<Record<string, HomepageConfig>>;

/**
 * Adds the content of each record to the phases in its `category`. An inactive record removes the content of its
 * phases.
 */
function updateConfigsByPhase<Data extends HomeRecord["data"]>(
  configs: HomepageConfigsByPhase,
  records: readonly ContentRecord<Data>[],
  toConfig: (record: ContentRecord<Data>) => HomepageConfig,
) {
  const updatedConfigs = { ...configs };
  for (const record of records) {
    for (const phase of record.data.category ?? []) {
      if (record.data.active === false) delete updatedConfigs[phase];
      else updatedConfigs[phase] = toConfig(record);
    }
  }
  return updatedConfigs;
}

const toHomepageConfig = ({ name, data, files }: HomeRecord): HomepageConfig => ({
  name,
  content: (data.sectionContent ?? []).map(({ actionLabel, actionLink, sectionItems, category, ...section }) => ({
    ...section,
    category: category ?? [],
    action: { label: actionLabel, link: actionLink },
    items: (sectionItems ?? []).map((item) => ({
      image: { src: resolveFileRef(item, "image", files)?.path, altText: item.label },
      label: item.label,
      link: item.link,
    })),
  })),
});

/** Updates the new home page's content for the cruise phases listed in the records. */
export const mapHomeConfigSections = (configs: HomepageConfigsByPhase, records: readonly HomeRecord[]) =>
  updateConfigsByPhase(configs, records, toHomepageConfig);

/** Like `mapHomeConfigSections`, but for the classic home page, which also has a header and a menu. */
export const mapClassicHomepageConfigs = (configs: HomepageConfigsByPhase, records: readonly ClassicHomeRecord[]) =>
  updateConfigsByPhase(configs, records, (record) => {
    const { header, menu } = record.data;
    return {
      ...toHomepageConfig(record),
      header: { image: { src: resolveFileRef(header, "image", record.files)?.path }, text: header?.text },
      menu: {
        text: menu?.text,
        action: { label: menu?.actionLabel, link: menu?.actionLink },
        items: (menu?.menuItems ?? []).map(({ item }) => item),
      },
    };
  });

export function mapOverflowCarousel(records: HomeRecord[]): OverflowCarousel[] {
  return filterActiveRecords(records).map(({ data, files }) => ({
    category: data.category,
    elements: (data.sectionContent ?? []).map(({ sectionItems, ...section }) => ({
      ...section,
      sectionItems: sectionItems?.map(({ image, ...item }) => {
        const file = resolveFileRef({ image }, "image", files);
        return { ...item, src: file?.path, alt: file?.name };
      }),
    })),
  }));
}

export const mapCopyBlocks = (records: HomeRecord[]): CopyBlock[] =>
  filterActiveRecords(records).map(({ data: { category, copyBlock } }) => ({ category, ...copyBlock }));

export const mapCruise101Headers = (records: HomeRecord[]): Cruise101Header[] =>
  filterActiveRecords(records).flatMap(({ data: { category, cruise101Header } }) =>
    category?.length && cruise101Header ? [{ category, ...cruise101Header }] : [],
  );

export const mapHomeTiles = (records: readonly HomeTileRecord[]): HomeTile[] =>
  records.map(({ name, data, files }) => {
    const { category, text: label, url: link } = data;
    return {
      name,
      category,
      data,
      action: { label, link },
      item: { image: { src: resolveFileRef(data, "image", files)?.path }, label, link },
    };
  });
