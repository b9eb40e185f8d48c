import { CONTENT_ROOT } from "../world/brand";

/**
 * Record that the editors have published, e.g. a restaurant or a page. The content service adds the URLs of the files
 * and records to which `data` refers.
 */
export interface ContentRecord {
  id: string;
  name: string;
  /** Defaults to the brand's root. Records about a single ship have the ship's code as their root. */
  root?: string;
  type: string;
  /**
   * Content that the editors have entered. It refers to files by name, e.g. "harbor.svg", and to other records by path,
   * e.g. "content/quillmar/dining/KELVO". Some fields contain this string itself, others an object with `ref` or
   * `pathRef`.
   */
  data: Record<string, unknown>;
}

export const getRecordPath = ({ root = CONTENT_ROOT, type, id }: ContentRecord) => `content/${root}/${type}/${id}`;

/** Returns the object with which most fields refer to a file. */
export const toFileRef = (name: string) => ({ ref: name });

/** Returns the object with which most fields refer to a record. `path` is e.g. "dining/KELVO". */
export const toRecordRef = (path: string, root = CONTENT_ROOT) => ({ pathRef: `content/${root}/${path}` });

/** Creates a record of the same type for each entry of a table. */
export const toContentRecords = <Entry>(
  type: string,
  entries: Entry[],
  describe: (entry: Entry, index: number) => Omit<ContentRecord, "type">,
): ContentRecord[] => entries.map((entry, index) => ({ type, ...describe(entry, index) }));
