import { CONTENT_ROOT } from "../world/brand";

/** What the editors write. The service adds the addresses of what `data` mentions. */
export interface ContentRecord {
  id: string;
  name: string;
  /** The brand's own unless given; what concerns one ship stands under its code. */
  root?: string;
  type: string;
  /**
   * A file is mentioned by its name, "harbor.svg", another record by its path, "content/quillmar/dining/KELVO".
   * Some fields hold the text itself, others {ref} and {pathRef}.
   */
  data: Record<string, unknown>;
}

export const getRecordPath = ({ root = CONTENT_ROOT, type, id }: ContentRecord) => `content/${root}/${type}/${id}`;

/** Most fields mention a file this way. */
export const toFileRef = (name: string) => ({ ref: name });

/** Most fields mention a record this way: "dining/KELVO". */
export const toRecordRef = (path: string, root = CONTENT_ROOT) => ({ pathRef: `content/${root}/${path}` });

/** One record for each entry of a table, with a speaking id. */
export const toContentRecords = <Entry>(
  type: string,
  entries: Entry[],
  describe: (entry: Entry, index: number) => Omit<ContentRecord, "type">,
): ContentRecord[] => entries.map((entry, index) => ({ type, ...describe(entry, index) }));
