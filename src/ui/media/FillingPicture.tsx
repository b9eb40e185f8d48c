import styled from "@emotion/styled";

const Picture = styled.img({
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
  borderRadius: "inherit",
});

/** Fills the box around it. It is fetched when the guest comes near it, as a list has many of them. */
export const FillingPicture = ({ src }: { src: string }) => <Picture loading="lazy" alt="" src={src} />;
