import styled from "@emotion/styled";
import type { ImgHTMLAttributes } from "react";
import { useFailedPictures } from "../hooks/useFailedPictures";

/**
 * Image that takes at most half of the screen's height, so that the content below stays visible. If the image fails to
 * load, nothing is rendered.
 */
export function TallImage({ src, ...attributes }: ImgHTMLAttributes<HTMLImageElement>) {
  const [failed, addFailed] = useFailedPictures();
  return src && !failed.includes(src) && <Picture {...attributes} src={src} onError={() => addFailed(src)} />;
}

const Picture = styled.img({ display: "block", maxWidth: "100%", maxHeight: "max(50vh, 16rem)" });
