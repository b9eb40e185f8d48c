export interface Tile {
  /** On the dining page, the restaurant's key, or "" if the tile isn't a restaurant. Not set on other pages. */
  id?: string;
  label: string;
  /** Line below the label, e.g. the cuisine. */
  status?: string;
  link: string;
  image: { ref: string };
}

/** Section with tiles, e.g. on the home page. */
export interface TileSection {
  name: string;
  size: "SMALL" | "MEDIUM" | "LARGE";
  /** Link beside the section's name. */
  action?: { label: string; link: string };
  items: Tile[];
}

/** Returns a page's `sectionContent` field. */
export const toSectionContent = (sections: TileSection[]) =>
  sections.map(({ name, size, action, items }) => ({
    name,
    size,
    actionLabel: action?.label ?? "",
    actionLink: action?.link ?? "",
    sectionItems: items,
  }));
