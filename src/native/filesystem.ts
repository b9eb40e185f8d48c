import { askPlugin, getPlugin, tellPlugin } from "./bridge";

const Directory = {
  Documents: "DOCUMENTS",
  Data: "DATA",
  Cache: "CACHE",
  External: "EXTERNAL",
  ExternalStorage: "EXTERNAL_STORAGE",
  Library: "LIBRARY",
  Files: "FILES",
} as const;
type Directory = (typeof Directory)[keyof typeof Directory];
/** Bytes are given as base64, whatever they are to be. */
const FILE_ENCODINGS = { UTF8: "utf8", ASCII: "ascii", Base64: "base64" } as const;
type FileEncoding = (typeof FILE_ENCODINGS)[keyof typeof FILE_ENCODINGS];

interface Place {
  path: string;
  directory: Directory;
}
interface Move {
  from: string;
  to: string;
  directory: Directory;
}
interface FilesystemPlugin {
  requestPermissions(): Promise<{ publicStorage: string }>;
  checkPermissions(): Promise<{ publicStorage: string }>;
  readFile(options: Place & { encoding: FileEncoding }): Promise<{ data: string }>;
  writeFile(options: Place & { data: string; encoding?: FileEncoding }): Promise<unknown>;
  deleteFile(options: Place): Promise<void>;
  mkdir(options: Place & { recursive: boolean }): Promise<void>;
  rmdir(options: Place & { recursive: boolean }): Promise<void>;
  readdir(options: Place): Promise<{ files: unknown[] }>;
  stat(options: Place): Promise<Record<string, unknown>>;
  getUri(options: Place): Promise<{ uri: string }>;
  copy(options: Move): Promise<unknown>;
  rename(options: Move): Promise<unknown>;
}

const ask = <Answer>(call: (files: FilesystemPlugin) => Answer) => askPlugin("Filesystem", call);
const tell = (call: (files: FilesystemPlugin) => unknown) => tellPlugin("Filesystem", call);

/** The phone's files. Every call answers false without the plugin or when it fails. */
export const filesystem = {
  Directory,
  Encoding: FILE_ENCODINGS,
  isAvailable: () => !!getPlugin("Filesystem"),
  requestPermissions: () => ask((files) => files.requestPermissions()),
  checkPermissions: () => ask((files) => files.checkPermissions()),
  readFile: (path: string, directory: Directory, encoding: FileEncoding = "utf8") =>
    ask(async (files) => (await files.readFile({ path, directory, encoding })).data),
  writeFile: (path: string, data: string, directory: Directory, encoding: FileEncoding = "utf8") =>
    tell((files) => files.writeFile({ path, data, directory, encoding })),
  /** Without an encoding the phone takes base64 for the bytes that it stands for. */
  writeBytes: (path: string, base64: string, directory: Directory) =>
    tell((files) => files.writeFile({ path, data: base64, directory })),
  deleteFile: (path: string, directory: Directory) => tell((files) => files.deleteFile({ path, directory })),
  mkdir: (path: string, directory: Directory, recursive = false) =>
    tell((files) => files.mkdir({ path, directory, recursive })),
  rmdir: (path: string, directory: Directory, recursive = false) =>
    tell((files) => files.rmdir({ path, directory, recursive })),
  readdir: (path: string, directory: Directory) =>
    ask(async (files) => (await files.readdir({ path, directory })).files),
  stat: (path: string, directory: Directory) => ask((files) => files.stat({ path, directory })),
  getUri: (path: string, directory: Directory) => ask(async (files) => (await files.getUri({ path, directory })).uri),
  copy: (from: string, to: string, directory: Directory) => tell((files) => files.copy({ from, to, directory })),
  rename: (from: string, to: string, directory: Directory) => tell((files) => files.rename({ from, to, directory })),
};
