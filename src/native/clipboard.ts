import { getPlugin, tellPlugin } from "./bridge";

interface ClipboardPlugin {
  write(options: { string: string }): Promise<unknown>;
}

/** By the phone's plugin, else by the browser; false when neither can. */
export async function copyText(text: string) {
  if (getPlugin("Clipboard"))
    return tellPlugin("Clipboard", (plugin: ClipboardPlugin) => plugin.write({ string: text }));
  if (!navigator.clipboard) return false;
  await navigator.clipboard.writeText(text);
  return true;
}
