import { catalogPicture } from "../content/ashore";
import { type ContentRecord, recordPath } from "../content/ContentRecord";
import { contentFile, fileEntry, isFileName } from "../content/files";
import { recordsOf } from "../content/records";
import { findRecord, search } from "../content/search";
import type { Address } from "../frame/address";
import { notFound } from "../frame/refusal";
import { type Call, File, type Service } from "../frame/Service";
import { CONTENT_ROOT, FLEET_CODE } from "../world/brand";
import type { World } from "../world/World";

/** Every text within the record's data. */
function textsIn(value: unknown): string[] {
  if (typeof value === "string") return [value];
  return typeof value === "object" && value !== null ? Object.values(value).flatMap(textsIn) : [];
}

/** The record as sent: with the files and, when hydrated, the records that its data mentions. */
function published(world: World, record: ContentRecord, isHydrated: boolean): object {
  const texts = [...new Set(textsIn(record.data))];
  const files = texts.filter(isFileName).map((name) => [name, fileEntry(name)]);
  const references = (isHydrated ? texts : []).flatMap((text) => {
    const found = text.startsWith("content/") && findRecord(recordsOf(world), text);
    return found ? [[text, published(world, found, true)]] : [];
  });
  return {
    ...record,
    root: record.root ?? CONTENT_ROOT,
    path: recordPath(record),
    state: "published",
    files: Object.fromEntries(files),
    references: Object.fromEntries(references),
  };
}

/** Published for other apps. */
const TYPES_OF_OTHERS = ["lifeonboard", "bountiva"];
const isOfOthers = ({ r, t = "" }: Call["query"]) =>
  TYPES_OF_OTHERS.includes(t) || (r === "main" && CONTENT_ROOT !== "main");

function answerSearch({ world, query, markNeverExpected }: Call) {
  if (isOfOthers(query)) markNeverExpected();
  const { results, page } = search(recordsOf(world), query);
  return {
    results: results.map((record) => published(world, record, query.hydrate !== "false")),
    page,
    query: query.q ?? "",
    root: query.r ?? "",
    type: query.t ?? "",
  };
}

function fileNamed(world: World, name: string) {
  const file = contentFile(world, name);
  if (!file) throw notFound("File");
  return file;
}

/**
 * Whether the phone is on the ship: the cloud's name leads to the ship's own server there, which says so. It is a plain file,
 * which browsers keep.
 */
const networkProbe = ({ world, root }: { world: World; root: Address["root"] }) => {
  const place = root === "cloud" && world.network === "ship" ? "ship\n" : "cloud\n";
  return new File("text/plain", place, { "cache-control": "max-age=86400" });
};

export const content: Service = {
  area: "content",
  open: {
    "GET /myip": networkProbe,
    "GET /anchor/api/search": answerSearch,
    "GET /anchor/api/content/:root/files/:name": ({ world, params }) => fileNamed(world, params.name ?? ""),
    "GET /content/onboard-experience/shorex/catalog/:name": ({ world, params }) =>
      fileNamed(world, `${catalogPicture(params.name ?? "")}.svg`),
    "GET /content/onboard-experience/icons/:name": ({ world }) => fileNamed(world, "heritage.svg"),
    [`GET /content/dam/${FLEET_CODE.toLowerCase()}/vexlo/label.json`]: () => ({
      bookingError: "We could not add that booking. Please check the number, or call us and we will add it for you.",
    }),
  },
  neverExpected: ["GET /content/dam/vrx/vexlo/vovodivs-offer.json", "GET /content/dam/vrx/fonts/*"],
};
