import { File } from "../frame/Service";
import { flagList } from "../world/flags";
import type { World } from "../world/World";

const TYPES: Record<string, string> = {
  svg: "image/svg+xml",
  jpg: "image/jpeg",
  pdf: "application/pdf",
  txt: "text/plain; charset=utf-8",
  json: "application/json",
};

const FILE_NAME = /^[\w-]+\.(svg|jpg|pdf|txt|json)$/;

export const isFileName = (text: string) => FILE_NAME.test(text);

const mimeType = (name: string) => TYPES[name.split(".").at(-1) ?? ""] ?? "application/octet-stream";

/** How a record lists a file that it mentions. */
export const fileEntry = (name: string) => ({
  id: name,
  name,
  mimeType: mimeType(name),
  path: `content/quillmar/files/${name}`,
});

/** Made when it is asked for. */
export function contentFile(world: World, name: string): File | undefined {
  if (name === "featureFlags.json") return new File(mimeType(name), JSON.stringify(flagList(world)));
  return undefined;
}
