import { logFile } from "#core/loggers";
import { bridgeCore } from "../bridge";
import { openInAppBrowserUrl } from "../openInAppBrowserUrl";
import { createFileStore } from "./createFileStore";
import { fileOpener } from "./fileOpener";
import { filesystem } from "./filesystem";

async function ensureStoragePermission() {
  const isGranted = (permissions: { publicStorage: string } | false) =>
    permissions && permissions.publicStorage === "granted";
  if (isGranted(await filesystem.checkPermissions())) return;
  if (!isGranted(await filesystem.requestPermissions())) throw new Error("Filesystem permission denied");
}

function toWebViewUrl(uri: string) {
  try {
    return bridgeCore.convertFileSrc(uri) || uri;
  } catch (error) {
    logFile("Error converting file src", error);
    return uri;
  }
}

async function saveStream(stream: ReadableStream<Uint8Array>, name: string): Promise<string> {
  logFile(`writing stream to file: ${name}`);
  const path = await createFileStore().write(name, stream);
  logFile(`saved to path: ${name}`, path);
  return path;
}

/**
 * Tries to copy a file to the phone's public storage, and returns the copy's URL. The file plugin looks for the source
 * inside `ExternalStorage`, so it doesn't find files in the app's own folder. The caller then opens the original file.
 */
async function copyToDownloads(path: string): Promise<string> {
  try {
    logFile("copying to download folder");
    if (!path) throw new Error("Invalid source file path");
    await ensureStoragePermission();

    const { ExternalStorage } = filesystem.Directory;
    const sourcePath = path.replace(/^file:\/\//, "");
    logFile("Resolved source file", sourcePath);
    const targetName = `${Date.now()}_${sourcePath.split("/").pop() || `file_${Date.now()}`}`;
    logFile("Resolved download folder", targetName);
    logFile("Copy file to downloads");
    if (!(await filesystem.copy(sourcePath, targetName, ExternalStorage))) {
      throw new Error("Failed to copy file to download folder");
    }
    const uri = await filesystem.getUri(targetName, ExternalStorage);
    if (!uri) throw new Error("Failed to get URI of copied file");
    const url = toWebViewUrl(uri);
    logFile(`result path: ${url}`);
    return url;
  } catch (error) {
    logFile("Error saving data", error);
    throw error;
  }
}

const openPdfFile = (path: string) =>
  new Promise<void>((resolve, reject) => {
    fileOpener.open(path, fileOpener.MimeType.PDF, { success: resolve, error: reject });
  });

/** Opens a PDF in the phone's viewer. If `url` is a web address, the file is downloaded first. */
async function openPdfOnAndroid(url: string) {
  try {
    if (!url.startsWith("http")) {
      logFile("opening path", url);
      await openPdfFile(url);
      return;
    }
    logFile("fetching path", url);
    const response = await fetch(url);
    // A Wi-Fi network that requires a sign-in responds to every request with its own HTML page. Don't open that page as
    // a PDF.
    const isHtmlPage = response.headers.get("content-type")?.startsWith("text/html");
    if (!response.ok || !response.body || isHtmlPage) {
      logFile("failed fetching");
      throw new Error("Failed to fetch");
    }
    const path = await saveStream(response.body, "file.pdf");
    // If the copy can't be created or opened, open the app's own file instead.
    await copyToDownloads(path)
      .then(openPdfFile)
      .catch(() => openPdfFile(path));
  } catch (error) {
    logFile("Error opening PDF on Android", error);
    openInAppBrowserUrl(url, "_system");
  }
}

/**
 * Opens a document in the phone's viewer on Android, and in the browser on other devices. If the viewer fails, Android
 * also uses the browser.
 */
export async function openFile(url: string) {
  logFile("opening file", url);
  if (bridgeCore.getPlatform() === "android") await openPdfOnAndroid(url);
  else {
    logFile("opening path in browser");
    openInAppBrowserUrl(url, "_blank");
  }
}
