import { getPlugin } from "../bridge";

const MimeType = {
  PDF: "application/pdf",
  DOC: "application/msword",
  DOCX: "application/vnd.openxmlformats-officedocument.wordprocessingml.document",
  XLS: "application/vnd.ms-excel",
  XLSX: "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
  TXT: "text/plain",
  JPG: "image/jpeg",
  PNG: "image/png",
  MP4: "video/mp4",
  ZIP: "application/zip",
} as const;

interface FileOpenerPlugin {
  open(options: { filePath: string; contentType: string; openWithDefault: boolean }): Promise<void>;
}

interface OpenFileCallbacks {
  success(): void;
  error(error: unknown): void;
}

export const fileOpener = {
  MimeType,
  isAvailable: () => !!getPlugin("FileOpener"),

  /** Opens a file in the phone's default app for its type. */
  async open(filePath: string, contentType: string, callbacks: OpenFileCallbacks) {
    const plugin = getPlugin<FileOpenerPlugin>("FileOpener");
    try {
      if (!plugin) throw new Error("Plugin not available");
      await plugin.open({ filePath, contentType, openWithDefault: true });
    } catch (error) {
      callbacks.error(error);
      return error;
    }
    callbacks.success();
  },
};
