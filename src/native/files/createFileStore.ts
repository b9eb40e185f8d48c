import { bridgeCore } from "../bridge";
import { filesystem } from "./filesystem";

type PickerMode = "read" | "readwrite";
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

/** Where files are kept: each call gives the address under which the file is found again. */
interface FileStore {
  save(name: string, blob: Blob): Promise<string>;
  write(name: string, stream: ReadableStream<Uint8Array>): Promise<string>;
  read(name: string): Promise<string | null>;
  getUrl(name: string): Promise<string>;
}

function throwIfFalse<Answer>(answer: Answer | false, message: string): Answer {
  if (answer === false) throw new Error(message);
  return answer;
}

const { Data } = filesystem.Directory;

const phone: FileStore = {
  async save(name, blob) {
    throwIfFalse(await filesystem.writeFile(name, await blob.text(), Data), "Failed to write file");
    return phone.getUrl(name);
  },
  async write(name, stream) {
    const bytes = new Uint8Array(await new Response(stream).arrayBuffer());
    const text = Array.from(bytes, (byte) => String.fromCharCode(byte)).join("");
    throwIfFalse(await filesystem.writeBytes(name, btoa(text), Data), "Failed to write stream");
    return phone.getUrl(name);
  },
  read: async (name) => throwIfFalse(await filesystem.readFile(name, Data), "Failed to read file"),
  getUrl: async (name) => throwIfFalse(await filesystem.getUri(name, Data), "Failed to get file URI"),
};

/** The guest picks the file, once for each name. */
function createPickerFileStore(): FileStore {
  const handles = new Map<string, FileSystemFileHandle>();
  const getFileHandle = async (name: string, mode: PickerMode) => {
    const picked =
      handles.get(name) ??
      (mode === "readwrite"
        ? await window.showSaveFilePicker?.({ suggestedName: name, types: PICKER_FILE_TYPES })
        : (await window.showOpenFilePicker?.({ types: PICKER_FILE_TYPES }))?.[0]);
    if (!picked) throw new Error("No file was picked");
    handles.set(name, picked);
    return picked;
  };
  return {
    async save(name, blob) {
      const handle = await getFileHandle(name, "readwrite");
      await blob.stream().pipeTo(await handle.createWritable());
      return handle.name;
    },
    async write(name, stream) {
      const handle = await getFileHandle(name, "readwrite");
      await stream.pipeTo(await handle.createWritable());
      return handle.name;
    },
    read: async (name) => (await (await getFileHandle(name, "read")).getFile()).text(),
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

/** Files of the app: on the phone, else where the guest's browser lets it write, else until the page closes. */
export function createFileStore(): FileStore {
  if (bridgeCore.isNativePlatform() && filesystem.isAvailable()) return phone;
  return window.showSaveFilePicker ? createPickerFileStore() : createMemoryFileStore();
}
