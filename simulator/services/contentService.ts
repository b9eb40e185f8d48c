import { type ContentRecord, getRecordPath } from "../content/ContentRecord";
import { getTourPictureName } from "../content/excursionsAndSpa";
import { findContentFile, isFileName, toFileEntry } from "../content/files";
import { getContentRecords } from "../content/records";
import { findRecordByPath, searchRecords } from "../content/searchRecords";
import { notFound } from "../http/HttpError";
import type { RequestTarget } from "../http/requestUrl";
import { type Call, FileResponse, type Service } from "../http/Service";
import { CONTENT_ROOT, FLEET_CODE } from "../world/brand";
import type { World } from "../world/World";

/** Returns all strings in a record's data. */
function collectStrings(value: unknown): string[] {
  if (typeof value === "string") return [value];
  return typeof value === "object" && value !== null ? Object.values(value).flatMap(collectStrings) : [];
}

/**
 * Returns a record in the content service's format, with the files that its data refers to. If `isHydrated` is true,
 * also includes the records that it refers to.
 */
function toPublishedRecord(world: World, record: ContentRecord, isHydrated: boolean): object {
  const texts = [...new Set(collectStrings(record.data))];
  const files = texts.filter(isFileName).map((name) => [name, toFileEntry(name)]);
  const references = (isHydrated ? texts : []).flatMap((text) => {
    const found = text.startsWith("content/") && findRecordByPath(getContentRecords(world), text);
    return found ? [[text, toPublishedRecord(world, found, true)]] : [];
  });
  return {
    ...record,
    root: record.root ?? CONTENT_ROOT,
    path: getRecordPath(record),
    state: "published",
    files: Object.fromEntries(files),
    references: Object.fromEntries(references),
  };
}

/** Content types for other apps. This app should never request them. */
const OTHER_APPS_TYPES = ["lifeonboard", "bountiva"];
const isForOtherApps = ({ r, t = "" }: Call["query"]) =>
  OTHER_APPS_TYPES.includes(t) || (r === "main" && CONTENT_ROOT !== "main");

function searchContent({ world, query, markNeverExpected }: Call) {
  if (isForOtherApps(query)) markNeverExpected();
  const { results, page } = searchRecords(getContentRecords(world), query);
  return {
    results: results.map((record) => toPublishedRecord(world, record, query.hydrate !== "false")),
    page,
    query: query.q ?? "",
    root: query.r ?? "",
    type: query.t ?? "",
  };
}

function requireFile(world: World, name: string) {
  const file = findContentFile(world, name);
  if (!file) throw notFound("File");
  return file;
}

/**
 * Tells the app whether the device is on the ship's Wi-Fi. On that network, the cloud's host name resolves to the
 * ship's own server, which returns "ship". Browsers may cache the response, because it is a static file.
 */
const respondToNetworkProbe = ({ world, root }: { world: World; root: RequestTarget["root"] }) => {
  const network = root === "cloud" && world.network === "ship" ? "ship\n" : "cloud\n";
  return new FileResponse("text/plain", network, { "cache-control": "max-age=86400" });
};

export const contentService: Service = {
  area: "content",
  open: {
    "GET /myip": respondToNetworkProbe,
    "GET /anchor/api/search": searchContent,
    "GET /anchor/api/content/:root/files/:name": ({ world, params }) => requireFile(world, params.name ?? ""),
    "GET /content/onboard-experience/shorex/catalog/:name": ({ world, params }) =>
      requireFile(world, `${getTourPictureName(params.name ?? "")}.svg`),
    "GET /content/onboard-experience/icons/:name": ({ world }) => requireFile(world, "heritage.svg"),
    [`GET /content/dam/${FLEET_CODE.toLowerCase()}/vexlo/label.json`]: () => ({
      bookingError: "We could not add that booking. Please check the number, or call us and we will add it for you.",
    }),
  },
  neverExpected: ["GET /content/dam/vrx/vexlo/vovodivs-offer.json", "GET /content/dam/vrx/fonts/*"],
};
