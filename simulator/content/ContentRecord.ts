import { CONTENT_ROOT } from "../world/brand";

/**
 * Record that the editors have published, e.g. a restaurant or a page. The content service adds the URLs of the files
 * and records that `data` refers to.
 */
export interface ContentRecord {
  id: string;
  name: string;
  /** Defaults to the brand's root. Records about a single ship have the ship's code as their root. */
  root?: string;
  type: string;
  /**
   * Editorial content. It refers to files by name, e.g. "harbor.svg", and to other records by path, e.g.
   * "content/quillmar/dining/KELVO". Some fields contain this string itself. Others contain an object with `ref` or
   * `pathRef`.
   */
  data: Record<string, unknown>;
}

export const getRecordPath = ({ root = CONTENT_ROOT, type, id }: ContentRecord) => `content/${root}/${type}/${id}`;

/** Returns a reference to a file, in the format that most fields use. */
export const toFileRef = (name: string) => ({ ref: name });

/** Returns a reference to a record, in the format that most fields use. `path` is e.g. "dining/KELVO". */
export const toRecordRef = (path: string, root = CONTENT_ROOT) => ({ pathRef: `content/${root}/${path}` });

/** Creates a record of the given type for each entry. */
export const toContentRecords = <Entry>(
  type: string,
  entries: Entry[],
  describe: (entry: Entry, index: number) => Omit<ContentRecord, "type">,
): ContentRecord[] => entries.map((entry, index) => ({ type, ...describe(entry, index) }));
