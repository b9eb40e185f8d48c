import styled from "@emotion/styled";
import { useFailedPictures } from "../hooks/useFailedPictures";

const Picture = styled.img({
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
  borderRadius: "inherit",
});

interface Props {
  /** Of several addresses the next one is asked for when a picture doesn't load. */
  src: string | readonly string[];
}

/**
 * Fills the box around it. It is fetched when the guest comes near it, as a list has many of them. Where none loads, the
 * colour behind it looks better than the browser's mark of a missing picture.
 */
export function FillingPicture({ src }: Props) {
  const [failed, addFailed] = useFailedPictures();
  const shown = [src].flat().find((address) => !failed.includes(address));
  if (!shown) return null;
  return <Picture key={shown} loading="lazy" alt="" src={shown} onError={() => addFailed(shown)} />;
}
