import styled from "@emotion/styled";
import type { SyntheticEvent } from "react";

const Picture = styled.img({
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
  borderRadius: "inherit",
});

/** The colour behind it looks better than the browser's mark of a missing picture. */
const hide = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
  currentTarget.style.visibility = "hidden";
};

/** Fills the box around it. It is fetched when the guest comes near it, as a list has many of them. */
export const FillingPicture = ({ src }: { src: string }) => (
  <Picture key={src} loading="lazy" alt="" src={src} onError={hide} />
);
