import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Frame for a guest's security photo. The caller sets the photo as the background image. */
export const SecurityPhotoCard = styled.div({
  display: "flex",
  flexDirection: "column",
  width: "min(9.375rem, 100vw - 3rem)",
  aspectRatio: "9.375 / 14.688",
  margin: "10px auto 20px",
  borderRadius: "6px",
  overflow: "hidden",
  background: `${brandTheme.lightGray} center / cover no-repeat`,
  ...brandTheme.boxShadow,
});
