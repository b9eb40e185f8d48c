import type { MouseEvent } from "react";
import { openFile } from "#native/files/openFile";

/** What a link to a PDF needs: it opens in the phone's viewer; what is stored on the phone is a plain download. */
export function pdfLinkProps(address: string) {
  const download = address.startsWith("filesystem");
  const onClick = async (event: MouseEvent) => {
    if (download) return;
    event.preventDefault();
    event.stopPropagation();
    try {
      await openFile(address);
    } catch (error) {
      console.error("Error opening PDF:", error);
      window.open(address, "_blank", "noopener");
    }
  };
  return { href: address, download, onClick };
}
