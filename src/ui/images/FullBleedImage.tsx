import styled from "@emotion/styled";
import { useFailedImages } from "../hooks/useFailedImages";

interface Props {
  /** URL of the image, or a list of URLs that are tried in order until one loads. */
  src: string | readonly string[];
}

/**
 * Image that covers its parent element. It loads lazily, because long lists contain many images. If no URL loads,
 * nothing is rendered, because the parent's background looks better than the browser's broken-image icon.
 */
export function FullBleedImage({ src }: Props) {
  const [failedUrls, addFailedUrl] = useFailedImages();
  const displayedSrc = [src].flat().find((url) => !failedUrls.includes(url));
  if (!displayedSrc) return null;
  return (
    <Picture key={displayedSrc} loading="lazy" alt="" src={displayedSrc} onError={() => addFailedUrl(displayedSrc)} />
  );
}

const Picture = styled.img({
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
  borderRadius: "inherit",
});
