import type { MouseEvent } from "react";
import { openFile } from "#native/files/openFile";

/**
 * Returns the props for a link to a PDF. The PDF opens in the device's viewer. If the file is stored on the device, the
 * link downloads it instead.
 */
export function pdfLinkProps(url: string) {
  const download = url.startsWith("filesystem");
  const onClick = async (event: MouseEvent) => {
    if (download) return;
    event.preventDefault();
    event.stopPropagation();
    try {
      await openFile(url);
    } catch (error) {
      console.error("Error opening PDF:", error);
      window.open(url, "_blank", "noopener");
    }
  };
  return { href: url, download, onClick };
}
