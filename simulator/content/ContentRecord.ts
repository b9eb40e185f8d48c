/** What the editors write. The service adds the addresses of what `data` mentions. */
export interface ContentRecord {
  id: string;
  name: string;
  /** "quillmar" unless given; what concerns one ship stands under its code. */
  root?: string;
  type: string;
  /**
   * A file is mentioned by its name, "harbor.svg", another record by its path, "content/quillmar/dining/KELVO".
   * Some fields hold the text itself, others {ref} and {pathRef}.
   */
  data: Record<string, unknown>;
}

export const recordPath = ({ root = "quillmar", type, id }: ContentRecord) => `content/${root}/${type}/${id}`;
