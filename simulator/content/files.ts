import { File } from "../frame/Service";
import { picture } from "../pictures/picture";
import { CONTENT_ROOT } from "../world/brand";
import { flagList } from "../world/flags";
import type { World } from "../world/World";
import { findDocument } from "./documents";
import { pdf } from "./pdf";

const TYPES: Record<string, string> = {
  svg: "image/svg+xml",
  pdf: "application/pdf",
  txt: "text/plain; charset=utf-8",
  json: "application/json",
};

export const isFileName = (text: string) => /^[\w-]+\.(svg|pdf|txt|json)$/.test(text);

const typeOf = (name: string) => TYPES[name.split(".")[1] ?? ""] ?? "application/octet-stream";

/** How a record lists a file that it mentions. */
export const fileEntry = (name: string) => ({
  id: name,
  name,
  mimeType: typeOf(name),
  path: `content/${CONTENT_ROOT}/files/${name}`,
});

function contentOf(fileName: string): string | Buffer | undefined {
  const [name = "", ending] = fileName.split(".");
  if (ending === "svg") return picture(name);
  const document = findDocument(name);
  if (!document) return undefined;
  return ending === "pdf" ? pdf(document) : [document.title, "", ...document.lines].join("\n");
}

/** Files are made when they are asked for; the flags are plain data. */
export function contentFile(world: World, name: string) {
  if (name === "featureFlags.json") return flagList(world);
  const content = contentOf(name);
  return content === undefined ? undefined : new File(typeOf(name), content, { "cache-control": "max-age=3600" });
}
