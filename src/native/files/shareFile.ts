import { getPlugin } from "../bridge";
import { filesystem } from "./filesystem";

interface SharePlugin {
  share(options: { title: string; text: string; url: string; dialogTitle: string }): Promise<unknown>;
}

interface ShareFileOptions {
  name: string;
  /** Content of the file, in base64. */
  data: string;
  title: string;
  /** Title above the list of apps that can receive the file. */
  dialogTitle: string;
}

const getSharePlugin = () => getPlugin<SharePlugin>("Share");

/** Whether files can be shared. Always false in a browser. */
export const canShareFiles = () => filesystem.isAvailable() && !!getSharePlugin();

/** Saves a file in the guest's documents, then opens the phone's dialog for sharing it. */
export async function shareFile({ name, data, title, dialogTitle }: ShareFileOptions) {
  const { Documents } = filesystem.Directory;
  if (!(await filesystem.writeBytes(name, data, Documents))) throw new Error("Failed to write file");
  const url = await filesystem.getUri(name, Documents);
  if (!url) throw new Error("Failed to get file URI");
  await getSharePlugin()?.share({ title, text: "", url, dialogTitle });
}
