import { readdirSync, readFileSync } from "node:fs";

const PICTURE_FILES = new Set(readdirSync(new URL(".", import.meta.url)).filter((file) => file.endsWith(".svg")));

/**
 * Returns the SVG file with this name, e.g. "eagle". The name may come from a URL, so read only files that are known to
 * be in this folder.
 */
export function getPictureSvg(name: string): string | undefined {
  const file = `${name}.svg`;
  return PICTURE_FILES.has(file) ? readFileSync(new URL(file, import.meta.url), "utf8") : undefined;
}
