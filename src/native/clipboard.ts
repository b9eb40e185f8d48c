import { logApp } from "#core/loggers";
import { callPlugin, getPlugin } from "./bridge";

interface ClipboardPlugin {
  write(options: { string: string }): Promise<unknown>;
  read(): Promise<{ type: string; value: string }>;
}

/** The phone's clipboard. All calls return false if the plugin is missing or fails. */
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

/** Copies a string with the phone's clipboard, or else with the browser's. Returns false if neither is available. */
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
