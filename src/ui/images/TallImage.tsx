import styled from "@emotion/styled";
import type { ImgHTMLAttributes } from "react";
import { useFailedImages } from "../hooks/useFailedImages";

/**
 * Image that takes up at most half of the screen's height so that the content below stays visible. If the image fails
 * to load, nothing is rendered.
 */
export function TallImage({ src, ...attributes }: ImgHTMLAttributes<HTMLImageElement>) {
  const [failedUrls, addFailedUrl] = useFailedImages();
  return src && !failedUrls.includes(src) && <Picture {...attributes} src={src} onError={() => addFailedUrl(src)} />;
}

const Picture = styled.img({ display: "block", maxWidth: "100%", maxHeight: "max(50vh, 16rem)" });
