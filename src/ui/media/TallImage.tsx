import styled from "@emotion/styled";
import { type ImgHTMLAttributes, useState } from "react";

/** A picture as large as the page allows, so that what stands below it still shows. One that doesn't come leaves no gap. */
export function TallImage({ src, ...attributes }: ImgHTMLAttributes<HTMLImageElement>) {
  const [failedSrc, setFailedSrc] = useState<string>();
  return src !== failedSrc && <Picture {...attributes} src={src} onError={() => setFailedSrc(src)} />;
}

const Picture = styled.img({ display: "block", maxWidth: "100%", maxHeight: "max(50vh, 16rem)" });
