import styled from "@emotion/styled";
import { useFailedPictures } from "../hooks/useFailedPictures";

interface Props {
  /** Of several addresses the next one is asked for when a picture doesn't load. */
  src: string | readonly string[];
}

/**
 * Fills the box around it. It is fetched when the guest comes near it, as a list has many of them. Where none loads, the
 * colour behind it looks better than the browser's mark of a missing picture.
 */
export function FullBleedImage({ src }: Props) {
  const [failed, addFailedPicture] = useFailedPictures();
  const displayedSrc = [src].flat().find((url) => !failed.includes(url));
  if (!displayedSrc) return null;
  return (
    <Picture
      key={displayedSrc}
      loading="lazy"
      alt=""
      src={displayedSrc}
      onError={() => addFailedPicture(displayedSrc)}
    />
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
