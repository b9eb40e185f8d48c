import type { MouseEvent } from "react";
import { openFile } from "#native/files/openFile";

/** What a link to a PDF needs: it opens in the phone's viewer; what is stored on the phone is a plain download. */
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
