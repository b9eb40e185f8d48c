import styled from "@emotion/styled";

/** Picture at the top of a panel. On a phone, it fills the width of the screen. */
export const PanelPicture = styled.img({
  display: "block",
  width: "100%",
  maxWidth: "48rem",
  margin: "0 auto",
  height: "clamp(10rem, 30vh, 20rem)",
  objectFit: "cover",
});
