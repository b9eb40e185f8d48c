import { type FileRef, resolveFileRef } from "#core/contentFiles";
import type { ContentPage, ContentPageLink, ContentRecord, HomepageConfig, PageRecord } from "../types/content";

/** Returns whether a content page's button triggers an action, or opens an internal or external link. */
function getLinkType({ action, url, text }: ContentPageLink): ContentPageLink["type"] {
  if (action && text) return "action";
  if (!url || !text) return "";
  return url.startsWith("/") ? "internal" : "external";
}

/** Converts a content page to the format that the screens use. Leaves out the image if its file is missing. */
export function mapAnchorPage({ id, root, files, data }: PageRecord): ContentPage {
  const { body, headline, subhead, template, link, image } = data;
  const file = resolveFileRef(image, "img", files);
  return {
    id,
    body,
    headline,
    root,
    subhead,
    template,
    ...(link && { link: { ...link, type: getLinkType(link) } }),
    ...(file && { image: { alt: image?.alt, src: file.path } }),
  };
}

/** Returns the paths of a restaurant's images, or null for missing ones. */
export function restaurantImageRefs({ data, files }: Pick<ContentRecord, "data" | "files">) {
  const getFilePath = (key: string) => resolveFileRef(data, key, files)?.path ?? null;
  return { logo: getFilePath("logo"), food: getFilePath("food"), venue: getFilePath("venue") };
}

interface MealEntry {
  meal: string;
}
type MealsByName<Fields> = Partial<Record<"breakfast" | "lunch" | "dinner", Fields>>;
/** Returns the meals as a list. In older content, the meals are an object with a property for each meal of the day. */
export function normalizeMeals<Fields extends object>(meals?: (Fields & MealEntry)[] | MealsByName<Fields> | null) {
  const list = Array.isArray(meals)
    ? meals
    : (["breakfast", "lunch", "dinner"] as const).flatMap((meal) => (meals?.[meal] ? [{ meal, ...meals[meal] }] : []));
  return list.map((entry) => ({ ...entry, meal: entry.meal.toLowerCase() }) as Fields & MealEntry);
}

/** Page with tiles, e.g. the list of restaurants, in the content service's format. */
export type TilePageRecord = ContentRecord<{
  active?: boolean;
  header?: { image?: FileRef; text?: string };
  sectionContent?: {
    name?: string;
    size?: "SMALL" | "MEDIUM" | "LARGE";
    actionLabel?: string;
    actionLink?: string;
    sectionItems?: { id?: string; label?: string; status?: string; link?: string; image?: FileRef }[];
  }[];
}>;

export function toTilePage({ name, data, files }: TilePageRecord): HomepageConfig {
  const getImage = (record?: { image?: FileRef }) => ({ src: resolveFileRef(record, "image", files)?.path });
  return {
    name,
    header: { image: getImage(data.header), text: data.header?.text },
    content: (data.sectionContent ?? []).map(({ name, size, actionLabel, actionLink, sectionItems = [] }) => ({
      name,
      size,
      action: { label: actionLabel, link: actionLink },
      items: sectionItems.map(({ id = "", label, status, link, ...item }) => ({
        id,
        label,
        status,
        link,
        image: getImage(item),
      })),
    })),
  };
}
