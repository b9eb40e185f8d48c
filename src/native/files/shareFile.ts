import { getPlugin } from "../bridge";
import { filesystem } from "./filesystem";

interface SharePlugin {
  share(options: { title: string; text: string; url: string; dialogTitle: string }): Promise<unknown>;
}

interface ShareFileOptions {
  name: string;
  /** The bytes as base64. */
  data: string;
  title: string;
  /** Over the list of apps to choose from. */
  dialogTitle: string;
}

const getSharePlugin = () => getPlugin<SharePlugin>("Share");

/** Never in a browser. */
export const canShareFiles = () => filesystem.isAvailable() && !!getSharePlugin();

/** Keeps a file among the guest's documents and asks where else it is to go. */
export async function shareFile({ name, data, title, dialogTitle }: ShareFileOptions) {
  const { Documents } = filesystem.Directory;
  if (!(await filesystem.writeBytes(name, data, Documents))) throw new Error("Failed to write file");
  const url = await filesystem.getUri(name, Documents);
  if (!url) throw new Error("Failed to get file URI");
  await getSharePlugin()?.share({ title, text: "", url, dialogTitle });
}
