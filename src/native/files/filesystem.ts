import { callPlugin, getPlugin, runPluginAction } from "../bridge";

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
/** Encodings of a file's content. */
const FILE_ENCODINGS = { UTF8: "utf8", ASCII: "ascii", Base64: "base64" } as const;
type FileEncoding = (typeof FILE_ENCODINGS)[keyof typeof FILE_ENCODINGS];

interface FileLocation {
  path: string;
  directory: Directory;
}
interface CopyOptions {
  from: string;
  to: string;
  directory: Directory;
}
interface FilesystemPlugin {
  requestPermissions(): Promise<{ publicStorage: string }>;
  checkPermissions(): Promise<{ publicStorage: string }>;
  readFile(options: FileLocation & { encoding: FileEncoding }): Promise<{ data: string }>;
  writeFile(options: FileLocation & { data: string; encoding?: FileEncoding }): Promise<unknown>;
  deleteFile(options: FileLocation): Promise<void>;
  mkdir(options: FileLocation & { recursive: boolean }): Promise<void>;
  rmdir(options: FileLocation & { recursive: boolean }): Promise<void>;
  readdir(options: FileLocation): Promise<{ files: unknown[] }>;
  stat(options: FileLocation): Promise<Record<string, unknown>>;
  getUri(options: FileLocation): Promise<{ uri: string }>;
  copy(options: CopyOptions): Promise<unknown>;
  rename(options: CopyOptions): Promise<unknown>;
}

const callFilesystem = <Result>(call: (files: FilesystemPlugin) => Result) => callPlugin("Filesystem", call);
const runFilesystemAction = (call: (files: FilesystemPlugin) => unknown) => runPluginAction("Filesystem", call);

/** The phone's file system. All calls return false if the plugin is missing or fails. */
export const filesystem = {
  Directory,
  Encoding: FILE_ENCODINGS,
  isAvailable: () => !!getPlugin("Filesystem"),
  requestPermissions: () => callFilesystem((files) => files.requestPermissions()),
  checkPermissions: () => callFilesystem((files) => files.checkPermissions()),
  readFile: (path: string, directory: Directory, encoding: FileEncoding = "utf8") =>
    callFilesystem(async (files) => (await files.readFile({ path, directory, encoding })).data),
  writeFile: (path: string, data: string, directory: Directory, encoding: FileEncoding = "utf8") =>
    runFilesystemAction((files) => files.writeFile({ path, data, directory, encoding })),
  /** Writes binary data, given as base64. The plugin only decodes base64 if no encoding is set. */
  writeBytes: (path: string, base64: string, directory: Directory) =>
    runFilesystemAction((files) => files.writeFile({ path, data: base64, directory })),
  deleteFile: (path: string, directory: Directory) =>
    runFilesystemAction((files) => files.deleteFile({ path, directory })),
  mkdir: (path: string, directory: Directory, recursive = false) =>
    runFilesystemAction((files) => files.mkdir({ path, directory, recursive })),
  rmdir: (path: string, directory: Directory, recursive = false) =>
    runFilesystemAction((files) => files.rmdir({ path, directory, recursive })),
  readdir: (path: string, directory: Directory) =>
    callFilesystem(async (files) => (await files.readdir({ path, directory })).files),
  stat: (path: string, directory: Directory) => callFilesystem((files) => files.stat({ path, directory })),
  getUri: (path: string, directory: Directory) =>
    callFilesystem(async (files) => (await files.getUri({ path, directory })).uri),
  copy: (from: string, to: string, directory: Directory) =>
    runFilesystemAction((files) => files.copy({ from, to, directory })),
  rename: (from: string, to: string, directory: Directory) =>
    runFilesystemAction((files) => files.rename({ from, to, directory })),
};
