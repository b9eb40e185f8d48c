/*
 * Finds a content file by name and creates its content on request: the flag list from the world,
 * pictures by their name, and documents as PDF or plain text.
 */
import { FileResponse } from "../http/Service";
import { getPictureSvg } from "../pictures/getPictureSvg";
import { CONTENT_ROOT } from "../world/brand";
import { getFlagList } from "../world/flags";
import type { World } from "../world/World";
import { createPdf } from "./createPdf";
import { findDocument } from "./documents";

const MIME_TYPES: Record<string, string> = {
  svg: "image/svg+xml",
  pdf: "application/pdf",
  txt: "text/plain; charset=utf-8",
  json: "application/json",
};

/**
 * Allows exactly one dot, which the splitting into name and ending relies on.
 */
export const isFileName = (text: string) => /^[\w-]+\.(svg|pdf|txt|json)$/.test(text);

const getMimeType = (name: string) => MIME_TYPES[name.split(".")[1] ?? ""] ?? "application/octet-stream";

/** Returns a file's entry for the list of files in a record. */
export const toFileEntry = (name: string) => ({
  id: name,
  name,
  mimeType: getMimeType(name),
  path: `content/${CONTENT_ROOT}/files/${name}`,
});

function createFileContent(fileName: string): string | Buffer | undefined {
  const [name = "", ending] = fileName.split(".");
  if (ending === "svg") return getPictureSvg(name);
  const document = findDocument(name);
  if (!document) return undefined;
  // Any ending other than svg and pdf gives the document as plain text.
  return ending === "pdf" ? createPdf(document) : [document.title, "", ...document.lines].join("\n");
}

/** Returns a file by name. Pictures and documents are created when they are requested. */
export function findContentFile(world: World, name: string) {
  // Comes first because the flag list is neither a picture nor a document.
  if (name === "featureFlags.json") return getFlagList(world);
  const content = createFileContent(name);
  // Compares with undefined so that an empty text still counts as a file.
  return content === undefined
    ? undefined
    : new FileResponse(getMimeType(name), content, { "cache-control": "max-age=3600" });
}
