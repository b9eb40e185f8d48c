import { isNativePlatform } from "../bridge";
import { filesystem } from "./filesystem";

interface PickerOptions {
  suggestedName?: string;
  types: { description: string; accept: Record<string, string[]> }[];
}

declare global {
  interface FileSystemFileHandle {
    createWritable(): Promise<WritableStream<Uint8Array>>;
  }
  interface Window {
    showSaveFilePicker?(options: PickerOptions): Promise<FileSystemFileHandle>;
    showOpenFilePicker?(options: PickerOptions): Promise<FileSystemFileHandle[]>;
  }
}

const PICKER_FILE_TYPES = [{ description: "Text Files", accept: { "text/plain": [".txt"] } }];

/**
 * Storage for files. `save` and `write` return the URL or name under which the file was stored. On the phone, `save`
 * can only store text, but `write` can also store binary data. The app only uses `write`, to open PDFs on Android.
 */
interface FileStore {
  save(name: string, blob: Blob): Promise<string>;
  write(name: string, stream: ReadableStream<Uint8Array>): Promise<string>;
  read(name: string): Promise<string | null>;
  getUrl(name: string): Promise<string>;
}

function throwIfFalse<Result>(result: Result | false, message: string): Result {
  if (result === false) throw new Error(message);
  return result;
}

const { Data } = filesystem.Directory;

const phoneFileStore: FileStore = {
  async save(name, blob) {
    throwIfFalse(await filesystem.writeFile(name, await blob.text(), Data), "Failed to write file");
    return phoneFileStore.getUrl(name);
  },
  async write(name, stream) {
    const bytes = new Uint8Array(await new Response(stream).arrayBuffer());
    const text = Array.from(bytes, (byte) => String.fromCharCode(byte)).join("");
    throwIfFalse(await filesystem.writeBytes(name, btoa(text), Data), "Failed to write stream");
    return phoneFileStore.getUrl(name);
  },
  read: async (name) => throwIfFalse(await filesystem.readFile(name, Data), "Failed to read file"),
  getUrl: async (name) => throwIfFalse(await filesystem.getUri(name, Data), "Failed to get file URI"),
};

async function pickFileToOpen() {
  const [handle] = (await window.showOpenFilePicker?.({ types: PICKER_FILE_TYPES })) ?? [];
  return handle;
}
const pickFileToSave = async (suggestedName: string) =>
  window.showSaveFilePicker?.({ suggestedName, types: PICKER_FILE_TYPES });

/** Creates a store that asks the guest to pick each file. It asks only once for each name. */
function createPickerFileStore(): FileStore {
  const handles = new Map<string, FileSystemFileHandle>();
  const getFileHandle = async (name: string, pickFile: typeof pickFileToSave) => {
    const handle = handles.get(name) ?? (await pickFile(name));
    if (!handle) throw new Error("No file was picked");
    handles.set(name, handle);
    return handle;
  };
  return {
    async save(name, blob) {
      const handle = await getFileHandle(name, pickFileToSave);
      await blob.stream().pipeTo(await handle.createWritable());
      return handle.name;
    },
    async write(name, stream) {
      const handle = await getFileHandle(name, pickFileToSave);
      await stream.pipeTo(await handle.createWritable());
      return handle.name;
    },
    async read(name) {
      const handle = await getFileHandle(name, pickFileToOpen);
      return (await handle.getFile()).text();
    },
    getUrl: async (name) => name,
  };
}

function createMemoryFileStore(): FileStore {
  const blobs = new Map<string, Blob>();
  return {
    async save(name, blob) {
      blobs.set(name, blob);
      return name;
    },
    async write(name, stream) {
      blobs.set(name, await new Response(stream).blob());
      return name;
    },
    read: async (name) => (await blobs.get(name)?.text()) ?? null,
    getUrl: async (name) => name,
  };
}

/**
 * Creates a file store. It uses the phone's storage, or files that the guest picks in the browser. If neither is
 * available, it keeps the files in memory until the page closes.
 */
export function createFileStore(): FileStore {
  if (isNativePlatform() && filesystem.isAvailable()) return phoneFileStore;
  return window.showSaveFilePicker ? createPickerFileStore() : createMemoryFileStore();
}
