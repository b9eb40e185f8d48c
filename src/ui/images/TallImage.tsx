import styled from "@emotion/styled";
import type { ImgHTMLAttributes } from "react";
import { useFailedPictures } from "../hooks/useFailedPictures";

/** A picture as large as the page allows, so that what stands below it still shows. One that doesn't come leaves no gap. */
export function TallImage({ src, ...attributes }: ImgHTMLAttributes<HTMLImageElement>) {
  const [failed, addFailed] = useFailedPictures();
  return src && !failed.includes(src) && <Picture {...attributes} src={src} onError={() => addFailed(src)} />;
}

const Picture = styled.img({ display: "block", maxWidth: "100%", maxHeight: "max(50vh, 16rem)" });
