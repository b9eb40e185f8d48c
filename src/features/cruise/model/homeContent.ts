import type { ContentFile, ContentRecord, CopyBlock, HomepageConfig, HomepageSection } from "#state/shapes/content";

interface FileRef {
  ref?: string;
}

/** A record of the home page as the editors write it, for one or several phases of a cruise. */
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

export interface OverflowCarousel {
  category?: string[];
  elements: { name?: string; sectionItems?: { src?: string; alt?: string; label?: string; link?: string }[] }[];
}

/** The words of the button that opens the guide to cruising. */
export interface Cruise101Header {
  category: string[];
  heading?: string | null;
  subHeading?: string | null;
}

const fileOf = (files: Record<string, ContentFile> | undefined, image?: FileRef) => files?.[image?.ref ?? ""];
const activeOf = (records: HomeRecord[]) => records.filter(({ data }) => data.active);

/** The sections of each phase. A record that is switched off takes those of its phases away. */
export function mapHomeConfigSections(config: Record<string, HomepageConfig>, records: HomeRecord[]) {
  const mapped = { ...config };
  for (const { name, data, files } of records) {
    const content = data.sectionContent?.map(({ actionLabel, actionLink, sectionItems, category, ...section }) => ({
      ...section,
      category: category ?? [],
      action: { label: actionLabel, link: actionLink },
      items: (sectionItems ?? []).map(({ image, label, link }) => ({
        image: { src: fileOf(files, image)?.path, altText: label },
        label,
        link,
      })),
    }));
    for (const phase of data.category ?? []) {
      if (data.active === false) delete mapped[phase];
      else mapped[phase] = { name, content: content ?? [] };
    }
  }
  return mapped;
}

export function mapOverflowCarousel(records: HomeRecord[]): OverflowCarousel[] {
  return activeOf(records).map(({ data, files }) => ({
    category: data.category,
    elements: (data.sectionContent ?? []).map(({ sectionItems, ...section }) => ({
      ...section,
      sectionItems: sectionItems?.map(({ image, ...item }) => {
        const file = fileOf(files, image);
        return { ...item, src: file?.path, alt: file?.name };
      }),
    })),
  }));
}

export const mapCopyBlocks = (records: HomeRecord[]): CopyBlock[] =>
  activeOf(records).map(({ data: { category, copyBlock } }) => ({ category, ...copyBlock }));

export const mapCruise101Headers = (records: HomeRecord[]): Cruise101Header[] =>
  activeOf(records).flatMap(({ data: { category, cruise101Header } }) =>
    category?.length && cruise101Header ? [{ category, ...cruise101Header }] : [],
  );
