import type { ReactNode } from "react";
import { DownloadIcon } from "../icons/DownloadIcon";
import { Link } from "../text/Typography";

interface Props {
  /** URL of the document. */
  fileName: string;
  hasIcon?: boolean;
  children: ReactNode;
}

/** Link that downloads a document. */
export const FileLink = ({ fileName, hasIcon = true, children }: Props) => (
  <Link href={fileName} download target="_blank" rel="noopener">
    {hasIcon && <DownloadIcon width="1.25em" height="1.25em" style={{ verticalAlign: "text-bottom" }} />} {children}
  </Link>
);
