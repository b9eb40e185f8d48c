import { logApp } from "#core/loggers";
import { callPlugin, getPlugin } from "./bridge";

interface ClipboardPlugin {
  write(options: { string: string }): Promise<unknown>;
  read(): Promise<{ type: string; value: string }>;
}

/** That of the phone. Every call answers false without it or when it fails. */
const clipboard = {
  isAvailable: () => !!getPlugin("Clipboard"),
  writeText: (text: string) =>
    callPlugin(
      "Clipboard",
      async (plugin: ClipboardPlugin) => {
        await plugin.write({ string: text });
        return true;
      },
      "Failed to write to clipboard:",
    ),
  readText: () => callPlugin("Clipboard", (plugin: ClipboardPlugin) => plugin.read(), "Failed to read from clipboard:"),
};

/** By the phone's plugin, else by the browser; false when neither can. */
export async function copyText(text: string) {
  if (clipboard.isAvailable()) {
    logApp("using the native clipboard");
    return clipboard.writeText(text);
  }
  logApp("default clipboard polyfill");
  if (!navigator.clipboard) return false;
  await navigator.clipboard.writeText(text);
  return true;
}
