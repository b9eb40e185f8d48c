import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { CopyToClipboard } from "./CopyToClipboard";

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test.each([
  ["text from a function", { text: () => "made now" }, "made now", true],
  ["data", { data: { type: "text/html", value: "<b>1</b>" } }, [{ "text/html": expect.any(Blob) }], true],
  ["text that the browser refuses to copy", { text: "refused" }, "refused", false],
])("CopyToClipboard tells `onCopy` whether copying %s succeeded", async (_, props, copied, isFine) => {
  const write = vi.fn(async (content: unknown) => {
    if (content === "refused") throw new Error("not allowed");
  });
  vi.stubGlobal("navigator", { clipboard: { write, writeText: write } });
  vi.stubGlobal(
    "ClipboardItem",
    class {
      constructor(content: object) {
        Object.assign(this, content);
      }
    },
  );
  const onCopy = vi.fn();
  render(
    <CopyToClipboard {...props} onCopy={onCopy}>
      Copy
    </CopyToClipboard>,
  );
  fireEvent.click(screen.getByRole("button", { name: "Copy" }));
  await waitFor(() => expect(onCopy).toHaveBeenCalledWith(isFine));
  expect(write).toHaveBeenCalledWith(copied);
});
