import styled from "@emotion/styled";

/** At the top of a panel, on a phone from edge to edge. */
export const PanelPicture = styled.img({
  display: "block",
  width: "100%",
  maxWidth: "48rem",
  margin: "0 auto",
  height: "clamp(10rem, 30vh, 20rem)",
  objectFit: "cover",
});
